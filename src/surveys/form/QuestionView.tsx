/*
 * Draws a question: group title, grid text, number line, question text, and then the options
 * component that surveyQuestions holds for its type. The answer is read from the form by place,
 * and choices and texts go back through form.choose and form.write. A new answer reaches the view
 * through useFormAnswer and not through its props, which lets memo skip the other questions.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontFamily, sized, StyleVariables, Text, useThemeColors } from '@/core/ui';
import { PartBoundary } from '@/core/ui/PartBoundary';
import { isFreeAnswer } from './answers';
import { titleText } from './groupNames';
import type { Row } from './headings';
import { NumberLine } from './NumberLine';
import { surveyQuestions } from './questions';
import { SurveyText, useColumnWidth } from './questions/SurveyText';
import { useFormAnswer, type SurveyForm } from './SurveyForm';

interface Props extends Row {
  form: SurveyForm;
  /** Above the question, where the form numbers its questions. */
  number?: string;
  /** Ends with a line towards the next. */
  isInList?: boolean;
  /** The place for an answer of the user's own has opened or closed. */
  onFreeAnswer?: () => void;
}

/** One question with what stands above it. It is drawn again only when its own answer changes. */
export const QuestionView = memo(function QuestionView(props: Props) {
  const { form, place, hasTitle, hasGridText, number, isInList, onFreeAnswer } = props;
  const { primaryTextColor: color, questionSeperator } = useThemeColors();
  const width = useColumnWidth();
  const question = form.questions[place]!;
  const answer = useFormAnswer(form, place);
  const Options = surveyQuestions[question.questionType];
  // Kept the same between drawings, so an options component that compares its props isn't drawn
  // again because of new functions.
  const actions = useMemo(
    () => ({
      // The form takes the choice first; onFreeAnswer comes after it, and only for an option that
      // isFreeAnswer accepts, so choosing a plain option doesn't scroll the page.
      onChoose: (code: number) => {
        form.choose(place, code);
        const option = question.answers.find(({ optionCode }) => optionCode === code);
        if (isFreeAnswer(question, option)) onFreeAnswer?.();
      },
      onWrite: (text: string) => form.write(place, text),
    }),
    [form, place, question, onFreeAnswer],
  );
  // A type without a component draws nothing, not even its title. The check stands after the hooks
  // because React needs them to run in the same order on every drawing.
  if (!Options) return null;
  return (
    <View
      style={[
        styles.question,
        { width },
        isInList && [styles.inList, { borderColor: questionSeperator }],
      ]}
    >
      {hasTitle && (
        <Text accessibilityRole="header" style={[styles.title, { color }]}>
          {titleText(question.groupNameTitle || question.groupName)}
        </Text>
      )}
      {hasGridText && (
        <SurveyText
          text={question.gridMetinTitle ?? ''}
          isHtml={question.gridMetinTitleContainsHtml}
          style={styles.text}
        />
      )}
      <NumberLine number={number} isCompulsory={question.isCompulsory} />
      <SurveyText
        text={question.questionText}
        isHtml={question.questionTextContainsHtml}
        style={[styles.text, styles.bold]}
      />
      <PartBoundary>
        <Options question={question} answer={answer} {...actions} />
      </PartBoundary>
    </View>
  );
});

/**
 * The width comes from useColumnWidth, and maxWidth holds it to 92% of the parent.
 */
const styles = StyleSheet.create({
  question: {
    alignSelf: 'center',
    gap: 10,
    maxWidth: '92%',
    paddingVertical: 12,
  },
  inList: { borderBottomWidth: 1, marginBottom: 8, paddingBottom: 20 },
  title: { fontFamily: fontFamily.bold, fontSize: sized(19) },
  text: { fontFamily: fontFamily.regular, fontSize: StyleVariables.questionText },
  bold: { fontFamily: fontFamily.bold },
});
