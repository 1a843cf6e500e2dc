import { StyleSheet, View } from 'react-native';
import { Colors, StyleVariables } from '@/core/ui';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { ChoiceQuestion, type ChoiceMark } from './ChoiceQuestion';
import { ChoiceResult } from './ChoiceResult';

const Ring: ChoiceMark = ({ isChosen }) => (
  <View style={[styles.ring, isChosen && styles.chosen]}>
    {isChosen && <View style={styles.dot} />}
  </View>
);

export const ExamTrueFalseQuestion = (props: ExamQuestionProps) => (
  <ChoiceQuestion {...props} Mark={Ring} />
);

export const ExamTrueFalseResult = ({ question }: { question: ExamResultQuestion }) => (
  <ChoiceResult question={question} Mark={Ring} hasEncodedOptions />
);

const size = StyleVariables.optionImageSize * 1.3;

const styles = StyleSheet.create({
  ring: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: size / 2,
    borderColor: Colors.optionTextColor,
  },
  chosen: { borderColor: Colors.unitTouchableTextColor },
  dot: {
    width: size / 2,
    height: size / 2,
    borderRadius: size / 4,
    backgroundColor: Colors.unitTouchableTextColor,
  },
});
