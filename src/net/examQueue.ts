import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { removeCache, removeExam, setCatched, type ExamRequest } from '@/core/store/exam';
import { delayedPromise } from '@/core/text';
import { holdTask, unlessHeldElsewhere } from '@/platform/commonTask';
import { onNetworkBack } from '@/platform/network';
import { fateOf, type ExamFate } from './examFate';
import { sendExam } from './exams';
import { asFailure, type RequestFailure } from './failure';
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

const underway = new Map<ExamRequest, Promise<void>>();

/** Nothing is sent twice, whoever asks for it. What has been refused for good is done with too. */
function send(
  request: ExamRequest,
  post: () => Promise<unknown> = () => restApi.post(request.url, request.data),
): Promise<void> {
  const begun = underway.get(request);
  if (begun) return begun;
  const forget = () => void store.dispatch(removeCache(request));
  const sending = post()
    .then(forget, (reason: unknown) => {
      if (fateOf(asFailure(reason), true) === 'isRefused') forget();
      throw reason;
    })
    .finally(() => underway.delete(request));
  underway.set(request, sending);
  return sending;
}

/** Sends what waits. Rejects only when it has to go on waiting. */
async function deliver(request: ExamRequest): Promise<void> {
  const isOfUser = isWaiting(request);
  await send(request).catch((reason: unknown) => {
    if (fateOf(asFailure(reason), true) === 'waits') throw reason;
  });
  // An exam whose session ended while it was being finished is still stored.
  if (isFinish(request) && isOfUser && request.owner === sessionOwner())
    store.dispatch(removeExam({ examCode: examOf(request)! }));
}

/**
 * Ends an exam. Its answers are kept before they go: a page that closes meanwhile, or a reply that is
 * lost, loses none of them. `mustArrive` is asked when the server couldn't take them.
 */
export async function finishExam(
  answers: { examID: number; [field: string]: unknown },
  mustArrive: () => boolean,
): Promise<{ fate: 'hasArrived' } | { fate: ExamFate; reason: unknown }> {
  const request = { url: finishPath, data: JSON.stringify(answers), owner: sessionOwner() };
  store.dispatch(setCatched(request));
  const sending = send(request, () => sendExam(answers));
  holdTask(task, sending);
  try {
    await sending;
    return { fate: 'hasArrived' };
  } catch (reason) {
    const fate = fateOf(asFailure(reason), mustArrive());
    // Whoever has left can't repeat it.
    if (fate === 'isForUser' && isWaiting(request)) store.dispatch(removeCache(request));
    return { fate, reason };
  }
}

/**
 * Before an exam is begun anew: what waits of the attempt before goes first, or it would count for
 * the new one. Rejects while its end can't be delivered.
 */
export async function settleExam(examID: number): Promise<void> {
  for (const request of waitingOf(examID))
    await deliver(request).catch((reason: unknown) => {
      if (isFinish(request) || asFailure(reason).noInternet) throw reason;
      store.dispatch(removeCache(request));
    });
}

/** Time for the connection to settle, and for a burst of replies to pass. */
const flushDelay = 2500;

async function sendWaiting(): Promise<void> {
  await delayedPromise(flushDelay);
  for (const request of queue()) {
    if (!isWaiting(request)) continue;
    const failure = await deliver(request).then(() => undefined, asFailure);
    // Without a network all wait; a server that is busy may still take another.
    if (failure?.noInternet) return;
  }
}

let flushing = false;

async function flush(): Promise<void> {
  if (flushing || !queue().some(isWaiting)) return;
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
