import { createContext, useContext, useEffect } from 'react';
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
  return () => void store.dispatch(hide(request));
}
