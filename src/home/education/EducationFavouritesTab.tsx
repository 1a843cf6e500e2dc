import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MediumActivityCard } from '@/catalog';
import { listTypes, LogPagesEnumaration } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import { setListOfFavorite } from '@/core/store/activity';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { usePages, type Batch } from '@/core/ui/usePages';
import { getActivityList } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';
import { isConnected } from '@/platform/network';
import { logPress } from './logPress';
import { useReloadAfterVideo } from './useFreshLists';

const storedFavourites = () =>
  store
    .getState()
    .activity.favoritedActivities.filter(({ isRegistered }) => isRegistered !== false);

const begin = latestOnly();

/** The first page is kept for when there is no network. */
async function loadFavourites(skip: number, take: number): Promise<Batch<ActivityRecord>> {
  if (skip > 0) return askForFavourites(skip, take);
  const isWanted = begin();
  if (!(await isConnected())) return { items: storedFavourites(), received: 0 };
  const page = await askForFavourites(skip, take);
  if (isWanted()) store.dispatch(setListOfFavorite(page.items));
  return page;
}

async function askForFavourites(skip: number, take: number) {
  const { data } = await getActivityList(listTypes.favouriteListType, skip, take);
  const received = data.activityList.activities ?? [];
  const items = received.filter(({ isRegistered }) => isRegistered !== false);
  return { items, received: received.length };
}

/** What the user has marked, also without a network. */
export function EducationFavouritesTab() {
  const { noLikedTitle, noLikedMessage } = useLanguage();
  const stored = storedFavourites();
  const pages = usePages(loadFavourites, { stored: stored.length ? stored : undefined });
  const { refresh } = pages;
  useEffect(() => void refresh(), [refresh]);
  useReloadAfterVideo(refresh);
  return (
    <PagedList
      pages={pages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <MediumActivityCard
          item={item}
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

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: 20, paddingVertical: 17.5 },
});
