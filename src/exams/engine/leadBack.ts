import { unitCompletetionTypes } from '@/core/enumerations';
import { NavigationService } from '@/core/navigation';
import { isIdle, leadBackFirst, untilIdle } from '@/core/navigation/arrivals';
import { authRoutes, type RouteName } from '@/core/navigation/routes';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { removeExam } from '@/core/store/exam';
import { delayedPromise } from '@/core/text';
import { isFinishWaiting } from '@/net/examQueue';
import { getExamResult } from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { holdTask, unlessHeldElsewhere } from '@/platform/commonTask';

const task = (examCode: number) => `exam ${examCode} in front`;

/** As long as the exam shows, no other page of the browser opens it by itself. */
export const holdInFront = (examCode: number, shown: Promise<void>): void =>
  holdTask(task(examCode), shown);

/** What can't be opened now isn't opened again at once, and ever more seldom. */
const shortestPause = 30_000;
let pause = shortestPause;
let nextTry = 0;

let lastTried = 0;

/** Each has its turn, as the store has them by their numbers: one may never let anybody in. */
const leftBehind = () => {
  const left = Object.values(store.getState().exam.exams).filter(
    ({ unit }) => unit?.exam && !isFinishWaiting(unit.exam.id),
  );
  return left.find(({ unit }) => unit!.exam!.id > lastTried) ?? left[0];
};

const isInApp = () => {
  const route = NavigationService.getActiveScreen() as RouteName | undefined;
  return route !== undefined && !(authRoutes as readonly string[]).includes(route);
};

/**
 * Another page may have ended it while this one was starting. Whether one whose page closed before it
 * came was begun at all, only the server knows: nothing when it doesn't tell.
 */
async function isOver({ id }: UnitRecord, isComing = false): Promise<boolean | undefined> {
  const unit = await getExamResult(id).catch(() => undefined);
  if (!isComing) return unit?.completionStatus === unitCompletetionTypes.completed;
  return unit ? unit.completionStatus !== unitCompletetionTypes.continue : undefined;
}

let isWaiting = false;

/**
 * No screen leads back into an exam that allows no break. Whose page closed in the middle of one is
 * led back: the time has gone on, and the answers must still be handed in.
 */
async function leadBack(): Promise<void> {
  if (!leftBehind()) pause = shortestPause;
  if (isWaiting || !sessionOwner() || !leftBehind()) return;
  isWaiting = true;
  const wait = nextTry - Date.now();
  // Whoever stays where they are makes no other move that would lead them back.
  if (wait > 0) await delayedPromise(wait);
  await leadBackFirst(tryNow);
}

async function tryNow(): Promise<void> {
  await delayedPromise(0);
  await untilIdle();
  isWaiting = false;
  const { unit, isComing } = leftBehind() ?? {};
  const owner = sessionOwner();
  if (!unit || !owner || !isInApp()) return;
  const examCode = unit.exam!.id;
  await unlessHeldElsewhere(task(examCode), async () => {
    nextTry = Date.now() + pause;
    pause *= 2;
    lastTried = examCode;
    const hasEnded = await isOver(unit, isComing);
    if (owner !== sessionOwner()) return;
    if (!isIdle() || hasEnded === undefined) return void leadBack();
    if (hasEnded) return void store.dispatch(removeExam({ examCode }));
    void NavigationService.navigate('Exam', { unit, getActivityDetail: async () => undefined });
  });
}

export const leadBackToExams = (): void => NavigationService.onRouteChange(() => void leadBack());
