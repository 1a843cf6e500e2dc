/*
 * Shows one question of a list as a row of fixed height, with its HTML turned into plain text.
 * `questionRowLayout` tells a list where each row lies without measuring it, which holds as long
 * as row and layout share `questionRowHeight`.
 */
import { decodeXML } from 'entities';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { figures, removeHtmlTags } from '@/core/text';
import { fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  /** "3 / 8" */
  place: string;
  /** The question, as HTML. */
  html: string;
  /** Stands out from the others. */
  isMarked: boolean;
  /**
   * Stands beside the heading, within the area that opens the question.
   */
  mark?: ReactNode;
  open: () => void;
  /**
   * Placed outside the touchable, so that pressing it does not open the question.
   */
  children?: ReactNode;
}

/**
 * Row 3 starts at 3 * 120 = 360. A gap between rows, or anything above the first, would have to be
 * added to the offset.
 */
const questionRowHeight = 120;

/** The same for each row, so that a list of hundreds opens at once. */
export const questionRowLayout = (_: unknown, index: number) => ({
  length: questionRowHeight,
  offset: questionRowHeight * index,
  index,
});

/** A question in the list of all: its first lines. */
export function QuestionRow({ place, html, isMarked, mark, open, children }: Props) {
  const { question } = useLanguage();
  const { primaryTextColor: color, examBackground, questionSeperator } = useThemeColors();
  // Worked out once per mounted row, so a row must be keyed by its question. Decoding comes first,
  // so that tags written as entities are removed too.
  const [text] = useState(() => removeHtmlTags(decodeXML(html)).trim());
  return (
    <View
      style={[
        styles.row,
        { borderColor: questionSeperator },
        isMarked && { backgroundColor: examBackground },
      ]}
    >
      <Touchable style={styles.open} onPress={open}>
        <View style={styles.line}>
          <Text style={[styles.title, { color }]}>
            {question} {figures(place)}
          </Text>
          {mark}
        </View>
        <Text numberOfLines={3} style={[styles.text, { color }]}>
          {text}
        </Text>
      </Touchable>
      {children}
    </View>
  );
}

/**
 * Padding takes 28 of the 120 and the border 1; the heading, a gap of 6 and three lines share the
 * other 91, and `open` clips what exceeds it.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    height: questionRowHeight,
    paddingHorizontal: 20,
    paddingVertical: 14,
  },
  open: { flex: 1, gap: 6, overflow: 'hidden' },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  title: { fontFamily: fontFamily.semiBold, fontSize: sized(15) },
  text: { fontSize: sized(14), lineHeight: sized(19) },
});
