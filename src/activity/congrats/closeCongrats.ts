import { hide, hideCongrats } from '@/core/modal';
import { store } from '@/core/store';

/** The card stands in the overlay or in a dialog. */
export function closeCongrats(): void {
  store.dispatch(hide());
  store.dispatch(hideCongrats());
}
