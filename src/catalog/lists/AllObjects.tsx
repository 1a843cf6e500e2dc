/*
 * Shows all items of one home list, which may be a list of links, the special suggestions or an
 * object list. The route's listType decides in loadItems which request is made, and useSeeAllList
 * calls that for each page with the current keyword. Only an object list gets the search field.
 * Rows that come into view go to one reporter kept for the life of the screen.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type FlatList } from 'react-native';
import { whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import type { ParamsOf } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import type { Batch } from '@/core/ui/usePages';
import {
  getLinkList,
  getObjectListItemsForSeeAllSmallCards,
  getSpecialSuggestions,
} from '@/net/homeLists';
import type { ObjectListItem } from '@/net/records';
import { RecommendedItemCard } from '../cards';
import { CatalogList } from './CatalogList';
import { keyOfItem } from './keyOfItem';
import { seenReporter } from './seenReporter';
import { useSeeAllList } from './useSeeAllList';

type Params = ParamsOf<'ObjectListAllItems'>;
/**
 * Used both to ask for the suggestions and as the suggestionPlace of their cards, so the two name
 * the same place.
 */
const inThisList = 7;
const shortestKeyword = 3;

async function loadItems(
  { listType, listId, isPinnedList }: Params,
  skip: number,
  take: number,
  keyword: string,
): Promise<Batch<ObjectListItem>> {
  if (listType === 'linkList') {
    const reply = await getLinkList(skip, take);
    if (!reply.isSuccess) throw reply.error;
    // Each entry gives its first item only, and one without items gives none, so a batch can hold
    // fewer items than the reply had entries.
    return { ...reply, items: reply.data.flatMap(({ objectItems }) => objectItems.slice(0, 1)) };
  }
  if (listType === 'specialForYou') {
    const place = await whereASimilarEducationalSuggestionsIsMade(inThisList);
    const reply = await getSpecialSuggestions(place, skip, take);
    if (!reply.isSuccess) throw reply.error;
    return { ...reply, items: reply.data };
  }
  // A word that is too short counts as no search: "ab" asks for the whole list, "abc" is sent as
  // it is.
  const word = keyword.length < shortestKeyword ? undefined : keyword;
  const reply = await getObjectListItemsForSeeAllSmallCards(
    listId ?? 0,
    skip,
    take,
    isPinnedList,
    word,
  );
  if (!reply.isSuccess) throw reply.error;
  return { ...reply, items: reply.data };
}

export function AllObjects() {
  const params = useParams('ObjectListAllItems');
  const { listType, listId, listTypeNumber, fromMainScreen } = params;
  const { search, pages, isLoading, setPressedItemId } = useSeeAllList(
    (skip, take, keyword) => loadItems(params, skip, take, keyword),
    { keyOf: keyOfItem },
  );
  const list = useRef<FlatList<ObjectListItem>>(null);
  // Passed as an initializer, seenReporter runs once and its result stays the same through all
  // renders. FlatList throws when onViewableItemsChanged changes after mounting.
  const [reportSeen] = useState(seenReporter);
  const isSuggested = listType === 'specialForYou';

  // Clearing the search also takes the list back to its top, so the user isn't left at an offset
  // that belonged to the results.
  const field = {
    ...search,
    clear() {
      list.current?.scrollToOffset({ offset: 0, animated: true });
      search.clear();
    },
  };

  return (
    <CatalogList
      isVeiled
      ref={list}
      pages={pages}
      isLoading={isLoading}
      search={listType === 'objectList' ? field : undefined}
      initialNumToRender={12}
      keyExtractor={(item) => String(keyOfItem(item))}
      renderItem={({ item, index }) => (
        <RecommendedItemCard
          item={item}
          index={index}
          itemPressDisabled={isLoading}
          setPressedItemId={setPressedItemId}
          listType={listTypeNumber}
          listId={listId ?? undefined}
          fromScreen={fromMainScreen ? 'Main' : ''}
          suggestionPlace={isSuggested ? inThisList : undefined}
          closeEducationTag={isSuggested}
          useImageFileName={listType === 'linkList'}
        />
      )}
      viewabilityConfig={halfVisible}
      onViewableItemsChanged={reportSeen}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * Kept outside the component because FlatList does not accept a new viewabilityConfig after
 * mounting. An item counts as seen once half of it is visible.
 */
const halfVisible = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({ list: { gap: 6 } });
