import type { ViewToken } from 'react-native';
import type { ObjectListItem } from '@/net/records';
import { recommendationView } from '@/net/suggestions';

/** Tells the server which suggestions have come into view, each once. Other items have no code. */
export function seenReporter() {
  const reported = new Set<string>();
  return ({ viewableItems }: { viewableItems: ViewToken<ObjectListItem>[] }): void => {
    const codes = viewableItems.flatMap(({ item }) => item.recommendationCode ?? []);
    const fresh = [...new Set(codes)].filter((code) => !reported.has(code));
    if (fresh.length === 0) return;
    fresh.forEach((code) => reported.add(code));
    void recommendationView(fresh).catch(() => undefined);
  };
}
