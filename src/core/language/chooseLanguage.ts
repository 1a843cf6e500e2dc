import { fetchCatalog, hasCatalog } from '@/l10n';
import { store } from '../store';
import { modals, show } from '../store/modal';
import { changeLanguage } from '../store/settings';
import { atMost } from '../text/waiting';
import { language, languageChanges, setLanguage, wordOfLanguage } from '.';

const longestWait = 30_000;
let choices = 0;

/**
 * The user's choice of a language: it takes effect, and is stored, once its texts are there.
 * Answers whether it did; a later choice or a change of user comes first, and a failure is shown.
 */
export async function chooseLanguage(id: number): Promise<boolean> {
  const word = wordOfLanguage(id) ?? 'turkish';
  const choice = ++choices;
  const changes = languageChanges;
  if (!hasCatalog(word)) await atMost(longestWait, fetchCatalog(word)).catch(() => undefined);
  if (choice !== choices || changes !== languageChanges) return false;
  if (!hasCatalog(word)) {
    store.dispatch(show(modals.error, { text: language.internetError }));
    return false;
  }
  store.dispatch(changeLanguage(id));
  setLanguage(id);
  return true;
}
