import { deviceLanguageCode } from './locale';
import { pageStorage } from './pageStorage';

const key = 'layoutDirection';

/** The layout's direction as it was when the app was loaded. */
export const isRTL =
  (pageStorage.get(key) ?? (/^(ar|fa)$/.test(deviceLanguageCode() ?? '') && 'rtl')) === 'rtl';

if (typeof document !== 'undefined') document.documentElement.dir = isRTL ? 'rtl' : 'ltr';

/** Turns the layout at the next start of the app. */
export function setLayoutDirection(rightToLeft: boolean): void {
  pageStorage.set(key, rightToLeft ? 'rtl' : 'ltr');
}

// A browser in Arabic begins from right to left, as a phone does; from then on the app's language counts.
setLayoutDirection(isRTL);
