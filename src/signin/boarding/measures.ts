import { actuatedNormalize, designWidth, StyleVariables } from '@/core/ui';

/** The free space at the sides of the screen. */
export const edge = designWidth * 0.06;
export const buttonHeight = StyleVariables.button15;
export const buttonGap = 12;
export const dotsHeight = actuatedNormalize(37);
/** Where the version stands. */
export const versionHeight = 36;
/** The buttons keep a little off the version. */
export const footerBottom = versionHeight + 12;
