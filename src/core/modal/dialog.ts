import type { FunctionComponent } from 'react';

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
}

export type Dismissal = 'backKey' | 'backdrop';

interface Options<Data> extends Partial<Appearance> {
  /** Follows the back key or a tap beside the dialog, which has closed unless it is locked. */
  onDismiss?: (data: Data, by: Dismissal) => void;
}

export type Dialog<Data> = FunctionComponent<{ data: Data }> & Options<Data>;

/** Declares a dialog that differs from the usual; any other is just its component. */
export const dialog = <Data>(
  component: FunctionComponent<{ data: Data }>,
  options: Options<Data>,
): Dialog<Data> => Object.assign(component, options);
