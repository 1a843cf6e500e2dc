import { modals, type ModalKind } from './kinds';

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

const usual: Appearance = {
  backdropOpacity: 0.5,
  frame: 'standard',
  locked: false,
};
const locked = { locked: true };

/** The kinds that differ from the usual. */
const special: Partial<Record<ModalKind, Partial<Appearance>>> = {
  [modals.loading]: locked,
  [modals.verificationCodeLimit]: locked,
  [modals.oneTimePasswordLimit]: locked,
  [modals.companyCodeLimit]: locked,
  [modals.newPasswordBlocked]: locked,
  [modals.loginLimit]: locked,
  [modals.examFinish]: locked,
  [modals.lockedInfo]: locked,
  [modals.forcedUpdate]: locked,
  [modals.description]: { frame: 'sides' },
  [modals.imageGallery]: { frame: 'full', backdropOpacity: 1 },
  [modals.retryError]: locked,
  [modals.contactUsForm]: locked,
  [modals.pdfNavigationBottomSheet]: { frame: 'sheet', backdropOpacity: 0 },
  [modals.noteDelete]: locked,
};

export function appearanceOf(
  kind: ModalKind | null | undefined,
  data?: { backDropOpacity?: number } | null,
): Appearance {
  const appearance = { ...usual, ...(kind && special[kind]) };
  if (data?.backDropOpacity) appearance.backdropOpacity = data.backDropOpacity;
  return appearance;
}
