/*
 * Ties together the state of the search tab, the text in its field, the suggestions and the loaded
 * results. Each action first tells the state what happened and puts the filters in the store in
 * order, and then calls refresh to load. Coming to the front loads again too, and a link that
 * brings filters keeps the tab waiting until its results are there. The view is derived from state
 * and text on each render, not stored.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store } from '@/core/store';
import { isWillRefreshed } from '@/core/store/activity';
import {
  cleanSearchFilters,
  cleanUserSearch,
  saveSearchOrder,
  setSearchFilters,
  setSearchResult,
} from '@/core/store/searchInfo';
import { useSearch } from '@/core/ui/useSearch';
import type { FilterEntry } from '@/net/records';
import { useResults } from './useResults';
import { useSearchSuggestions } from './useSearchSuggestions';
import { after, atFirst, staysAfterBack, viewOf, type SearchEvent } from './searchState';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** Filters have been stored for it to show. */
    Search: { isCameWithFilter?: boolean };
  }
}

/**
 * The same number as the usual order in searchState, so a category search starts with an order
 * that counts as nobody's choice.
 */
const matches = 4;

/** Nothing of an earlier search counts any more. */
function forgetSearch(): void {
  store.dispatch(setSearchResult({ result: [], recommendedObjects: [], total: 0 }));
  store.dispatch(cleanSearchFilters());
}

/** Whatever can happen in the search tab, and what it shows then. */
export function useCatalogueSearch() {
  const { isCameWithFilter = false } = useParams('Search');
  const navigation = useNavigation();
  // Read once, when the tab is first mounted; a tab opened by a link thus starts out waiting
  // instead of flashing the start page.
  const [state, setState] = useState(() =>
    atFirst(store.getState().searchInfo.order, isCameWithFilter),
  );
  // Works on the latest state, so several events told in one go build on each other. It also keeps
  // its identity, which the focus effect below relies on.
  const tell = useCallback((event: SearchEvent) => setState((now) => after(now, event)), []);

  const { suggestions, forget, ask } = useSearchSuggestions();
  const { text, keyword, type: typeInField, fill } = useSearch({ search: ask });
  const pages = useResults(keyword);
  const { refresh } = pages;

  const startOver = useCallback(() => {
    fill('');
    tell('left');
    store.dispatch(cleanSearchFilters());
  }, [fill, tell]);
  const goHome = useCallback(() => {
    startOver();
    Keyboard.dismiss();
  }, [startOver]);

  // The parameter is set back to false so that the next link changes it again and is noticed.
  const loadFiltered = useCallback(async () => {
    tell('cameWithFilter');
    await refresh();
    navigation.setParams({ isCameWithFilter: false } as never);
    tell('filterLoaded');
  }, [navigation, refresh, tell]);

  // Refs let the focus effect read the current values without depending on them. Otherwise setting
  // the parameter back would run that effect again and load a second time.
  const filterWaits = useRef(isCameWithFilter);
  const isInFront = useRef(false);
  // On mounting this runs before the focus effect, while isInFront is still false, so the first
  // load is left to that effect and doesn't happen twice.
  useEffect(() => {
    filterWaits.current = isCameWithFilter;
    // Somebody who follows a link from outside may have left the app in this tab.
    if (isCameWithFilter && isInFront.current) void loadFiltered();
  }, [isCameWithFilter, loadFiltered]);

  // Filters, orders and registrations may have changed on other screens.
  useFocusEffect(
    useCallback(() => {
      isInFront.current = true;
      const isFiltered = filterWaits.current;
      // Going home cleans the stored filters, so it is skipped when a link has just stored some to
      // be shown.
      if (store.getState().activity.isWillRefreshed && !isFiltered) goHome();
      store.dispatch(isWillRefreshed(false));
      tell('reloaded');
      void (isFiltered ? loadFiltered() : refresh());
      // A failure of this check is swallowed, so it doesn't disturb the search.
      void controlOfSurveyAndNavigate().catch(() => undefined);
      return () => {
        isInFront.current = false;
      };
    }, [goHome, loadFiltered, refresh, tell]),
  );

  // The tab is reset in either case; the returned value only tells whether the back key has been
  // dealt with here.
  useScreenBackKey(() => {
    const stays = staysAfterBack(state);
    goHome();
    return stays;
  });

  return {
    state,
    tell,
    view: viewOf(state, text),
    text,
    suggestions,
    pages,
    // Emptying the field over results ends here without a typed event, which would leave
    // showFullResult set.
    type(next: string) {
      // Results of a text that has gone would stand under an empty field.
      if (next === '' && state.showFullResult) return startOver();
      tell('typed');
      forget();
      typeInField(next);
    },
    /** An empty field stands for the latest search. */
    submit(wanted = text) {
      Keyboard.dismiss();
      // Without text and without recent searches this searches for an empty text.
      fill(wanted || (store.getState().searchInfo.recentSearches[0] ?? ''));
      tell('submitted');
      // The old filters have to go before refresh, or the new request would still carry them.
      forgetSearch();
      void refresh();
    },
    showAll() {
      fill('');
      tell('allCoursesChosen');
      forgetSearch();
      void refresh();
    },
    // Unlike submit and showAll, this keeps the stored results until new ones arrive, in line with
    // the quiet loading that categoryChosen asks for.
    chooseCategory(category: FilterEntry) {
      store.dispatch(setSearchFilters({ Categories: [category] }));
      store.dispatch(saveSearchOrder(matches));
      tell('categoryChosen');
      void refresh();
    },
    reload() {
      tell('reloaded');
      void refresh();
    },
    // Over results this leaves them and dismisses the keyboard; elsewhere it only empties the
    // text.
    clearField: () => (state.showFullResult ? goHome() : fill('')),
    clearRecent() {
      tell('recentCleared');
      store.dispatch(cleanUserSearch());
    },
  };
}

export type CatalogueSearch = ReturnType<typeof useCatalogueSearch>;
