/*
 * Shows the result list under a row with two buttons, one leading to the sort screen and one to
 * the filter screen, and hands both the keyword being searched. Rows, paging and reload come from
 * the search object that the parent passes in. The count, the active marks of the buttons and the
 * suggested items come from the searchInfo part of the store, so a choice saved on another screen
 * shows here without a new prop. An empty list gets a message and, where the store holds some,
 * recommended items instead of rows.
 */
import { StyleSheet, View } from 'react-native';
import { OptionButton, SuggestionCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { Colors, fontFamily, sized, GreyText } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { aroundNumber, PartedText } from '@/core/ui/PartedText';
import { isObjEmpty } from '@/net/catalogSearch';
import type { ObjectListItem } from '@/net/records';
import { logResult } from './logTap';
import { SearchResultRow } from './SearchResultRow';
import type { CatalogueSearch } from './useCatalogueSearch';

/** What the search has found, with the ways to put it in order and to narrow it. */
export function Results({ search }: { search: CatalogueSearch }) {
  const { sort, filter } = useLanguage();
  const { pages, text: keyword, state } = search;
  // Marks the sort button as active while the order in the store differs from the one in the
  // search's own state.
  const isSorted = useAppSelector(({ searchInfo }) => searchInfo.order !== state.order);
  const isFiltered = useAppSelector(({ searchInfo }) => !isObjEmpty(searchInfo.searchFilters));
  // An empty list disables a tool button only while that tool is inactive. With a filter that
  // leaves 0 results the filter button still works, so the choice can be widened again.
  const isEmpty = pages.items.length === 0;

  return (
    <>
      <View style={styles.tools}>
        <OptionButton
          text={sort}
          icon={require('@assets/images/sortIcon.png')}
          isActive={isSorted}
          disabled={isEmpty && !isSorted}
          onPress={() => void NavigationService.navigate('SearchSort', { keyword })}
        />
        <OptionButton
          text={filter}
          icon={require('@assets/images/filterIcon.png')}
          isActive={isFiltered}
          disabled={isEmpty && !isFiltered}
          onPress={() => void NavigationService.navigate('SearchFilter', { keyword })}
        />
      </View>
      <Count />
      <PagedList
        // Other results are read from their top.
        key={isEmpty ? '' : pages.list}
        // Over results that are replaced lies the screen's own veil.
        pages={{
          ...pages,
          busy: isEmpty || pages.busy === 'more' ? pages.busy : undefined,
          // Stands after the spread, so it wins over a refresh that pages may carry: pulling the
          // list runs the search's own reload.
          refresh: async () => search.reload(),
        }}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item, index }) => (
          <SearchResultRow item={item} index={index} disabled={pages.busy === 'refresh'} />
        )}
        keyboardShouldPersistTaps="handled"
        maxToRenderPerBatch={3}
        updateCellsBatchingPeriod={16}
        windowSize={7}
        empty={<NothingFound />}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

function Count() {
  const { searchResultTextPart1: part1, searchResultTextPart2: part2 } = useLanguage();
  const count = useAppSelector(({ searchInfo }) => searchInfo.searchResultSize);
  // Zero hides the line altogether, as the empty list already has its own message.
  if (count <= 0) return null;
  return (
    <GreyText style={styles.count}>
      <PartedText
        text={aroundNumber({ part1, part2 }, count)}
        emphasis={{ style: styles.number }}
      />
    </GreyText>
  );
}

/**
 * The suggested items are read from the store and not from pages, which is empty whenever this
 * shows. The handler given to a card logs the item's id with its place, counted from 0.
 */
function NothingFound() {
  const { noResultFound, searchNotFound } = useLanguage();
  const items = useAppSelector(({ searchInfo }) => searchInfo.recommendedObjects);
  return (
    <View>
      <EmptyStateView
        couldntFindIcon={require('@assets/images/searchIcon.png')}
        // The longer text leads over to what the server suggests.
        couldntFindText={items.length > 0 ? searchNotFound : noResultFound}
      />
      {(items as ObjectListItem[]).map((item, place) => (
        <SuggestionCard key={place} item={item} onPress={() => logResult(item.id, place)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', gap: 12, marginHorizontal: '5%', marginVertical: 8 },
  count: { fontSize: sized(14), marginHorizontal: '5%', marginTop: 4 },
  number: { color: Colors.buttonText, fontFamily: fontFamily.bold },
  list: { paddingBottom: 20, paddingTop: 4 },
});
