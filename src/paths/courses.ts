import { hasActivityEnded, hasUserCompleted } from '@/core/rules';
import type { LearningPathActivity as Run, LearningPathCourse as Course } from '@/net/records';

/** The courses that are unfolded when a path is opened: the one to go on with. */
export function unfoldedAtFirst(courses: readonly Course[]): number[] {
  const open = courses.filter(({ IsCompleted }) => IsCompleted !== true);
  const next = open.length
    ? (open.find(({ IsRegistered }) => IsRegistered === true) ??
      open.find(({ IsRegistered }) => IsRegistered === false) ??
      courses[0])
    : courses.at(-1);
  return next ? [next.Id] : [];
}

/** It is over, and the user hasn't completed it. */
export const isMissed = ({ EndDate, CompletionStatus }: Run): boolean =>
  hasActivityEnded(EndDate) && !hasUserCompleted(CompletionStatus);

/** Has begun it before and may go on where they stopped; classes take place at set times. */
const canResume = ({ UserActivityStatus, ClassUnitCount, VirtualClassUnitCount }: Run): boolean =>
  UserActivityStatus === 0 && ClassUnitCount === 0 && VirtualClassUnitCount === 0;

/** What a press on a course leads to. */
type Step =
  | { does: 'explain' | 'offerDates' }
  /** `askToResume` registers too, and first asks whether the user goes on or starts over. */
  | { does: 'open' | 'register' | 'askToResume'; run: Run };

export function stepFor(course: Course, isRegisterButton: boolean, isCatalogue: boolean): Step {
  const { Activities: runs } = course;
  const own = runs.find(({ IsRegistered }) => IsRegistered);
  const [run] = runs;
  if (!run) return { does: 'explain' };
  if (runs.length > 1 && (!own || isMissed(own))) return { does: 'offerDates' };
  if (own) return { does: 'open', run: own };
  if (isCatalogue && canResume(run)) return { does: 'askToResume', run };
  return { does: isRegisterButton ? 'register' : 'open', run };
}
