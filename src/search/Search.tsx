/*
 * Lays out the search screen: the field on top and below it suggestions, results or the home view,
 * as the view value of useCatalogueSearch decides. That hook owns the state, and this component
 * passes its values down and its callbacks back up. A faint veil covers the content during a
 * refresh, except a quiet one or one of a result list that has no items yet.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { Loading } from '@/core/ui/Loading';
import { SearchField } from '@/core/ui/SearchField';
import { Veil } from '@/core/ui/Veil';
import { gaSendView } from '@/net/usageLogs';
import { SearchHome } from './home/SearchHome';
import { Results } from './Results';
import { Suggestions } from './Suggestions';
import { useCatalogueSearch } from './useCatalogueSearch';

/** Finds something to learn in all that the company offers. */
export default function Search() {
  const { searchPlaceHolder, showAllSearchResults } = useLanguage();
  const { backgroundColor } = useThemeColors();
  // Its submit is used in two ways: the field calls it without an argument, while a suggestion
  // hands over its title as the text to look for.
  const search = useCatalogueSearch();
  const { state, view, text, pages, tell } = search;
  useEffect(() => gaSendView('Search'), []);
  // Has to stay below the hooks above, since React needs the same hooks in the same order on every
  // render.
  if (view === 'wait') return <Loading />;

  // A list without results has an indicator of its own.
  const isVeiled =
    pages.busy === 'refresh' && !state.isQuiet && (view !== 'results' || pages.items.length > 0);
  // The veil comes last inside the lower part, so it is drawn over the current view while the
  // field above stays uncovered.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <SearchField
        search={{
          text: state.searchKeywordAll ? showAllSearchResults : text,
          type: search.type,
          clear: search.clearField,
        }}
        placeholder={searchPlaceHolder}
        isFound={state.searchTextSubmited}
        canClear={text !== '' || state.showFullResult}
        keepsFocus
        onFocus={() => tell('fieldFocused')}
        onSubmit={() => search.submit()}
        style={styles.field}
      />
      <View style={styles.screen}>
        {view === 'suggestions' && (
          <Suggestions suggestions={search.suggestions} onChoose={search.submit} />
        )}
        {view === 'results' && <Results search={search} />}
        {view === 'home' && <SearchHome search={search} />}
        {isVeiled && <Veil look="faint" />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { marginHorizontal: '5%', marginVertical: actuatedNormalize(10) },
});
