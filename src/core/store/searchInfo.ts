import { sliceReducer } from './slice';

export interface SearchParams {
  skip: number;
  take: number;
}
export type SearchFilters = Record<string, unknown>;

export interface SearchInfoState {
  /** Most recent first. */
  recentSearches: string[];
  searchResult: unknown[];
  searchResultSize: number;
  recommendedObjects: unknown[];
  searchParams: SearchParams;
  searchFilters: SearchFilters;
  /** Always empty: filters are kept as records. */
  searchFiltersStr: string;
  /** An id of `sortTypes`. */
  order: number;
}

const noSearch = {
  searchResult: [],
  searchResultSize: 0,
  searchParams: { skip: 0, take: 10 },
  searchFilters: {},
  searchFiltersStr: '',
  order: 4,
};
const initial: SearchInfoState = { recentSearches: [], recommendedObjects: [], ...noSearch };

export const saveUserSearch = (data: string) => ({ type: 'SAVESEARCH', data }) as const;
export const cleanUserSearch = () => ({ type: 'CLEANSEARCH' }) as const;
export const setSearchResult = (data: {
  result: unknown[];
  total: number;
  recommendedObjects: unknown[];
}) => ({ type: 'SET_SEARCH_RESULT', data }) as const;
export const setSearchParams = (data: SearchParams) =>
  ({ type: 'SET_SEARCH_PARAMS', data }) as const;
export const setSearchFiltersStr = (data: string) =>
  ({ type: 'SET_SEARCH_FILTER_STR', data }) as const;
export const setSearchFilters = (data: SearchFilters) =>
  ({ type: 'SET_SEARCH_FILTER', data }) as const;
export const cleanSearchFilters = () => ({ type: 'CLEAN_SEARCH_FILTER' }) as const;
export const saveSearchOrder = (data: number) => ({ type: 'SET_SEARCH_ORDER', data }) as const;

type Actions = ReturnType<
  | typeof saveUserSearch
  | typeof cleanUserSearch
  | typeof setSearchResult
  | typeof setSearchParams
  | typeof setSearchFiltersStr
  | typeof setSearchFilters
  | typeof cleanSearchFilters
  | typeof saveSearchOrder
>;

export const searchInfo = sliceReducer<SearchInfoState, Actions>(initial, {
  SAVESEARCH: (state, { data: text }) => ({
    ...state,
    recentSearches: [text, ...state.recentSearches.filter((earlier) => earlier !== text)],
  }),
  CLEANSEARCH: (state) => ({ ...state, recentSearches: [] }),
  SET_SEARCH_RESULT: (state, { data }) => ({
    ...state,
    searchResult: data.result,
    searchResultSize: data.total,
    recommendedObjects: data.recommendedObjects,
  }),
  SET_SEARCH_PARAMS: (state, { data }) => ({ ...state, searchParams: data }),
  SET_SEARCH_FILTER_STR: (state) => ({ ...state, searchFiltersStr: '' }),
  SET_SEARCH_FILTER: (state, { data }) => ({ ...state, searchFilters: data }),
  CLEAN_SEARCH_FILTER: (state) => ({ ...state, ...noSearch }),
  SET_SEARCH_ORDER: (state, { data }) => ({ ...state, order: data }),
});
