import { loadOnce } from '@/net/loadedOnce';
import { getServerSupportedLanguages } from '@/net/notifications';
import { getSoapBaseUrl } from '@/net/soapClient';
import { editionConfig } from '../edition';
import { store } from '../store';
import { changeLanguage, setBackendSupportedLanguages } from '../store/settings';
import { deviceLanguage } from '../language/deviceLanguage';
import {
  appSupportedLanguagesLocal,
  languageTypesFromUserCode,
  languagteLocalFromType,
  languageTypes,
  setLanguage,
} from '../language';

async function loadLanguages(isWanted: () => boolean): Promise<void> {
  const { data } = await getServerSupportedLanguages();
  const languages = data.flatMap((cultures) =>
    cultures.slice(0, 1).map((own) => ({ ...own, languageType: own.CultureCode.slice(0, 2) })),
  );
  if (isWanted()) store.dispatch(setBackendSupportedLanguages(languages));
}

/** The user's own language, else the device's where the server speaks it, else English. */
function firstLanguage(offered: readonly string[], userCode: number | undefined): number {
  const own = userCode === undefined ? undefined : languageTypesFromUserCode[userCode];
  if (own !== undefined) return own;
  const device = deviceLanguage();
  const isOffered = device !== undefined && offered.includes(languagteLocalFromType[device] ?? '');
  return isOffered ? device : languageTypes.english;
}

/** Learns which languages the server speaks, and settles the language of a first sign-in. */
export async function configureInitialLanguage(): Promise<void> {
  const shown = store.getState().settings.language;
  // Whoever signs in while the server is asked has first steps of their own, with their language.
  const userCode = store.getState().loginInfo.data?.userLanguageCode;
  await loadOnce('languages', loadLanguages, getSoapBaseUrl);
  // What the server said last still holds when it can't be asked.
  const languages = store.getState().settings.backendSupportedLanguages;
  if (!store.getState().loginInfo.isFirstLogin) {
    editionConfig.languageChange = false;
    return;
  }
  const codes = languages.map(({ languageType }) => languageType);
  const chosen = firstLanguage(codes.length > 0 ? codes : appSupportedLanguagesLocal, userCode);
  if (chosen === shown || store.getState().settings.language !== shown) return;
  editionConfig.languageChange = true;
  store.dispatch(changeLanguage(chosen));
  setLanguage(chosen);
}
