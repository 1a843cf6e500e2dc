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

async function sendWaiting(): Promise<void> {
  await delayedPromise(flushDelay);
  for (const request of store.getState().exam.catchedToSend) {
    if (!isWaiting(request)) continue;
    try {
      await restApi.post(request.url, request.data, { inBackground: true });
      store.dispatch(removeCache(request));
    } catch (reason) {
      // A refused one stays, and doesn't hold up the others.
      if ((reason as RequestFailure).noInternet) return;
    }
  }
}

let flushing = false;

onAnswered(() => {
  if (flushing || store.getState().exam.catchedToSend.length === 0) return;
  flushing = true;
  void unlessHeldElsewhere('exam requests', sendWaiting).finally(() => {
    flushing = false;
  });
});
