/*
 * Shows the items of one list with a search field. The outer component sets the header and keys
 * the inner one by the list's id; the inner one holds the search and the pages. Loading hangs on
 * focus, not on mounting, so coming back from an opened item asks for the list again with the text
 * in its field.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { isWillRefreshed } from '@/core/store/activity';
import { useHeader } from '@/core/ui/headers';
import { getSuggestionDetailList } from '@/net/collections';
import { CatalogList } from './CatalogList';
import { keyOfItem } from './keyOfItem';
import { ListDetailItemCard } from './ListDetailItemCard';
import { useSearchedPages } from './useSearchedPages';

async function loadItems(id: number, keyword: string, skip: number, take: number) {
  // This call wants take before skip, the reverse of the order in which the pages hand them over.
  const { data } = await getSuggestionDetailList(id, keyword, take, skip);
  const { entries, received } = data.objectList.objectItems;
  return { items: entries, received };
}

/** All that a list holds; a list among its items opens in its place. */
export default function ListDetail() {
  const { id, screenTitle, backFunction } = useParams('ListDetail');
  useHeader({ title: screenTitle, back: backFunction });
  // A list opened from within a list changes only the id parameter. The key then mounts Items
  // anew, so the old search text and items don't carry over.
  return <Items key={id} />;
}

function Items() {
  const { id, listId, fromScreen } = useParams('ListDetail');
  const { search, pages } = useSearchedPages(
    (skip, take, keyword) => loadItems(id, keyword, skip, take),
    { keyOf: keyOfItem },
  );
  const { reload } = pages;
  // The callback must stay the same between renders, or the effect would run again on each render
  // while the screen has focus.
  useFocusEffect(
    useCallback(() => {
      if (store.getState().activity.isWillRefreshed) store.dispatch(isWillRefreshed(false));
      void reload();
    }, [reload]),
  );
  return (
    <CatalogList
      isVeiled
      pages={pages}
      search={search}
      onSubmit={search.searchNow}
      keyExtractor={(item) => String(keyOfItem(item))}
      renderItem={({ item, index }) => (
        <ListDetailItemCard
          element={item}
          index={index}
          listId={listId}
          fromScreen={fromScreen}
          disabled={pages.busy !== undefined}
        />
      )}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { gap: 15 } });
