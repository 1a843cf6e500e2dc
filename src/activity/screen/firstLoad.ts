import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { asFailure, failureText } from '@/net/failure';

/** The server was not reached: asking otherwise wouldn't help. */
function isUnreached(reason: unknown): boolean {
  const { sslPinError, noInternet } = asFailure(reason);
  return Boolean(sslPinError || noInternet);
}

interface Options {
  /** Loads as registerable or not; null means as the screen was opened. */
  load: (registerable: boolean | null) => Promise<unknown>;
  fromSuggested: boolean;
  /** The user has not left the screen meanwhile. */
  isHere: () => boolean;
  leave: () => void;
}

/** Loads the activity behind the loading dialog; answers whether it has come. */
export const firstLoad = ({ load, fromSuggested, isHere, leave }: Options): Promise<boolean> =>
  perform(
    () =>
      load(null).catch((reason: unknown) => {
        if (isUnreached(reason)) throw reason;
        // Links and cards can be wrong about whether the user is registered.
        return load(!fromSuggested);
      }),
    (reason) => {
      if (!isHere()) return;
      const canWait = isUnreached(reason);
      store.dispatch(
        show(modals.error, { text: failureText(reason), func: canWait ? leave : undefined }),
      );
      if (!canWait) leave();
    },
    { beginsByItself: true },
  );
