import { language } from '../language';
import { store } from '../store';
import { modals, show } from '../store/modal';

/** A screen with something on it that would be lost with the screen. */
export interface Holder {
  /** Whether there is anything at this moment. */
  holds: () => boolean;
  /** Asks the user in the screen's own way whether it may go. */
  ask?: (leave: () => void) => void;
  /** Runs when the user has agreed to lose it. */
  discard?: () => void;
  /** It can't be given up: whoever wants to get past it does it. */
  isDuty?: boolean;
}

/** By the key of their route. */
const holders = new Map<string, Holder>();

export function holdScreen(key: string, holder: Holder): () => void {
  holders.set(key, holder);
  return () => {
    if (holders.get(key) === holder) holders.delete(key);
  };
}

export const isHeld = (key: string | undefined): boolean =>
  key !== undefined && Boolean(holders.get(key)?.holds());

export const isOwed = (key: string): boolean => isHeld(key) && Boolean(holders.get(key)?.isDuty);

/** What the screen held has been sent, saved or given up; it stays so until the screen has gone. */
export const letGo = (key: string): void => void holders.delete(key);

export const askToLose = (leave: () => void): void =>
  void store.dispatch(
    show(modals.yesCancel, { text: language.TaskSendedAreYouSureModalText, handlePressYes: leave }),
  );

const stay = (): void => undefined;

/**
 * Leaves when the user agrees to lose what these screens hold. Those with a question of their own put
 * it, one by one; a refusal leaves all as it was.
 */
export function leaveHeld(keys: readonly string[], leave: () => void): void {
  const held = keys.filter(isHeld);
  const questions = held.map((key) => {
    const { isDuty, ask = isDuty ? stay : askToLose } = holders.get(key)!;
    return ask;
  });
  const giveUp = () => {
    for (const key of held) {
      const discard = holders.get(key)?.discard;
      letGo(key);
      discard?.();
    }
    leave();
  };
  const askAll = [...new Set(questions)].reduceRight<() => void>(
    (next, ask) => () => ask(next),
    giveUp,
  );
  askAll();
}

/** The open screens that hold something, whichever of them is in front. */
export const heldScreens = (): string[] => [...holders.keys()].filter(isHeld);
