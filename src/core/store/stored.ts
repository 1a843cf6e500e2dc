import { shallowEqual } from 'react-redux';
import type { ActivityState, DownloadedList } from './activity';
import type { ExamState, StoredExam } from './exam';
import type { RootState } from './reducer';

const steady = <T extends object>(old: T | undefined, next: T): T =>
  old && shallowEqual(old, next) ? old : next;

const finished = (activities: DownloadedList['activities']) =>
  Object.fromEntries(Object.entries(activities).filter(([, { state }]) => state === 'FINISHED'));

/** Seconds. */
const examTimeStep = 5;

const isNearlySame = (old: StoredExam | undefined, next: StoredExam) =>
  old !== undefined &&
  Math.abs(old.remainingTime - next.remainingTime) < examTimeStep &&
  shallowEqual({ ...old, remainingTime: 0 }, { ...next, remainingTime: 0 });

/** The clock of a running exam is stored every few seconds, an answer at once. */
function settleExams(old: ExamState | undefined, next: ExamState): ExamState {
  if (!old) return next;
  const exams = Object.fromEntries(
    Object.entries(next.exams).map(([code, exam]) => [
      code,
      isNearlySame(old.exams[code], exam) ? old.exams[code]! : exam,
    ]),
  );
  return steady(old, { ...next, exams: steady(old.exams, exams) });
}

/**
 * The state as it is stored. A running download ends with the app and changes several times a
 * second: it is left out, and what is stored stays the very same while it goes on.
 */
export function keepStoredState(getState: () => RootState): () => RootState {
  let stored: ActivityState | undefined;
  let exam: ExamState | undefined;
  const settle = (activity: ActivityState): ActivityState => {
    const list = activity.downloadedList;
    const activities = steady(stored?.downloadedList.activities, finished(list.activities));
    const downloadedList = steady(stored?.downloadedList, { ...list, activities });
    return (stored = steady(stored, { ...activity, downloadedList }));
  };
  return () => {
    const state = getState();
    exam = settleExams(exam, state.exam);
    return { ...state, exam, activity: settle(state.activity) };
  };
}
