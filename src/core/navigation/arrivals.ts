import { AppState } from 'react-native';
import { dismiss } from '../modal/dismiss';
import { appearanceOf } from '../modal/appearance';
import { sessionOwner } from '../store/owner';
import { store } from '../store';
import { modals } from '../store/modal';
import { delayedPromise } from '../text/waiting';
import { askToLose, heldScreens, isOwed, letGo } from './held';
import { NavigationService } from './NavigationService';
import { isWatching, onWatchingChange } from './watching';

/*
 * What comes without the user's asking for it at this moment, and when it may come: a dialog of
 * its own accord, a screen of its own accord, or what a tapped push or link opens.
 */

const waiting = new Set<() => void>();

function wake(): void {
  const woken = [...waiting];
  waiting.clear();
  woken.forEach((goOn) => goOn());
}
store.subscribe(wake);
NavigationService.onRouteChange(wake);
onWatchingChange(wake);

async function until(isFree: () => boolean): Promise<void> {
  while (!isFree()) {
    await new Promise<void>((resolve) => waiting.add(resolve));
    // Whoever lets go of something often moves on in the same breath.
    await delayedPromise(0);
  }
}

const noDuty = (): boolean => !heldScreens().some(isOwed);

const noHeldDialog = (): boolean => {
  const { isHeld, covered } = store.getState().modal;
  return !isHeld && covered.length === 0;
};

/** Whether nothing is in front that comes before all else. */
const isClear = (): boolean => noHeldDialog() && noDuty();

export const untilClear = (): Promise<void> => until(isClear);

/** Whether the user is in the middle of nothing: a screen may open by itself. */
export const isIdle = (): boolean => isClear() && !NavigationService.isHeld();

/** Waits for a moment at which a screen may open by itself. */
export const untilIdle = (): Promise<void> => until(isIdle);

let leadingBack = 0;

/** Leads whoever was torn from a duty back to it, before anything new opens by itself. */
export async function leadBackFirst(lead: () => Promise<void>): Promise<void> {
  leadingBack++;
  await lead().finally(() => {
    leadingBack--;
    wake();
  });
}

/** Waits as long as somebody is being led back; answers whether anybody was. */
export async function untilLedBack(): Promise<boolean> {
  if (!leadingBack) return false;
  await until(() => !leadingBack);
  return true;
}

const isCovered = (): boolean => {
  const { show, showAwards, showCongrats } = store.getState().modal;
  // Nobody can close anything while the phone is in the pocket, and podcasts play on.
  return AppState.currentState !== 'background' && (show || showAwards || showCongrats);
};

/** Waits until the user has closed every dialog and card, and the screen in front holds nothing. */
export const untilFree = (): Promise<void> =>
  until(() => !isCovered() && noDuty() && !NavigationService.isHeld());

/** For a screen that can wait: nobody is taken out of a video, and no dialog lies over it. */
export const untilUnoccupied = (): Promise<void> =>
  until(() => isIdle() && !isCovered() && !isWatching());

/** Waits while nothing may lie over the screen: a dialog hides the questions of an exam. */
export const untilNoDuty = (): Promise<void> => until(noDuty);

/**
 * Whether a session that the server has ended may be closed. A duty can't be done without one, and an
 * exam keeps its answers; what has been written would be lost.
 */
export const mayEndSession = (): boolean => noHeldDialog() && heldScreens().every(isOwed);

/** Whoever has written something beneath a duty is led back to it: they can still take it along. */
export async function untilSessionMayEnd(): Promise<void> {
  const duties = () => (noHeldDialog() ? heldScreens().filter(isOwed) : []);
  await until(() => mayEndSession() || duties().length > 0);
  if (mayEndSession()) return;
  duties().forEach(letGo);
  NavigationService.returnToHeld();
  await untilSessionMayEnd();
}

/** Whether a dialog shows that the user has still to read. */
export const isDialogOpen = (): boolean => {
  const { show, modalType } = store.getState().modal;
  return show && modalType !== modals.loading;
};

/** Waits until no dialog shows, and another may. */
export const allDialogsLeft = (): Promise<void> =>
  until(() => !store.getState().modal.request && noDuty());

/** Before all screens close: answers whether the user agrees to lose what they hold. */
export async function mayCloseAll(): Promise<boolean> {
  await untilClear();
  if (heldScreens().length === 0) return true;
  let isAgreed = false;
  askToLose(() => {
    isAgreed = true;
  });
  const { request } = store.getState().modal;
  await until(() => store.getState().modal.request !== request);
  return isAgreed;
}

let taps = 0;

/**
 * Opens what the user has tapped. It must not come to lie under a dialog: the usual ones close. One
 * that holds something, and a screen that comes first, are waited for; of several taps only the last
 * one counts then.
 */
export function onceClear<T>(open: () => T | Promise<T>): T | undefined | Promise<T | undefined> {
  const mine = ++taps;
  const follow = () => {
    if (!appearanceOf(store.getState().modal.modalType).locked) dismiss('backdrop');
    return open();
  };
  if (isClear()) return follow();
  const owner = sessionOwner();
  return untilClear().then(() =>
    // What one user tapped is not the next one's to see.
    mine === taps && owner === sessionOwner() ? follow() : undefined,
  );
}
