import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { removeCache, setCatched, type ExamRequest } from '@/core/store/exam';
import { delayedPromise } from '@/core/text';
import { unlessHeldElsewhere } from '@/platform/commonTask';
import type { RequestFailure } from './failure';
import { onAnswered, restApi } from './rest';

/** Keeps an exam's request that found no network until its user has one again. */
export function sendExamLater({ config }: RequestFailure): void {
  const { url, data, owner } = config ?? {};
  if (url && owner) store.dispatch(setCatched({ url, data, owner }));
}

/** Time for the connection to settle, and for a burst of replies to pass. */
const flushDelay = 2500;

const isWaiting = (request: ExamRequest) =>
  store.getState().exam.catchedToSend.includes(request) && request.owner === sessionOwner();

const underway = new Map<ExamRequest, Promise<void>>();

/** Nothing is sent twice, whoever asks for it. */
function send(request: ExamRequest): Promise<void> {
  const begun = underway.get(request);
  if (begun) return begun;
  const sending = restApi
    .post(request.url, request.data)
    .then(() => void store.dispatch(removeCache(request)))
    .finally(() => underway.delete(request));
  underway.set(request, sending);
  return sending;
}

/** Sends those of the session's user. A refused one stays, and doesn't hold up the others. */
async function sendAll(requests: readonly ExamRequest[]): Promise<void> {
  for (const request of requests) {
    if (!isWaiting(request)) continue;
    await send(request).catch((failure: RequestFailure) => {
      if (failure.noInternet) throw failure;
    });
  }
}

/** An exam that was finished without a network is over before anybody can open it again. */
export const sendFinished = (examID: number): Promise<void> =>
  sendAll(
    store
      .getState()
      .exam.catchedToSend.filter(
        ({ url, data }) =>
          url.endsWith('/FinishExam') && (JSON.parse(data) as { examID: number }).examID === examID,
      ),
  );

async function sendWaiting(): Promise<void> {
  await delayedPromise(flushDelay);
  // Without a network they wait for the next answer.
  await sendAll(store.getState().exam.catchedToSend).catch(() => undefined);
}

let flushing = false;

onAnswered(() => {
  if (flushing || store.getState().exam.catchedToSend.length === 0) return;
  flushing = true;
  void unlessHeldElsewhere('exam requests', sendWaiting).finally(() => {
    flushing = false;
  });
});
