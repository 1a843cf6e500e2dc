import { deviceLanguageCode } from '@/platform/locale';
import { editionConfig } from '../edition';
import { store } from '../store';
import { changeLanguage } from '../store/settings';
import { languageTypeFromLocal, languageTypes, setLanguage } from '.';

/** The device's language by its id, when the app speaks it. */
export const deviceLanguage = (): number | undefined =>
  languageTypeFromLocal[deviceLanguageCode() ?? ''];

/** While nobody is signed in the app speaks the device's language, or English. */
export function handleDefaultAppLanguageWhenLogout(): void {
  const id = deviceLanguage() ?? languageTypes.english;
  editionConfig.languageChange = false;
  store.dispatch(changeLanguage(id));
  setLanguage(id);
}
