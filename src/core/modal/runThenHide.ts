import { store } from '../store';
import { hide } from '../store/modal';

/** For a dialog's button: closes the dialog, whatever it holds, unless `func` has replaced it. */
export function runThenHide(func?: () => void): void {
  const pressed = store.getState().modal.request;
  func?.();
  if (pressed) store.dispatch(hide(pressed));
}

/** The user is done with the dialog that shows. */
export const closeDialog = (): void => runThenHide();
