import { listTypes } from '@/core/enumerations';
import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import { setListOfFavorite } from '@/core/store/activity';
import type { Batch } from '@/core/ui/usePages';
import { getActivityList } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';
import { isConnected } from '@/platform/network';

export const storedFavourites = () =>
  store
    .getState()
    .activity.favoritedActivities.filter(({ isRegistered }) => isRegistered !== false);

export const pageSize = 10;

const begin = latestOnly();

/** The first page is kept for when there is no network. */
export async function loadFavourites(skip: number, take: number): Promise<Batch<ActivityRecord>> {
  if (skip > 0) return askForFavourites(skip, take);
  const isWanted = begin();
  const stored = storedFavourites();
  // Nothing stored doesn't mean that there are none: then the failed request tells why.
  // Nor does it take the place of a longer list that is shown.
  const isEnough = stored.length > 0 && take <= pageSize;
  if (isEnough && !(await isConnected())) return { items: stored, received: 0 };
  const page = await askForFavourites(skip, take);
  if (isWanted()) store.dispatch(setListOfFavorite(page.items.slice(0, pageSize)));
  return page;
}

async function askForFavourites(skip: number, take: number) {
  const { data } = await getActivityList(listTypes.favouriteListType, skip, take);
  const { entries, received } = data.activityList.activities;
  return { items: entries.filter(({ isRegistered }) => isRegistered !== false), received };
}
