import { I18nManager } from 'react-native';

/** The layout's direction as it was when the app was loaded. */
export const isRTL = I18nManager.isRTL;

// An iPhone in Arabic begins from right to left. From then on only the app's language counts,
// whatever the phone speaks.
I18nManager.allowRTL(false);
I18nManager.forceRTL(isRTL);

/** Turns the layout at the next start of the app. */
export const setLayoutDirection = (rightToLeft: boolean): void => I18nManager.forceRTL(rightToLeft);
