import { useEffect, useLayoutEffect, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/*
 * On an iPhone a window that closes takes along what has opened above it, or stays in its place,
 * unseen, and one that opens beside another is never shown. So the system's sheets (photos, camera,
 * files) and the window of the app's dialogs wait for each other.
 */

/** Milliseconds until a sheet has slid away; nothing tells when it has. */
const slideTime = 700;
/** Should the system ever not tell that a window has gone. */
const timeout = 2000;
const step = 100;

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

let sheets = 0;
const listeners = new Set<() => void>();
function count(change: 1 | -1): void {
  sheets += change;
  for (const listener of listeners) listener();
}
const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether a sheet is above the app: until it has gone, no window may open or close. */
export const useSheetAbove = (): boolean =>
  useSyncExternalStore(listen, () => Platform.OS === 'ios' && sheets > 0);

const noneAbove = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (sheets > 0) return;
      stop();
      resolve();
    };
    const stop = listen(check);
    check();
  });

/** For what a part of a page lays above the app itself: a picker, a video that fills the screen. */
export function useOwnSheet(isOpen = true): void {
  useEffect(() => {
    if (!isOpen) return;
    count(1);
    return () => void pause(slideTime).then(() => count(-1));
  }, [isOpen]);
}

let leaving: Promise<void> | undefined;
let tellGone = () => {};

/** Follows the dialogs' window. Gives back what is to be called when the system has closed it. */
export function useDialogWindow(isShown: boolean, isOpen: boolean): () => void {
  useLayoutEffect(() => {
    if (isShown) tellGone();
    else if (isOpen) leaving = new Promise((resolve) => (tellGone = resolve));
  }, [isShown, isOpen]);
  return () => tellGone();
}

/** In steps: for an app that has stood still, one wait would be over before the window could go. */
async function untilWindowHasGone(): Promise<void> {
  const gone = Promise.resolve(leaving).then(() => true);
  for (let waited = 0; waited < timeout; waited += step)
    if (await Promise.race([gone, pause(step)])) break;
  leaving = undefined;
}

let isTaken = false;
let endSheet = () => {};

/**
 * Whoever touches the app has no sheet above it, though its answer may still be on the way: a photo
 * can come from far.
 */
export const noteTouch = (): void => endSheet();

/**
 * Opens a sheet of the system when it can, and answers when it has gone. A second tap, while another
 * is open, opens nothing.
 */
export async function withSheet<T>(open: () => Promise<T>): Promise<T | undefined> {
  if (Platform.OS !== 'ios') return open();
  if (isTaken) return undefined;
  isTaken = true;
  // The dialog whose button asks for it closes right after.
  await pause(0);
  await noneAbove();
  await untilWindowHasGone();
  count(1);
  let isAbove = true;
  const end = () => {
    if (!isAbove) return;
    isAbove = false;
    isTaken = false;
    count(-1);
  };
  // Until it has come up, the app can still be touched.
  setTimeout(() => (endSheet = end), slideTime);
  try {
    return await open();
  } finally {
    if (isAbove) await pause(slideTime);
    end();
  }
}
