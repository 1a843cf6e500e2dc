/** A browser has no launch picture. */
export const keepLaunchScreen = (): void => undefined;

export const hideLaunchScreen = (): void => undefined;
