import { dateLocale, useLanguage } from '../../language';
import { fontFamily } from '..';

/** What the pickers of dates and times need to speak the app's language. */
export function usePickerWording() {
  const { ok, cancel } = useLanguage();
  return {
    texts: { ok, cancel },
    font: fontFamily.semiBold,
    locale: dateLocale(),
  };
}
