import { NavigationService } from '../navigation';
import { store } from '../store';
import { setSearchFilters } from '../store/searchInfo';

/** Whoever chooses a filter in the app keeps its name and count too; a link has only ids. */
const entryOf = (id: number) => ({ Id: id, id, title: '', Title: '', count: 1, Count: 1 });

/**
 * The groups by their keys in a link. A key that ends another comes after it: "l=[" also stands in
 * "cl=[".
 */
const groups = [
  ['lv', 'Level'],
  ['tm', 'Time'],
  ['dj', 'DevelopmentJourney'],
  ['uc', 'Categories'],
  ['cl', 'Collections'],
  ['cp', 'Competencies'],
  ['cm', 'Companies'],
  ['l', 'Locales'],
  ['k', 'Kinds'],
  ['t', 'Types'],
  ['m', 'Mobile'],
  ['r', 'Registers'],
] as const;

/** Cuts the group that the marker begins out of a filter query. */
function getFilter(marker: string, text: string) {
  const [before = '', group = ''] = text.split(marker);
  const [ids = '', ...after] = group.split(']');
  const filter = ids
    .split(',')
    .map((id) => Number.parseInt(id, 10))
    .filter((id) => !Number.isNaN(id))
    .map(entryOf);
  return { filter, resString: before + after.join(']') };
}

function decoded(query: string): string {
  try {
    return decodeURIComponent(query);
  } catch {
    // A "%" that means itself.
    return query;
  }
}

/** Opens the search with what the query of a catalogue link chooses. */
export function handleSearchNavigationWithFilterQueryString(query?: string | null): void {
  if (!query) return void NavigationService.navigate('Home', { screen: 'Search' });
  let rest = decoded(query);
  const chosen: Record<string, ReturnType<typeof entryOf>[] | null> = {};
  for (const [key, group] of groups) {
    chosen[group] = null;
    const alone = `${key}=[`;
    if (!rest.includes(alone)) continue;
    const joined = `&${alone}`;
    const { filter, resString } = getFilter(rest.includes(joined) ? joined : alone, rest);
    chosen[group] = filter;
    rest = resString;
  }
  store.dispatch(setSearchFilters(chosen));
  void NavigationService.navigate('Home', { screen: 'Search', params: { isCameWithFilter: true } });
}
