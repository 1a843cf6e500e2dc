// A browser window turns with its device; nothing can hold it.
export async function lockPortrait(): Promise<void> {}
export async function unlockOrientation(): Promise<void> {}

export const isLandscape = async (): Promise<boolean> => innerWidth > innerHeight;
