/** What the search tab shows, besides the text in its field. */
interface SearchState {
  /** Everything is listed, and the field says so in place of a text. */
  searchKeywordAll: boolean;
  /** Somebody types: what they may mean is offered. */
  textInputFocused: boolean;
  searchTextSubmited: boolean;
  showFullResult: boolean;
  /** The order that counts as nobody's choice. */
  order: number;
  /** The tab was opened to show what a link chose, which isn't there yet. */
  cameWithFilterLoading: boolean;
  /** What is loaded takes the place of what is shown without a veil over it. */
  isQuiet: boolean;
}

const usualOrder = 4;

export const atFirst = (order: number, cameWithFilterLoading: boolean): SearchState => ({
  searchKeywordAll: false,
  textInputFocused: false,
  searchTextSubmited: false,
  showFullResult: false,
  order,
  cameWithFilterLoading,
  isQuiet: false,
});

const results = { textInputFocused: false, searchTextSubmited: true, showFullResult: true };

const changes = {
  fieldFocused: { textInputFocused: false, searchKeywordAll: false },
  typed: { textInputFocused: true, searchKeywordAll: false, searchTextSubmited: false },
  submitted: { ...results, searchKeywordAll: false, order: usualOrder, isQuiet: false },
  allCoursesChosen: { ...results, searchKeywordAll: true, order: usualOrder, isQuiet: false },
  categoryChosen: { ...results, order: usualOrder, isQuiet: true },
  reloaded: { searchTextSubmited: true, isQuiet: false },
  cameWithFilter: { textInputFocused: false, cameWithFilterLoading: true },
  filterLoaded: { showFullResult: true, cameWithFilterLoading: false },
  recentCleared: { order: usualOrder },
  left: {
    searchKeywordAll: false,
    textInputFocused: false,
    searchTextSubmited: false,
    showFullResult: false,
    order: usualOrder,
  },
} satisfies Record<string, Partial<SearchState>>;

export type SearchEvent = keyof typeof changes;

export const after = (state: SearchState, event: SearchEvent): SearchState => ({
  ...state,
  ...changes[event],
});

type SearchView = 'wait' | 'suggestions' | 'results' | 'home';

export function viewOf(state: SearchState, text: string): SearchView {
  if (state.cameWithFilterLoading) return 'wait';
  if (state.textInputFocused && text) return 'suggestions';
  return state.showFullResult ? 'results' : 'home';
}

/** Going back stays in the tab when it leaves the results of a search that nobody has changed. */
export const staysAfterBack = ({ showFullResult, searchTextSubmited }: SearchState): boolean =>
  showFullResult && searchTextSubmited;
