import { store } from '../store';
import { hide } from '../store/modal';

/** For a dialog's button: closes the dialog, unless `func` has put another one in its place. */
export function runThenHide(func?: () => void): void {
  const pressed = store.getState().modal.request;
  func?.();
  if (store.getState().modal.request === pressed) store.dispatch(hide());
}
