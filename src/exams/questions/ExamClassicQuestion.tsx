import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { Colors, fontFamily, StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';
import { cut } from '@/core/ui/form/MultilineField';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { AnswerInput } from './AnswerInput';
import { longestAnswer } from '@/core/session/switches';
import { CharacterCount } from '@/core/ui/form/CharacterCount';
import { LeaveBlank } from './LeaveBlank';
import { QuestionPage } from './QuestionPage';
import { typedIn } from './typedText';
import { useSettled } from './useSettled';

export function ExamClassicQuestion(props: ExamQuestionProps) {
  const { question, answer, onAnswer, onSettled, isCopyPasteAllowed, blankQuestion } = props;
  const { clean, enterYourAnswer, sureToClean } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const [isLeftBlank, setLeftBlank] = useState(false);
  const text = answer.text ?? '';
  useSettled(isLeftBlank || text !== '', onSettled);

  const longest = longestAnswer();
  const empty = () => onAnswer({ text: '' });
  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    empty();
  };
  const confirmClean = () =>
    store.dispatch(show(modals.confirm, { text: sureToClean, buttonText: clean, func: empty }));

  return (
    <QuestionPage
      html={question.questionText}
      isCopyPasteAllowed={isCopyPasteAllowed}
      footer={<CharacterCount text={text} />}
    >
      {text !== '' && (
        <Touchable style={styles.clean} hitSlop={10} onPress={confirmClean}>
          <Text style={styles.cleanText}>{clean}</Text>
        </Touchable>
      )}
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

export function ExamClassicResult({ question }: { question: ExamResultQuestion }) {
  const { primaryTextColor } = useThemeColors();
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
  clean: { alignSelf: 'flex-end', paddingVertical: 6 },
  cleanText: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.questionText,
  },
  field: { minHeight: 250, marginTop: 8 },
  answer: { marginBottom: 8, marginTop: 16, fontSize: StyleVariables.questionText },
});
