interface Situation {
  /** The user takes part in an activity with this content, */
  isRegistered: boolean;
  /** and has just got into it here. */
  hasJustRegistered: boolean;
  canRegister: boolean;
  /** How many activities with it they may get into. */
  offers: number;
  /** The first of these activities has any of its flags set. */
  found: boolean;
  isCatalogue: boolean;
}

interface AboutButton {
  does: 'register' | 'open';
  /** The word on it: in a catalogue, registering is mostly no more than going there. */
  label: 'register' | 'goToActivity';
}

/** The button below what a unit is about; none when there is nowhere to go. */
export function aboutButton(situation: Situation): AboutButton | undefined {
  const { isRegistered, hasJustRegistered, canRegister, offers, found, isCatalogue } = situation;
  const open = { does: 'open', label: 'goToActivity' } as const;
  if (isRegistered && (offers === 0 || (hasJustRegistered && canRegister))) return open;
  if (!canRegister || offers === 0) return undefined;
  const isNamedSo = !isCatalogue || (found && (isRegistered || offers === 1));
  return { does: 'register', label: isNamedSo ? 'register' : 'goToActivity' };
}
