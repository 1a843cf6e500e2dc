/*
 * Shows the question at `index` under a line with its place and topics, and above the bar that
 * leads to its neighbours. The component for the question's kind gets the stored answer and passes
 * what the user does to `run`, as an answer, a draft or a log entry. Where the exam allows no way
 * back, the way forward stays shut until that component reports itself settled.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import { figures } from '@/core/text';
import { fontFamily, sized, Text, useThemeColors } from '@/core/ui';
import { PartBoundary } from '@/core/ui/PartBoundary';
import { examQuestions } from '../questions';
import type { ExamAnswer, ExamRecord } from '../records';
import type { ExamRun } from './ExamRun';
import { MoveBar } from './MoveBar';
import { TopicsButton } from './TopicsButton';

interface Props {
  exam: ExamRecord;
  run: ExamRun;
  index: number;
  /** Opens another question; `isForward` when it is the next one. */
  show: (index: number, isForward?: boolean) => void;
}

/**
 * One shared object: a new `{}` on each call of the selector would look like a changed answer and
 * draw the question again after every change of the store.
 */
const noAnswer: ExamAnswer = {};

/** One question with the ways to its neighbours. Each gets a fresh one: its key is the question. */
export function QuestionView({ exam, run, index, show }: Props) {
  const { question: title } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Starts as false for each question, which relies on the parent's key. A question that fails to
  // draw also counts as settled, or nobody could get past it.
  const [isSettled, setSettled] = useState(false);
  const { questions } = exam;
  // `index` must lie within the questions; the "!" checks nothing at run time.
  const question = questions[index]!;
  const answer = useAppSelector(
    ({ exam: { exams } }) => exams[exam.examCode]?.answers[question.questionCode] ?? noAnswer,
  );
  // Undefined for a kind without a component: the place of the question then stays empty, and the
  // way forward is open.
  const Question = examQuestions[question.questionType];
  const mayGoBack = Boolean(exam.canUserGoBack);
  // The three callbacks keep their identity as long as the run and the question stay the same, so
  // a question may use them in the dependencies of its effects.
  const keepAnswer = useCallback(
    (given: ExamAnswer) => run.progress.answer(question.questionCode, given),
    [run, question],
  );
  const keepDraft = useCallback(
    (typed?: ExamAnswer) => run.progress.draft(question, typed),
    [run, question],
  );
  const addLog = useCallback(
    (before: string, after: string) => run.logChange(question, before, after),
    [run, question],
  );
  // With 3 questions, index 2 shows "3 / 3" and the bar offers to finish; index 0 has no way back
  // even where going back is allowed.
  return (
    <>
      <View style={styles.line}>
        <Text accessibilityRole="header" style={[styles.title, { color }]}>
          {title} {figures(`${index + 1} / ${questions.length}`)}
        </Text>
        <TopicsButton questionTopics={question.questionTopics} />
      </View>
      <View style={styles.question}>
        {Question && (
          <PartBoundary onFail={() => setSettled(true)}>
            <Question
              question={question}
              answer={answer}
              onAnswer={keepAnswer}
              onDraft={keepDraft}
              onSettled={setSettled}
              addLog={addLog}
              isCopyPasteAllowed={exam.isCopyPasteAllowed}
              blankQuestion={!mayGoBack}
            />
          </PartBoundary>
        )}
      </View>
      {questions.length > 1 && (
        <MoveBar
          isLast={index === questions.length - 1}
          isReady={mayGoBack || isSettled || !Question}
          back={mayGoBack && index > 0 ? () => show(index - 1) : undefined}
          forward={() => show(index + 1, true)}
          finish={() => run.askToFinish()}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingTop: 14,
    // The topics lie over the question.
    zIndex: 1,
  },
  title: { fontFamily: fontFamily.bold, fontSize: sized(17) },
  question: { flex: 1 },
});
