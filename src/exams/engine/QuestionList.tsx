/*
 * Lists the questions of an exam in order and hands the index of a pressed row to the caller's
 * `open`. Rows get only their question, their place and the exam's number; whether the question is
 * answered they read from the store themselves. The cell around each row takes its height from a
 * counter that all cells share, so that an unfolded topic list isn't hidden by the rows after it.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View, type ViewProps } from 'react-native';
import { useAppSelector } from '@/core/store';
import { Colors } from '@/core/ui';
import { touched } from '@/core/ui/touched';
import { isAnswered } from '../answered';
import { QuestionRow, questionRowLayout } from '../QuestionRow';
import type { ExamQuestion, ExamRecord } from '../records';
import { TopicsButton } from './TopicsButton';

interface Props {
  exam: ExamRecord;
  open: (index: number) => void;
}

/**
 * It only grows: touching row 3, row 5 and row 3 again gives 1, 2 and 3, so the latest touch wins
 * without resetting the other cells.
 */
let highest = 0;
/** The row that was touched last lies above the others: its topics reach over them. */
function Cell({ style, ...rest }: ViewProps) {
  const [zIndex, setZIndex] = useState(0);
  return (
    <View {...rest} {...{ [touched]: () => setZIndex(++highest) }} style={[style, { zIndex }]} />
  );
}

/** Every question of the exam, to go back to any. */
export function QuestionList({ exam, open }: Props) {
  const { questions } = exam;
  return (
    <FlatList
      data={questions}
      CellRendererComponent={Cell}
      keyExtractor={({ questionCode }) => String(questionCode)}
      getItemLayout={questionRowLayout}
      renderItem={({ item, index }) => (
        <Row
          question={item}
          examCode={exam.examCode}
          place={`${index + 1} / ${questions.length}`}
          open={() => open(index)}
        />
      )}
    />
  );
}

interface RowProps {
  question: ExamQuestion;
  examCode: number;
  place: string;
  open: () => void;
}

function Row({ question, examCode, place, open }: RowProps) {
  // The outcome is selected and not the answer itself, so more typing in an answered question
  // doesn't draw its row again.
  const done = useAppSelector(({ exam: { exams } }) =>
    isAnswered(exams[examCode]?.answers[question.questionCode]),
  );
  // Each "#[]" in the question's text is shown as "___".
  return (
    <QuestionRow
      place={place}
      html={question.questionText.replaceAll('#[]', '___')}
      isMarked={done}
      mark={
        done && (
          <Image
            source={require('@assets/images/checkIcon.png')}
            tintColor={Colors.successfulBgColor}
            style={styles.check}
          />
        )
      }
      open={open}
    >
      <TopicsButton questionTopics={question.questionTopics} />
    </QuestionRow>
  );
}

const styles = StyleSheet.create({ check: { height: 14, width: 14 } });
