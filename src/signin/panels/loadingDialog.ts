import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';

/*
 * A sign-in changes whose session it is, and leads from the loading dialog to others of its own:
 * `ask` and `perform` are for whoever is signed in already.
 */

export const showLoading = () => store.dispatch(show(modals.loading));

/** Leaves any dialog that has meanwhile taken the loading dialog's place. */
export function hideLoading(): void {
  if (store.getState().modal.modalType === modals.loading) store.dispatch(hide());
}
