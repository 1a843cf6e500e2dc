/*
 * Shows a text with blanks that are filled one at a time in a dialog. A tap in the page calls
 * openBlank, which opens the dialog through the store; what is confirmed there returns through
 * func to onAnswer, while unconfirmed typing goes to onDraft. The page is then built again from
 * the new blanks.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { fontFamily, StyleVariables, Text, useThemeColors } from '@/core/ui';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { fillBlank, withAnswers, withBlanks } from './blanks';
import { LeaveBlank } from './LeaveBlank';
import { QuestionPage } from './QuestionPage';

export function ExamGapFillingQuestion(props: ExamQuestionProps) {
  const { question, answer, onAnswer, onDraft, onSettled, isCopyPasteAllowed, blankQuestion } =
    props;
  const { fillBlanks } = useLanguage();
  const { primaryTextColor, examBackground } = useThemeColors();
  const [isLeftBlank, setLeftBlank] = useState(false);
  const blanks = answer.blanks ?? [];

  // A blank that is emptied again leaves the question settled until the user moves on.
  const isFilled = blanks.length > 0 && !blanks.includes('');
  // The effect event sees the latest onSettled without being a dependency, so the effect runs when
  // isFilled changes and not whenever the parent passes a new function.
  const tell = useEffectEvent(onSettled);
  useEffect(() => {
    if (isFilled) tell(true);
  }, [isFilled]);

  // The exam's time can end while somebody types.
  const dialog = useRef<object>(null);
  // The ref is read at unmount, not when the effect starts, so it is the dialog opened last that
  // gets hidden.
  useEffect(() => () => void (dialog.current && store.dispatch(hide(dialog.current))), []);

  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    onAnswer({ blanks: [] });
    // The effect above only ever reports true, so taking the tick away has to report false from
    // here.
    onSettled(!isLeftBlank);
  };
  // The page sends the place as text: "1" becomes index 1, the second blank.
  const openBlank = (place: string) => {
    const index = Number(place);
    const filled = (text: string) => ({ blanks: fillBlank(blanks, index, text) });
    const func = (text: string) => onAnswer(filled(text));
    // An undefined text means the dialog has closed, and it is passed on as no draft; an empty
    // string is a draft of an emptied blank.
    const onTyping = (text?: string) => onDraft?.(text === undefined ? undefined : filled(text));
    const blank = blanks[index] ?? undefined;
    store.dispatch(
      show(modals.gapFillingBlank, { func, onTyping, blank, index, isCopyPasteAllowed }),
    );
    // Read straight after the dispatch, while the request in the store is the one just shown.
    dialog.current = store.getState().modal.request;
  };

  return (
    <QuestionPage
      html={withBlanks(question.questionText, blanks, examBackground)}
      isCopyPasteAllowed={isCopyPasteAllowed}
      blankClicked={openBlank}
      heading={<Text style={[styles.heading, { color: primaryTextColor }]}>{fillBlanks}</Text>}
    >
      <LeaveBlank isOffered={blankQuestion} isTicked={isLeftBlank} onPress={toggleLeftBlank} />
    </QuestionPage>
  );
}

/**
 * Unlike the other results, this one is drawn without isResult, as the exam's own text is.
 */
export const ExamGapFillingResult = ({ question }: { question: ExamResultQuestion }) => (
  <QuestionPage html={withAnswers(question)} />
);

const styles = StyleSheet.create({
  heading: {
    marginVertical: 8,
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.questionText,
  },
});
