import { I18nManager } from 'react-native';

/** The layout's direction as it was when the app was loaded. */
export const isRTL = I18nManager.isRTL;

/** Turns the layout at the next start of the app. */
export function setLayoutDirection(rightToLeft: boolean): void {
  I18nManager.allowRTL(rightToLeft);
  I18nManager.forceRTL(rightToLeft);
}
