/*
 * Picks the one reason that keeps a unit from being started, and shows such a reason in a modal.
 * The order of the checks ranks the reasons: the lock, then expiry, then expireErrorExist.
 */
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import type { UnitRecord } from '@/net/records';

/** Why the unit can't be started; nothing when it can. */
export function blockedStartText({ isLocked, lockReasonText = '', course }: UnitRecord) {
  if (isLocked) return lockReasonText;
  if (course?.isExpired) return language.isExpired;
  if (course?.expireErrorExist) return language.expireErrorExist;
  return undefined;
}

export const showBlockedStart = (text = '') =>
  store.dispatch(show(modals.info, { header: language.whyNotReached, text }));
