import { useSyncExternalStore } from 'react';
import { startLinkParameters } from '@/platform/links';
import { createListeners } from '../listeners';

interface LoginPlace {
  /** Each visit draws a login screen of its own. */
  visit: number;
  isOpen: boolean;
  /** Nothing of the app covers it. */
  isInFront: boolean;
  /** With what it was opened; unknown until the navigator is there, or the page's address tells it. */
  link?: object;
}

/**
 * The login screen is the first thing to be seen: it is drawn before the navigator is there, and
 * outside it, so that it can stay as it is when the navigator comes. Its route only says where it
 * stands.
 */
let place: LoginPlace = { visit: 1, isOpen: true, isInFront: true, link: startLinkParameters() };

const { subscribe, tell } = createListeners();

function change(next: Partial<LoginPlace>): void {
  place = { ...place, ...next };
  tell();
}

export const placeLogin = (isInFront: boolean, link = place.link ?? {}): void =>
  change({ isOpen: true, isInFront, link });

let routes = 0;

/** Answers what closes it, unless the route of a newer root view has taken it over. */
export function holdLogin(): () => void {
  const mine = ++routes;
  return () => {
    if (mine === routes) change({ visit: place.visit + 1, isOpen: false, link: undefined });
  };
}

export const useLoginPlace = (): LoginPlace => useSyncExternalStore(subscribe, () => place);
