import { asFailure, failureText } from '@/net/failure';
import { language } from '../language';
import { hide, show } from '../modal';
import { sessionOwner } from '../session/owner';
import { store } from '../store';

interface Manners {
  /** Nobody waits at the screen: no loading dialog takes the place of another. */
  isQuiet?: boolean;
  /** Tells the user that the target isn't there for them. */
  onMissing?: () => void;
}

const tell = (text: string) => store.dispatch(show(2, { text }));

function hideLoading(): void {
  if (store.getState().modal.modalType === 1) store.dispatch(hide());
}

/** Asks the server for what a target leads to. Without an answer the user learns why. */
export async function ask<T>(
  question: () => Promise<T | null | undefined>,
  { isQuiet = false, onMissing }: Manners = {},
): Promise<T | undefined> {
  const owner = sessionOwner();
  if (!isQuiet) store.dispatch(show(1));
  const { found, reason } = await question().then(
    (answer) => ({ found: answer, reason: undefined }),
    (failure: unknown) => ({ found: undefined, reason: failure }),
  );
  if (!isQuiet) hideLoading();
  // The target was the last user's.
  if (owner !== sessionOwner()) return undefined;
  if (found) return found;

  const { noInternet, sslPinError, response } = asFailure(reason);
  const isMissing = reason === undefined || response?.status === 404;
  if (noInternet || sslPinError) tell(failureText(reason));
  else if (onMissing) onMissing();
  else tell(isMissing ? language.couldntFindWhatYouSearched : failureText(reason));
  return undefined;
}
