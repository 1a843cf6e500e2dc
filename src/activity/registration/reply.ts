import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import type { RegistrationReply } from '@/net/activities';

type RegistrationResult =
  | { outcome: 'waits' }
  | { outcome: 'refused' }
  /** The activity that the user is in now: it may be another date of the one they asked for. */
  | { outcome: 'registered'; activityId: number };

/** What the server's answer to a registration means. */
export function readRegistration(reply: RegistrationReply): RegistrationResult {
  const message = String(reply.message);
  // Somebody has to approve first: "0" of a new request, "-1" of one that was there.
  if (message === (reply.isSuccess ? '0' : '-1')) return { outcome: 'waits' };
  const activityId = Number.parseInt(message, 10);
  return reply.isSuccess && activityId > 0
    ? { outcome: 'registered', activityId }
    : { outcome: 'refused' };
}

/** Asks who has begun a course before whether it goes on (`false`) or starts over. */
export function askToResume(register: (reset?: false) => void): void {
  const answer = (reset?: false) => () => {
    store.dispatch(hide());
    register(reset);
  };
  store.dispatch(
    show(modals.resumeOrRestart, { resetFunc: answer(), continueFunc: answer(false) }),
  );
}
