import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import type { RegistrationReply } from '@/net/activities';

/**
 * The activity that the user is in after registering: it may be another date of the one they asked
 * for. Nothing while somebody has to approve first; fails when the server refuses.
 */
export function registeredActivity({ isSuccess, message }: RegistrationReply): number | undefined {
  // "0" answers a new request, "-1" one that was there.
  if (message === (isSuccess ? '0' : '-1')) return undefined;
  const activityId = Number.parseInt(message, 10);
  if (!isSuccess || !(activityId > 0)) throw new Error(message);
  return activityId;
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
