import { unitCompletetionTypes } from '@/core/enumerations';
import { createListeners } from '@/core/listeners';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { removeCache, removeExam, setCatched, type ExamRequest } from '@/core/store/exam';
import { holdTask, unlessHeldElsewhere } from '@/platform/commonTask';
import { onNetworkBack } from '@/platform/network';
import { Soon, timersRest } from '@/platform/timers';
import { lateDelivery } from './delivered';
import { isRefusal } from './examFate';
import { getExamResult, sendExam, type ExamAnswers } from './exams';
import { asFailure, type RequestFailure } from './failure';
import type { UnitRecordId } from './records';
import { onAnswered, restApi } from './rest';

/** Keeps an exam's request that found no network until its user has one again. */
export function sendExamLater({ config }: RequestFailure): void {
  const { url, data, owner } = config ?? {};
  if (url && owner) store.dispatch(setCatched({ url, data, owner }));
}

const finishPath = '/exams/FinishExam';
const task = 'exam requests';

const queue = () => store.getState().exam.catchedToSend;
const isWaiting = (request: ExamRequest) =>
  queue().includes(request) && request.owner === sessionOwner();
const isFinish = ({ url }: ExamRequest) => url.endsWith(finishPath);
const examOf = ({ data }: ExamRequest) => (JSON.parse(data) as { examID?: number }).examID;
const waitingOf = (examID: number) =>
  queue().filter((request) => isWaiting(request) && examOf(request) === examID);

/** Whether the exam's end is still on its way. */
export const isFinishWaiting = (examID: number): boolean => waitingOf(examID).some(isFinish);

/** The person's exam hasn't been taken: its attempt is gone, or the server refuses it all the time. */
export const examRefused = createListeners();

/** The server has it, or wants it no more. */
interface End {
  fate: 'hasArrived' | 'isRefused';
  /** Of the refusal, when there was one. */
  reason?: unknown;
}

/** A finish may be refused by anybody's slip: only the exam's unit tells what the server has. */
async function endAfterRefusal({ unitId, owner }: ExamRequest): Promise<End['fate'] | undefined> {
  if (unitId === undefined || owner !== sessionOwner()) return undefined;
  const unit = await getExamResult(unitId).catch(() => undefined);
  switch (unit?.completionStatus) {
    case unitCompletetionTypes.completed:
    case unitCompletetionTypes.examCompleted:
      return 'hasArrived';
    case unitCompletetionTypes.notStarted:
      return 'isRefused';
    default:
      return undefined;
  }
}

/** Sends a request that waits. Rejects as long as it has to go on waiting. */
async function send(request: ExamRequest, post: () => Promise<unknown>): Promise<End> {
  const end = await post().then(
    (): End => ({ fate: 'hasArrived' }),
    async (reason: unknown): Promise<End> => {
      const fate =
        isRefusal(reason) && (isFinish(request) ? await endAfterRefusal(request) : 'isRefused');
      if (!fate) throw reason;
      return { fate, reason };
    },
  );
  store.dispatch(removeCache(request));
  return end;
}

const underway = new Map<ExamRequest, Promise<End>>();

/** Nothing is sent twice, whoever asks for it. */
function once(request: ExamRequest, action: () => Promise<End>): Promise<End> {
  const begun = underway.get(request);
  if (begun) return begun;
  const sending = action().finally(() => underway.delete(request));
  underway.set(request, sending);
  return sending;
}

const deliver = (request: ExamRequest): Promise<End> =>
  once(request, async () => {
    const end = await send(request, () => restApi.post(request.url, request.data));
    if (isFinish(request) && request.owner === sessionOwner()) {
      store.dispatch(removeExam({ examCode: examOf(request)! }));
      if (end.fate === 'isRefused') examRefused.tell();
      lateDelivery.tell();
    }
    return end;
  });

/**
 * Ends an exam. Its answers are kept before they go: a page that closes meanwhile, or a reply that is
 * lost, loses none of them. `mustArrive` is asked when the server hasn't taken them, and may learn that
 * it didn't want to.
 */
export async function finishExam(
  unitRecordId: UnitRecordId,
  answers: ExamAnswers,
  mustArrive: (isRefused: boolean) => boolean,
): Promise<End | { fate: 'waits' | 'isForUser'; reason: unknown }> {
  const owner = sessionOwner();
  const request = { url: finishPath, data: JSON.stringify(answers), owner, unitId: unitRecordId };
  store.dispatch(setCatched(request));
  const sending = once(request, () => send(request, () => sendExam(answers)));
  holdTask(task, sending);
  try {
    return await sending;
  } catch (reason) {
    if (asFailure(reason).noInternet || mustArrive(isRefusal(reason)))
      return { fate: 'waits', reason };
    // Whoever has left can't repeat it.
    if (isWaiting(request)) store.dispatch(removeCache(request));
    return { fate: 'isForUser', reason };
  }
}

/**
 * Before an exam is entered or its last attempt given up: what waits of it goes first, or it would
 * count for the next one. Rejects while its end can't be delivered. An end that the server refuses
 * though the attempt goes on no longer waits: the stored exam has its answers.
 */
export async function settleExam(examID: number): Promise<void> {
  for (const request of waitingOf(examID))
    await deliver(request).catch((reason: unknown) => {
      if (isFinish(request) ? !isRefusal(reason) : asFailure(reason).noInternet) throw reason;
      store.dispatch(removeCache(request));
    });
}

/** How long a server may refuse an end that it should want, until its user has to see to it. */
const longestRefusal = 10 * 60_000;
const refusedSince = new WeakMap<ExamRequest, number>();

function giveBackInTime(request: ExamRequest): void {
  const since = refusedSince.get(request) ?? Date.now();
  refusedSince.set(request, since);
  if (Date.now() < since + longestRefusal) return;
  store.dispatch(removeCache(request));
  examRefused.tell();
}

/** Time for the connection to settle, and for a burst of replies to pass. */
const calm = new Soon(2500);

async function sendWaiting(): Promise<void> {
  if (!timersRest()) await new Promise<void>((resolve) => calm.begin(resolve));
  for (const request of queue()) {
    if (!isWaiting(request)) continue;
    const failure = await deliver(request).then(() => undefined, asFailure);
    // Without a network all wait; a server that is busy may still take another.
    if (failure?.noInternet) return;
    if (isRefusal(failure) && isWaiting(request)) giveBackInTime(request);
  }
}

let flushing = false;

async function flush(): Promise<void> {
  if (flushing) return calm.check();
  if (!queue().some(isWaiting)) return;
  flushing = true;
  await unlessHeldElsewhere(task, sendWaiting).finally(() => {
    flushing = false;
  });
}

const shortestPause = 5000;
const longestPause = 60_000;
let pause = shortestPause;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Tries again by itself: nobody may touch the app after an exam. */
function keepTrying(): void {
  if (timer) return;
  if (!queue().some(isWaiting)) {
    pause = shortestPause;
    return;
  }
  // A whole class that finishes at once must not come back at once.
  const wait = pause * (0.5 + Math.random());
  pause = Math.min(2 * pause, longestPause);
  timer = setTimeout(() => {
    void flush().finally(() => {
      timer = undefined;
      keepTrying();
    });
  }, wait);
}

store.subscribe(keepTrying);
onAnswered(() => void flush());
onNetworkBack(() => void flush());
