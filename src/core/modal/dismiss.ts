import { store } from '../store';
import { hide } from '../store/modal';
import { appearanceOf, dialogOf } from './appearance';
import type { Dismissal } from './dialog';

/** The back key or a tap beside the dialog. Answers whether a dialog was there to take it. */
export function dismiss(by: Dismissal): boolean {
  const { show, modalType, data, request } = store.getState().modal;
  if (!show) return false;
  if (!appearanceOf(modalType).locked) store.dispatch(hide(request));
  dialogOf(modalType)?.onDismiss?.(data ?? {}, by);
  return true;
}
