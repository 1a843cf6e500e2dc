/*
 * Puts an exam on the screen and passes what the user does on to its `ExamRun`. `useExamRun`
 * yields the exam and its run; until then a back button stands over the loading sign.
 * `RunningExam` then switches between the question list and one question. While `isFinishing` is
 * set, `RunningExam` is taken away and the back key is held, and when the flag falls again it
 * mounts anew.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { useThemeColors } from '@/core/ui';
import { HeaderBackButton } from '@/core/ui/headers';
import { headerEdge } from '@/core/ui/headers/edge';
import { Loading } from '@/core/ui/Loading';
import { gaSendView } from '@/net/usageLogs';
import { preventCopying } from '@/platform/typing';
import { RemainingTime } from './engine/RemainingTime';
import { ExamHeader } from './engine/ExamHeader';
import type { ExamRun } from './engine/ExamRun';
import { QuestionList } from './engine/QuestionList';
import { QuestionView } from './engine/QuestionView';
import { useExamRun } from './engine/useExamRun';
import type { ExamRecord } from './records';

/** An exam, one question at a time, against the clock. */
export default function Exam() {
  const { backgroundColor } = useThemeColors();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const { opened, isFinishing } = useExamRun();
  useEffect(() => gaSendView('Exam'), []);
  // A layout effect, so that the options are set before the first paint and the navigator's own
  // header does not flash up.
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: false }),
    [navigation],
  );
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {!opened && (
        <View style={[styles.waiting, { marginTop: top }]}>
          <HeaderBackButton />
        </View>
      )}
      {opened && !isFinishing ? <RunningExam {...opened} /> : <Loading />}
      {isFinishing && <StayHere />}
    </View>
  );
}

/** Nothing leads out of an exam while its answers are sent. */
function StayHere() {
  useScreenBackKey(() => true);
  return null;
}

function RunningExam({ exam, run }: { exam: ExamRecord; run: ExamRun }) {
  const [showsList, setShowsList] = useState(false);
  // Starts from the run, which outlives this component: after a finish that did not go through,
  // the user is back at the same question.
  const [index, setIndex] = useState(run.index);
  const closeList = () => setShowsList(false);
  // The run goes first, as it logs the move from the question it still holds; the state then
  // follows, and the new `key` gives `QuestionView` a fresh start.
  const show = (chosen: number, isForward?: boolean) => {
    run.show(chosen, isForward);
    setIndex(chosen);
  };
  // It is left only by its finish dialog.
  useScreenBackKey(() => {
    closeList();
    return true;
  });
  // Copying is prevented for an explicit `false`; an exam without the flag allows it.
  return (
    <View
      ref={exam.isCopyPasteAllowed === false ? preventCopying : undefined}
      style={styles.screen}
    >
      <ExamHeader
        hasList={Boolean(exam.canUserGoBack)}
        showsList={showsList}
        openList={() => {
          run.logList();
          setShowsList(true);
        }}
        closeList={closeList}
        finish={() => run.askToFinish()}
      />
      <RemainingTime exam={exam} />
      {showsList ? (
        <QuestionList
          exam={exam}
          open={(chosen) => {
            show(chosen);
            closeList();
          }}
        />
      ) : (
        <QuestionView key={index} exam={exam} run={run} index={index} show={show} />
      )}
    </View>
  );
}

/**
 * `waiting` has the height of 52 and the inset of `ExamHeader`, whose padding of 20 and arrow
 * margin of `-headerEdge` add up to the same, so both back arrows stand in one place.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  waiting: { flexDirection: 'row', height: 52, marginStart: 20 - headerEdge },
});
