import { deviceLanguageCode } from '@/platform/locale';
import { editionConfig } from '../edition';
import { store } from '../store';
import { isRTL } from '@/platform/direction';
import { changeDirection, changeLanguage } from '../store/settings';
import { languageTypeFromLocal, languageTypes, languageTypesFromUserCode, setLanguage } from '.';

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

/** The stored choice can't be read: the user's own language is the best guess. */
export function guessUsersLanguage(userCode: number): void {
  const id = languageTypesFromUserCode[userCode] ?? deviceLanguage() ?? languageTypes.english;
  store.dispatch(changeLanguage(id));
  store.dispatch(changeDirection(isRTL));
  setLanguage(id);
}
