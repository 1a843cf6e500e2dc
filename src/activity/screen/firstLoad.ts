import { hide, show } from '@/core/modal';
import { store } from '@/core/store';
import { asFailure, failureText } from '@/net/failure';

interface Options {
  /** Loads as registerable or not; null means as the screen was opened. */
  load: (registerable: boolean | null) => Promise<unknown>;
  fromSuggested: boolean;
  /** The user has not left the screen meanwhile. */
  isHere: () => boolean;
  leave: () => void;
}

function hideLoading(): void {
  if (store.getState().modal.modalType === 1) store.dispatch(hide());
}

/** Loads the activity behind the loading dialog; answers whether it has come. */
export async function firstLoad({ load, fromSuggested, isHere, leave }: Options): Promise<boolean> {
  store.dispatch(show(1));
  try {
    await load(null).catch((reason: unknown) => {
      const { sslPinError, noInternet } = asFailure(reason);
      if (sslPinError || noInternet) throw reason;
      // Links and cards can be wrong about whether the user is registered.
      return load(!fromSuggested);
    });
    hideLoading();
    return true;
  } catch (reason) {
    hideLoading();
    if (!isHere()) return false;
    const { sslPinError, noInternet } = asFailure(reason);
    const canWait = sslPinError || noInternet;
    store.dispatch(show(2, { text: failureText(reason), func: canWait ? leave : undefined }));
    if (!canWait) leave();
    return false;
  }
}
