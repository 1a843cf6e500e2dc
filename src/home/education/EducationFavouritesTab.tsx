/*
 * Shows the marked activities in columns of cards, starting with the stored ones and loading page
 * by page. It reloads on each focus and after progress, and a press on a card is logged with its
 * position.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { cardListStyle, MediumActivityCard, useCardColumns } from '@/catalog';
import { LogPagesEnumaration } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import { loadFavourites, pageSize, storedFavourites } from './favourites';
import { logPress } from './logPress';
import { useReloadAfterProgress } from './useFreshLists';

/** What the user has marked, also without a network. */
export function EducationFavouritesTab() {
  const { noLikedTitle, noLikedMessage } = useLanguage();
  // Read before the paging is set up, so that the list has something to show before the first
  // reply.
  const stored = storedFavourites();
  const pages = usePages(loadFavourites, {
    take: pageSize,
    stored: stored.length ? stored : undefined,
  });
  // Taken out so that the focus effect depends on this function alone. With the whole pages object
  // as its dependency, it would run again whenever that object changed.
  const { reload } = pages;
  // The columns go to the list and the size to each card; both come from one call, so that they
  // fit together.
  const { columns, size } = useCardColumns();
  // An activity that was opened from here may no longer be marked.
  useFocusEffect(useCallback(() => void reload(), [reload]));
  useReloadAfterProgress(reload);
  return (
    <PagedList
      {...columns}
      pages={pages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <MediumActivityCard
          item={item}
          size={size}
          onPressItem={() =>
            logPress(LogPagesEnumaration.Egitimlerim_Favorilerim_Sekmesi, item, index)
          }
        />
      )}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/heartIcon.png')}
          couldntFindHeader={noLikedTitle}
          couldntFindText={noLikedMessage}
        />
      }
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The vertical padding follows the spread and therefore wins over one in the shared style.
 */
const styles = StyleSheet.create({
  list: { ...cardListStyle, paddingVertical: 17.5 },
});
