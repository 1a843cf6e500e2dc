import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { keepPage, loadPage } from '../useResults';

interface Question {
  keyword: string;
  filters: string;
  order: number;
}

let latest = 0;
const stored = () => store.getState().searchInfo.searchResult;

/** Loads what a choice leaves, and so how much that is; the newest choice counts. */
export async function loadFirstPage(question: Question): Promise<void> {
  const mine = ++latest;
  const before = stored();
  const page = await loadPage({ ...question, skip: 0 });
  // Back in front, the search tab loads by itself and may have gone on to later pages.
  const isOvertaken = NavigationService.getActiveScreen() === 'Search' && stored() !== before;
  if (mine === latest && !isOvertaken) keepPage(page, true);
}
