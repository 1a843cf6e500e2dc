/*
 * Lets the user page through the questions of a finished exam or pick one from a list of all. The
 * questions and the exam come as navigation parameters, so nothing is loaded here. Two pieces of
 * state steer the screen: the index of the shown question and whether the list replaces it. The
 * header button flips between the two views, while the move buttons and the list rows go through
 * the same open function.
 */
import { useEffect, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { examResultQuestionTypes, examSuccessStatus } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { figuresBegin, figuresEnd } from '@/core/text';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { PartBoundary } from '@/core/ui/PartBoundary';
import { gaSendView } from '@/net/usageLogs';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { resultQuestions } from '../questions';
import { QuestionRow, questionRowLayout } from '../QuestionRow';
import type { ExamResultQuestion } from '../records';
import { MatchingQuestionResult } from './MatchingQuestionResult';
import { questionStatus } from './questionStatus';

/** A finished exam, question by question. */
export default function ExamResult() {
  const { questions, exam } = useParams('ExamResult');
  const { returnToQuestions, seeAllQuestions } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const [index, setIndex] = useState(0);
  const [showsAll, setShowsAll] = useState(false);
  // Sent once when the screen opens, not again for each question looked at.
  useEffect(() => gaSendView('ExamResult'), []);
  // Has to stay above the early return below, as hooks must run in the same order on every render.
  useHeader({
    right: (
      <Touchable hitSlop={8} style={styles.seeAll} onPress={() => setShowsAll(!showsAll)}>
        <Text numberOfLines={2} style={styles.seeAllText}>
          {showsAll ? returnToQuestions : seeAllQuestions}
        </Text>
      </Touchable>
    ),
  });
  // Undefined when there are no questions; the screen then stays empty but keeps the theme's
  // background.
  const question = questions?.[index];
  if (!exam || !question) return <View style={[styles.screen, { backgroundColor }]} />;
  // Only for display, and taken from the exam where it states a number. The last question is found
  // by questions.length instead, because that is what can really be opened.
  const total = exam.numberOfQuestions ?? questions.length;
  // Takes the place in the questions array, counted from 0, not the question's own order. It also
  // closes the list, so a row leads straight to its question.
  const open = (chosen: number) => {
    setIndex(chosen);
    setShowsAll(false);
  };
  // The key on OneQuestion makes React mount it anew for each index, so no state of one question
  // is carried over to the next.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {showsAll ? (
        <AllQuestions questions={questions} total={total} open={open} />
      ) : (
        <>
          <OneQuestion
            key={index}
            question={question}
            number={question.order ?? index + 1}
            total={total}
          />
          <Moves index={index} isLast={index === questions.length - 1} open={open} />
        </>
      )}
    </View>
  );
}

/**
 * The matching entry comes last, so it wins over one of the same type in resultQuestions.
 */
const drawings = {
  ...resultQuestions,
  [examResultQuestionTypes.matching]: MatchingQuestionResult,
};

/**
 * The number is the one shown to the user, counted from 1 where the question has no order of its
 * own.
 */
interface QuestionProps {
  question: ExamResultQuestion;
  number: number;
  total: number;
}

function OneQuestion({ question, number, total }: QuestionProps) {
  const { question: title } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  // The default applies only where questionStatus gives no colour, as for 2 points out of 5; the
  // text then has the theme's colour.
  const { text, color = primaryTextColor } = questionStatus(question);
  // A type without a drawing gives undefined. The line with number and status is still shown then,
  // over an empty area.
  const Question = drawings[question.type];
  return (
    <>
      <View style={styles.line}>
        <Text accessibilityRole="header" style={[styles.title, { color: primaryTextColor }]}>
          {title} {figuresBegin}
          {number}
          <Text style={styles.total}> / {total}</Text>
          {figuresEnd}
        </Text>
        <Text style={[styles.status, { color }]}>{text}</Text>
      </View>
      <View style={styles.screen}>
        {Question && (
          <PartBoundary>
            <Question question={question} />
          </PartBoundary>
        )}
      </View>
    </>
  );
}

interface MovesProps {
  index: number;
  isLast: boolean;
  open: (index: number) => void;
}

/**
 * Back is disabled on the first question and forward is left out on the last, so neither can open
 * an index outside the array. With four questions the buttons reach 0 to 3.
 */
function Moves({ index, isLast, open }: MovesProps) {
  const { back, forward } = useLanguage();
  return (
    <ButtonBar>
      <BarButton
        look="outlined"
        place="start"
        disabled={index === 0}
        text={back}
        onPress={() => open(index - 1)}
      />
      {!isLast && (
        <BarButton look="blue" place="end" text={forward} onPress={() => open(index + 1)} />
      )}
    </ButtonBar>
  );
}

/** Each blank of a gap-filling question as a line to write on. */
const convertEmptyBlanks = ({ title, options }: ExamResultQuestion): string =>
  options.reduce((text, { id }) => text.replace(`#[${id}]`, "'____________'"), title);

/**
 * The total is only printed in the rows; open receives an index into questions.
 */
interface AllProps {
  questions: ExamResultQuestion[];
  total: number;
  open: (index: number) => void;
}

/**
 * A row shows the question's order but opens its index: one with order 7 at index 2 reads "7" and
 * opens 2. The list places rows by questionRowLayout without measuring them, so the rows must
 * really have the height given there. Titles are converted first, or blanks would show as "#[11]".
 */
const AllQuestions = ({ questions, total, open }: AllProps) => (
  <FlatList
    data={questions}
    keyExtractor={({ id }) => String(id)}
    getItemLayout={questionRowLayout}
    renderItem={({ item, index }) => (
      <QuestionRow
        place={`${item.order ?? index + 1} / ${total}`}
        html={convertEmptyBlanks(item)}
        isMarked={
          item.status === examSuccessStatus.correct || item.status === examSuccessStatus.wrong
        }
        mark={<Mark status={item.status} />}
        open={() => open(index)}
      />
    )}
  />
);

/**
 * Draws a picture for exactly the two statuses that set isMarked in the row above; a change to one
 * has to be made in both. The label gives screen readers the word for the picture.
 */
function Mark({ status }: Pick<ExamResultQuestion, 'status'>) {
  const { correct, wrong } = useLanguage();
  if (status === examSuccessStatus.correct)
    return (
      <Image
        source={require('@assets/images/greenCheckIcon.png')}
        accessibilityLabel={correct}
        style={styles.mark}
      />
    );
  // Other statuses, such as that of an answer with points, get no picture.
  if (status !== examSuccessStatus.wrong) return null;
  return (
    <Image
      source={require('@assets/images/redWrongIcon.png')}
      accessibilityLabel={wrong}
      style={styles.mark}
    />
  );
}

/**
 * The status may shrink, so a long text does not push the question's number out of the line.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  seeAll: { maxWidth: 180, paddingHorizontal: 16, paddingVertical: 6 },
  seeAllText: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
  },
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingTop: 14,
  },
  title: { fontFamily: fontFamily.bold, fontSize: sized(17) },
  total: { color: Colors.thirdColor, fontSize: sized(14) },
  status: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: sized(15) },
  mark: { height: 18, width: 18 },
});
