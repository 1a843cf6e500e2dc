import type { ModalKind } from './kinds';

/**
 * Where the overlay puts a dialog: in the middle with margins, in the middle with margins only at
 * the sides, over the whole screen, or at the bottom edge, from which it then slides up.
 */
export type Frame = 'standard' | 'sides' | 'full' | 'sheet';

export interface Appearance {
  backdropOpacity: number;
  frame: Frame;
  /** Neither the back key nor a tap beside the dialog closes it. */
  locked: boolean;
  avoidsKeyboard: boolean;
}

const usual: Appearance = {
  backdropOpacity: 0.5,
  frame: 'standard',
  locked: false,
  avoidsKeyboard: false,
};
const locked = { locked: true };

/** The kinds that differ from the usual. */
const special: Partial<Record<ModalKind, Partial<Appearance>>> = {
  1: locked,
  4: locked,
  8: locked,
  11: locked,
  13: locked,
  20: { avoidsKeyboard: true },
  22: { avoidsKeyboard: true },
  28: locked,
  35: { avoidsKeyboard: true },
  36: locked,
  40: { avoidsKeyboard: true },
  43: locked,
  46: locked,
  48: { frame: 'sides' },
  53: { frame: 'full', backdropOpacity: 1 },
  54: { avoidsKeyboard: true },
  59: locked,
  64: locked,
  67: { frame: 'sheet', backdropOpacity: 0, avoidsKeyboard: true },
  70: locked,
};

export function appearanceOf(
  kind: ModalKind | null | undefined,
  data?: { backDropOpacity?: number } | null,
): Appearance {
  const appearance = { ...usual, ...(kind && special[kind]) };
  if (data?.backDropOpacity) appearance.backdropOpacity = data.backDropOpacity;
  return appearance;
}
