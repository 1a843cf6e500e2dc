import type { ServerLanguage } from '@/net/records';
import { fetchCatalog, hasCatalog } from '@/l10n';
import { hasSpareNetwork } from '@/platform/network';
import { store } from '../store';
import { delayedPromise } from '../text/waiting';
import { languageTypes, languagteLocalFromType, wordOfLanguage } from './languages';

/** The ids of the languages that both the app and the server speak; all, when it names none. */
export function offeredLanguages(cultures: readonly ServerLanguage[]): number[] {
  const codes = cultures.map(({ languageType }) => languageType);
  return Object.values(languageTypes).filter(
    (id) => codes.length === 0 || codes.includes(languagteLocalFromType[id] ?? ''),
  );
}

/** The home loads its sections and their pictures first. */
const headStart = 4000;
const pause = 500;

/**
 * Fetches, one after another, what the user may choose, so that the choice needs no network. Where
 * that could cost or fails it stays undone until the next session: a choice fetches for itself.
 */
export async function fetchOfferedTexts(): Promise<void> {
  await delayedPromise(headStart);
  for (const id of offeredLanguages(store.getState().settings.backendSupportedLanguages)) {
    const word = wordOfLanguage(id);
    if (!word || hasCatalog(word)) continue;
    if (!(await hasSpareNetwork())) return;
    try {
      await fetchCatalog(word);
    } catch {
      return;
    }
    await delayedPromise(pause);
  }
}
