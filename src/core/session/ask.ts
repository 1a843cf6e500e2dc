import { asFailure, failureText } from '@/net/failure';
import { language } from '../language';
import { hide, modals, show } from '../modal';
import { allDialogsLeft, isDialogOpen } from '../navigation/arrivals';
import { store } from '../store';
import { sessionOwner } from '../store/owner';

export interface Options {
  /** Nobody waits at the screen: no loading dialog takes the place of another. */
  isQuiet?: boolean;
  /** Tells the user that the target isn't there for them. */
  onMissing?: () => void;
  /** Whoever does something else by now gets neither an answer nor a word on its failure. */
  isWanted?: () => boolean;
}

interface Manner extends Pick<Options, 'isQuiet'> {
  /** Nobody has tapped for it: what a dialog says is read first, then what has gone wrong. */
  beginsByItself?: boolean;
}

const tell = (text: string) => store.dispatch(show(modals.error, { text }));

type Outcome<T> = { answer: T } | { reason: unknown } | 'userHasLeft';

/** Waits for the server behind the loading dialog, which goes unless another has taken its place. */
async function behindLoading<T>(question: () => Promise<T>, isQuiet = false): Promise<Outcome<T>> {
  const owner = sessionOwner();
  if (!isQuiet) store.dispatch(show(modals.loading));
  const { request } = store.getState().modal;
  const outcome = await question().then(
    (answer) => ({ answer }),
    (reason: unknown) => ({ reason }),
  );
  if (!isQuiet) store.dispatch(hide(request));
  return owner === sessionOwner() ? outcome : 'userHasLeft';
}

/** Asks the server for what the user wants to see. Without an answer the user learns why. */
export async function ask<T>(
  question: () => Promise<T | null | undefined>,
  { isQuiet = false, onMissing, isWanted = () => true }: Options = {},
): Promise<T | undefined> {
  const outcome = await behindLoading(question, isQuiet);
  if (outcome === 'userHasLeft' || !isWanted()) return undefined;
  if ('answer' in outcome && outcome.answer) return outcome.answer;

  const reason = 'reason' in outcome ? outcome.reason : undefined;
  const { noInternet, sslPinError, response } = asFailure(reason);
  const isMissing = reason === undefined || response?.status === 404;
  if (noInternet || sslPinError) tell(failureText(reason));
  else if (onMissing) onMissing();
  else tell(isMissing ? language.couldntFindWhatYouSearched : failureText(reason));
  return undefined;
}

/**
 * Does what the user has asked for, and answers whether it is done. A failure is told, by `explain`
 * where the usual text won't do; the caller keeps what the user typed.
 */
export async function perform(
  action: () => Promise<unknown>,
  explain = (reason: unknown): void => void tell(failureText(reason)),
  { isQuiet, beginsByItself = false }: Manner = {},
): Promise<boolean> {
  const outcome = await behindLoading(action, isQuiet || (beginsByItself && isDialogOpen()));
  if (outcome === 'userHasLeft') return false;
  if ('reason' in outcome) {
    if (beginsByItself) await allDialogsLeft();
    explain(outcome.reason);
  }
  return 'answer' in outcome;
}
