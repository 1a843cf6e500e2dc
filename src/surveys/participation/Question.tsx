/*
 * Lays out one question of the participation form: a line with its number, its text in bold, and
 * below them the answer controls that the caller nests inside.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { fontFamily, StyleVariables, Text, useThemeColors } from '@/core/ui';
import { NumberLine } from '../form/NumberLine';
import { useColumnWidth } from '../form/questions/SurveyText';

interface Props {
  /**
   * Callers pass a number from shownQuestions, so it follows what the survey asks and isn't a list
   * index.
   */
  number: number;
  text: string;
  children: ReactNode;
}

export function Question({ number, text, children }: Props) {
  const { question } = useLanguage();
  // The maxWidth of 92% in the styles still caps this width, so a narrow screen keeps a margin at
  // both sides.
  const width = useColumnWidth();
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View style={[styles.question, { borderColor, width }]}>
      <NumberLine isCompulsory number={`${turkishToUpper(question)} ${number}`} />
      <Text style={[styles.text, { color }]}>{text}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  question: {
    maxWidth: '92%',
    alignSelf: 'center',
    gap: 10,
    paddingVertical: 16,
    borderBottomWidth: 1,
  },
  text: { fontFamily: fontFamily.bold, fontSize: StyleVariables.questionText },
});
