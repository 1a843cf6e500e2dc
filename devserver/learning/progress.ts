/*
 * Derives the state of an activity from the progress stored for its units: status, success, score,
 * next unit, completion date and the rules shown for passing. The exported functions start from
 * the same two helpers, one choosing the units that count and one giving the person's progress.
 * Nothing is written here, so results follow the stored progress at the time of the call.
 */
import { unitsIn, type Activity, type Progress } from '../company/courses/model';
import { sayFor } from '../company/courses/say';
import type { Call } from '../rest/routes';
import { enrolmentOf } from './enrolments';
import { unitFor } from './units';

/** The units that count: the compulsory ones, or all where none is. */
function counted({ content }: Activity) {
  const units = unitsIn(content);
  const compulsory = units.filter(({ record }) => record.isMust);
  // With five units of which two are compulsory, only those two decide about completion; the other
  // three can't hold it up.
  return compulsory.length ? compulsory : units;
}

function progressOf({ world, person }: Call, activity: Activity) {
  const { state, progress } = enrolmentOf(world, person, activity);
  // Progress left from an enrolment that isn't registered counts as none, so the activity looks
  // untouched.
  return state === 'registered' ? progress : new Map<number, Progress>();
}

/** What somebody has reached in an activity follows from its units. */
export function reachedBy(call: Call, activity: Activity) {
  const progress = progressOf(call, activity);
  // Untouched units stay in the list as undefined, which keeps its length equal to the number of
  // units that count.
  const reached = counted(activity).map(({ record }) => progress.get(record.id));
  const finished = reached.filter((unit) => unit?.completionStatus === 1);
  // Only finished units with a score enter the average, and a score of 0 is one of them.
  const scores = finished.flatMap((unit) => unit?.score ?? []);
  const isCompleted = finished.length === reached.length;
  const hasFailed = finished.some((unit) => unit?.successStatus === 0);
  // `progress.size` looks at all units, so work on an optional one makes the activity begun while
  // its percentage is still 0.
  const completionStatus = isCompleted ? 1 : progress.size ? 2 : 0;
  // Offered only while the activity is begun: the first unit in order that is neither completed
  // nor locked, whether it counts or not.
  const next =
    completionStatus === 2 &&
    unitsIn(activity.content).find(
      (unit) =>
        progress.get(unit.record.id)?.completionStatus !== 1 &&
        !unitFor(call, activity, unit).isLocked,
    );
  // Success stays 2 until the activity is completed and some unit has a score; then one failed
  // unit is enough for 0. Two of three units give 67 percent, and scores of 80 and 60 give 70.
  return {
    completionStatus,
    successStatus: !isCompleted || !scores.length ? 2 : hasFailed ? 0 : 1,
    completionPercentage: Math.round((100 * finished.length) / reached.length),
    score: scores.length ? scores.reduce((sum, score) => sum + score) / scores.length : undefined,
    nextUnit: next ? next.record.id : undefined,
    timeSpentOn: [...progress.values()].reduce(
      (sum, { timeSpent = 0 }) => sum + timeSpent,
      progress.size ? (activity.record.timeSpentOn ?? 0) : 0,
    ),
  } as const;
}

/** When somebody completed an activity: nothing if they haven't, "" if it was before the servers started. */
export function completionDate(call: Call, activity: Activity): string | undefined {
  const progress = progressOf(call, activity);
  const dates = counted(activity).map(({ record }) => {
    const { completionStatus, completedOn = '' } = progress.get(record.id) ?? {};
    return completionStatus === 1 ? completedOn : undefined;
  });
  // An unfinished unit is undefined and rules out a date, while "" marks a finished one without a
  // date. As "" sorts first, it comes out only when no unit has a date, and otherwise the last one
  // in text order does.
  return dates.includes(undefined) ? undefined : dates.sort().at(-1);
}

/** What it takes to complete an activity and to pass it. */
export function rulesFor(call: Call, activity: Activity) {
  const say = sayFor(call.company);
  const progress = progressOf(call, activity);
  const units = counted(activity);
  const finished = units.filter(({ record }) => progress.get(record.id)?.completionStatus === 1);
  return {
    CompletionPart: [
      {
        Text: say('Sayılan içerikleri tamamla:', 'Complete the units that count:'),
        Ratio: `${finished.length} / ${units.length}`,
        Status: finished.length === units.length,
      },
    ],
    SuccessionPart: units.flatMap(({ record: { id, exam } }) => {
      // Only exams have points to reach; an exam not yet taken shows 0 and isn't passed.
      if (!exam) return [];
      const { score = 0, successStatus } = progress.get(id) ?? {};
      return {
        Text: say(`“${exam.title}” puanı:`, `Points in “${exam.title}”:`),
        Ratio: `${score} / ${exam.minPoint}`,
        Status: successStatus === 1,
      };
    }),
  };
}
