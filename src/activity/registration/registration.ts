import { unitType } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { findUnit } from '@/core/rules';
import { ask } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { refreshActivities } from '@/core/session/refreshActivities';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { isWillRefreshed } from '@/core/store/activity';
import { registerToActivity } from '@/net/activities';
import { failureText } from '@/net/failure';
import type { ActivityRecord } from '@/net/records';
import { registeredActivity } from './reply';

type Outcome = 'registered' | 'waits' | 'failed';

interface Options {
  activity: ActivityRecord;
  recommendationID?: number | string | null;
  reset?: boolean | null;
  /** Loads the activity that the user is registered to now: it may be another one. */
  showRegistered: (activityId: number) => Promise<void>;
}

const classUnits: readonly number[] = [unitType.inClass, unitType.virtualClass];

/** A catalogue registers whoever opens a course, unless it takes place at set times. */
export const registersByItself = (activity: ActivityRecord & { type?: number }): boolean =>
  isCatalogModeOpen() &&
  Boolean(activity.canRegister) &&
  activity.type !== 0 &&
  !findUnit(activity.unitordirectories, (unit) => classUnits.includes(unit.unitType));

/** No dialog tells of a success: only the one who asked knows whether it is news. */
export async function register(options: Options): Promise<Outcome> {
  const { activity, recommendationID = null, reset = null, showRegistered } = options;
  try {
    const { data } = await registerToActivity(activity.id, recommendationID, reset);
    const activityId = registeredActivity(data);
    if (activityId === undefined) {
      showWaiting();
      return 'waits';
    }
    refreshActivities.raise();
    await showRegistered(activityId).catch((reason: unknown) => {
      store.dispatch(show(modals.error, { text: failureText(reason) }));
    });
    return 'registered';
  } catch {
    store.dispatch(show(modals.error, { text: language.unexpectedError }));
    return 'failed';
  }
}

/** An administrator has to approve first. */
function showWaiting(): void {
  const func = () => {
    NavigationService.goBack();
    store.dispatch(isWillRefreshed(true));
  };
  const { info: header, waitConfirmFromAdminister: text } = language;
  store.dispatch(show(modals.lockedInfo, { header, text, func }));
}

/** For the user's press on the button. */
export async function registerByButton(options: Options): Promise<Outcome> {
  const outcome = (await ask(() => register(options))) ?? 'failed';
  // A dialog that the load has opened meanwhile matters more.
  if (outcome === 'registered' && !store.getState().modal.show)
    store.dispatch(show(modals.info, { header: language.info, text: language.registerCompleted }));
  if (outcome !== 'failed' && !isCatalogModeOpen()) void getAwards();
  return outcome;
}
