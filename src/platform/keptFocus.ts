/** Phones bring a reader back to where it was by themselves. */
export const takeFocused = (): (() => void) | undefined => undefined;
export const focusInside = (_view: unknown): void => undefined;
