import { wordOfLanguage } from '@/core/language';
import { store } from '@/core/store';
import { namesOf } from '@/l10n';
import type { SubtitleTrack } from '@/net/hostedVideo';

/** A language that the app has no name for goes by its code. */
export function getTranslatedLanguage(code: string): string {
  const word = wordOfLanguage(store.getState().settings.language);
  const names: Partial<Record<string, string>> | undefined = word && namesOf(word);
  return names?.[code] ?? code.toUpperCase();
}

/** What is said at a position, in seconds. */
export function subtitleAt(track: SubtitleTrack | undefined, position: number): string | undefined {
  const now = position * 1000;
  return track?.cues.find(({ start, end }) => start <= now && now < end)?.part;
}
