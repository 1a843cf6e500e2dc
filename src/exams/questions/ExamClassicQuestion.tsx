/*
 * Lets the user answer in free text, and shows such an answer again in a result. The text lives in
 * answer, not here: typing, clearing and the tick for leaving blank all go through onAnswer, and
 * the new text comes back as a prop. Both components count its characters in the page's footer.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { longestAnswer } from '@/core/rules/switches';
import { Colors, StyleVariables, Text, useThemeColors } from '@/core/ui';
import { CharacterCount } from '@/core/ui/form/CharacterCount';
import { ClearAnswer } from '@/core/ui/form/ClearAnswer';
import { cut } from '@/core/ui/form/MultilineField';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { AnswerInput } from './AnswerInput';
import { LeaveBlank } from './LeaveBlank';
import { QuestionPage } from './QuestionPage';
import { typedIn } from './typedText';
import { useSettled } from './useSettled';

export function ExamClassicQuestion(props: ExamQuestionProps) {
  const { question, answer, onAnswer, onSettled, isCopyPasteAllowed, blankQuestion } = props;
  const { enterYourAnswer } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const [isLeftBlank, setLeftBlank] = useState(false);
  const text = answer.text ?? '';
  // Any character settles the question, even a single space, as the text is not trimmed here.
  useSettled(isLeftBlank || text !== '', onSettled);

  // The limit may be infinite. The field then gets no maxLength, while cut is still called with
  // the limit for each change.
  const longest = longestAnswer();
  const empty = () => onAnswer({ text: '' });
  // Ticking throws the typed text away and locks the field; unticking unlocks it, but does not
  // bring the text back.
  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    empty();
  };

  return (
    <QuestionPage
      html={question.questionText}
      isCopyPasteAllowed={isCopyPasteAllowed}
      footer={<CharacterCount text={text} />}
    >
      {text !== '' && <ClearAnswer onClear={empty} />}
      <AnswerInput
        value={text}
        onChangeText={(typed) => onAnswer({ text: cut(typed, longest) })}
        maxLength={Number.isFinite(longest) ? longest : undefined}
        editable={!isLeftBlank}
        isCopyPasteAllowed={isCopyPasteAllowed}
        placeholder={enterYourAnswer}
        placeholderTextColor={Colors.thirdColor}
        aria-label={enterYourAnswer}
        style={[styles.field, { color: primaryTextColor, borderColor: primaryTextColor }]}
      />
      <LeaveBlank isOffered={blankQuestion} isTicked={isLeftBlank} onPress={toggleLeftBlank} />
    </QuestionPage>
  );
}

/**
 * The answer stays selectable here, whatever the exam allowed for copying.
 */
export function ExamClassicResult({ question }: { question: ExamResultQuestion }) {
  const { primaryTextColor } = useThemeColors();
  // A classic question's answer is read from the first option alone.
  const text = typedIn(question.options[0]);
  return (
    <QuestionPage html={question.title} isResult footer={<CharacterCount text={text} />}>
      <Text selectable style={[styles.answer, { color: primaryTextColor }]}>
        {text}
      </Text>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 250, marginTop: 8 },
  answer: { marginBottom: 8, marginTop: 16, fontSize: StyleVariables.questionText },
});
