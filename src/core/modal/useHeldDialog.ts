import { createContext, useContext, useEffect, useState } from 'react';
import { askBeforePageCloses } from '@/platform/pageClosing';
import { store } from '../store';
import { hide, holdDialog } from '../store/modal';

/** The request that a dialog answers. */
export const DialogRequest = createContext<object | null>(null);

/**
 * Says whether the dialog holds something: what the user has entered, or what they have to do.
 * While it does, other dialogs open above it, and what a link or a push opens waits. Gives back what
 * closes the dialog, also when another lies over it.
 */
export function useHeldDialog(isHeld: boolean): () => void {
  const request = useContext(DialogRequest);
  useEffect(() => {
    if (request) store.dispatch(holdDialog(request, isHeld));
  }, [request, isHeld]);
  // What it holds from the start is a word to be read, not one that was entered.
  const [isNote] = useState(isHeld);
  const isEntered = isHeld && !isNote;
  useEffect(() => (isEntered ? askBeforePageCloses() : undefined), [isEntered]);
  return () => void store.dispatch(hide(request));
}
