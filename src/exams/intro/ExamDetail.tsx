/*
 * Shows what awaits the user in an exam, with its status, time, questions, pass mark and
 * instructions, and a button to start or go on. The unit and summary come from useExamIntro, which
 * renews them on return, while the progress of an exam under way also draws on what the phone has
 * stored. Facts combines the two sources, and Used and Bar draw the results.
 */
import { decodeXML } from 'entities';
import { ScrollView, StyleSheet, View } from 'react-native';
import { unitCompletetionTypes as completion } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useAppSelector } from '@/core/store';
import { figuresBegin, figuresEnd, getTextFromSecond } from '@/core/text';
import { Colors, Text, useThemeColors } from '@/core/ui';
import { HtmlPart } from '@/core/ui/HtmlPart';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { ProgressBar } from '@/core/ui/ProgressBar';
import type { ExamSummary, UnitRecord } from '@/net/records';
import { getExamAnsweredNumber } from '../answered';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { ExamCard } from '../ExamCard';
import { examStatusText } from '../examStatusText';
import { ValueRow } from '@/core/ui/ValueRow';
import { startOrContiuneToExam } from './startExam';
import { getSpendedTime } from './summary';
import { useExamIntro } from './useExamIntro';

/** The page in front of an exam. */
export default function ExamDetail() {
  // This is the unit as it was when the page opened. Everything below uses the one from
  // useExamIntro instead, whose status may have moved on since.
  const { unit: opened, title, getActivityDetail } = useParams('ExamDetail');
  const { backgroundColor } = useThemeColors();
  const language = useLanguage();
  const { unit, summary } = useExamIntro(opened);
  useHeader({ title });
  // Any other status, completed too, gets the start button and no progress.
  const isContinue = unit.completionStatus === completion.continue;
  // The button sits inside Loaded along with the rest, because startOrContiuneToExam needs
  // examDiscontinue from the summary to know whether to ask first.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Loaded from={summary}>
        {(exam) => (
          <>
            <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
              <ExamCard
                title={unit.exam?.title}
                status={examStatusText(unit.completionStatus)}
                statusColor={Colors.thirdColor}
              />
              <Facts unit={unit} exam={exam} isContinue={isContinue} />
              <HtmlPart
                title={language.examInstruction}
                // The lines are too short for a phone; their words stay apart.
                html={decodeXML(exam.examInstruction).replace(/<br\s*\/?>/gi, ' ')}
                style={styles.instruction}
              />
            </ScrollView>
            <ButtonBar>
              <BarButton
                text={isContinue ? language.examContinue : language.start1}
                onPress={() =>
                  startOrContiuneToExam({ unit, getActivityDetail }, exam.examDiscontinue)
                }
              />
            </ButtonBar>
          </>
        )}
      </Loaded>
    </View>
  );
}

interface FactsProps {
  unit: UnitRecord;
  exam: ExamSummary;
  isContinue: boolean;
}

/**
 * Needs a unit with an exam, since the stored progress is looked up by the exam's id.
 */
function Facts({ unit, exam, isContinue }: FactsProps) {
  const { examDuration, numberOfQuestions, pointToPass } = useLanguage();
  // Undefined when the phone has nothing stored for this exam; the time then rests on the server's
  // figure alone, and no question counts as answered.
  const stored = useAppSelector(({ exam: { exams } }) => exams[unit.exam!.id]);
  const { startTime, questionCount } = exam;
  // Stored progress may exist for an exam that isn't under way, so both figures are held at 0
  // then. For an exam under way with 600 seconds, 400 left on the server and 380 on the phone,
  // this gives 220.
  const spent = isContinue ? getSpendedTime(exam, stored) : 0;
  const answered = isContinue ? getExamAnsweredNumber(stored?.answers) : 0;
  // An exam without a time shows "0". Its spent is 0 too, so the bar that divides by startTime
  // isn't drawn.
  const whole = startTime ? getTextFromSecond(startTime).trim() : '0';
  // A figure of 0 is passed on as false, for which Used shows the total alone: "10 min", not "0 /
  // 10 min". The bars are left out by the same test.
  return (
    <>
      <ValueRow
        icon={require('@assets/images/clockIcon.png')}
        label={examDuration}
        value={<Used used={spent > 0 && getTextFromSecond(spent).trim()} whole={whole} />}
      >
        {spent > 0 && <Bar share={spent / startTime} />}
      </ValueRow>
      <ValueRow
        icon={require('@assets/images/questionIcon.png')}
        label={numberOfQuestions}
        value={
          <>
            {figuresBegin}
            <Used used={answered > 0 && answered} whole={questionCount} />
            {figuresEnd}
          </>
        }
      >
        {answered > 0 && <Bar share={answered / questionCount} />}
      </ValueRow>
      <ValueRow
        icon={require('@assets/images/flagIcon.png')}
        label={pointToPass}
        value={unit.exam?.minPoint}
      />
    </>
  );
}

/** "3 min / 10 min" */
const Used = ({ used, whole }: { used: string | number | false; whole: string | number }) =>
  used === false ? (
    whole
  ) : (
    <>
      {used}
      <Text style={styles.whole}> / {whole}</Text>
    </>
  );

const blue = [Colors.unitTouchableTextColor, Colors.unitTouchableTextColor] as const;
/**
 * Takes a fraction and rounds it to a whole percentage: 220 of 600 seconds is 37, 1 of 8 questions
 * is 13.
 */
const Bar = ({ share }: { share: number }) => (
  <ProgressBar colors={blue} percentage={Math.round(share * 100)}>
    <></>
  </ProgressBar>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingBottom: 24 },
  whole: { color: Colors.thirdColor },
  instruction: { marginHorizontal: 20 },
});
