import {
  listTypes,
  LogPagesEnumaration,
  whereASimilarEducationalSuggestionsIsMade,
} from '@/core/enumerations';
import type { LanguageKey } from '@/core/language';
import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import {
  setExpiredList,
  setFinishedList,
  setNotStartedList,
  setOngoingList,
  type ActivityPage,
  type ActivityState,
} from '@/core/store/activity';
import type { Page } from '@/core/ui/usePages';
import { getSpecialSuggestions } from '@/net/homeLists';
import type { ObjectListItem } from '@/net/records';
import { getFirstPage } from './getFirstPage';

export interface OwnList {
  /** Where the store keeps its beginning. */
  name: 'ongoingList' | 'notStartedList' | 'finishedList' | 'expiredList';
  listType: number;
  title: LanguageKey;
  put: (page: ActivityPage) => Parameters<typeof store.dispatch>[0];
  logPage: number;
  isOngoing?: boolean;
  isExpired?: boolean;
  /** What is behind the user takes less room, and is never sorted. */
  isPast?: boolean;
}

/** The user's own training, in the order in which it is shown. */
export const ownLists: readonly OwnList[] = [
  {
    name: 'ongoingList',
    listType: listTypes.onGoingListType,
    title: 'ongoing',
    put: setOngoingList,
    logPage: LogPagesEnumaration.Egitimlerim_Devam_Ettiklerim_Sekmesi,
    isOngoing: true,
  },
  {
    name: 'notStartedList',
    listType: listTypes.notStartedListType,
    title: 'notStarted',
    put: setNotStartedList,
    logPage: LogPagesEnumaration.Egitimlerim_Baslamadiklarim_Sekmesi,
  },
  {
    name: 'finishedList',
    listType: listTypes.finishedListType,
    title: 'finished',
    put: setFinishedList,
    logPage: LogPagesEnumaration.Egitimlerim_Bitirdiklerim_Sekmesi,
    isPast: true,
  },
  {
    name: 'expiredList',
    listType: listTypes.expiredListType,
    title: 'expired',
    put: setExpiredList,
    logPage: LogPagesEnumaration.Egitimlerim_Suresi_Gecenler_Sekmesi,
    isPast: true,
    isExpired: true,
  },
];

export const hasTraining = (state: ActivityState): boolean =>
  ownLists.some(({ name }) => state[name].activities.length > 0);

const nearestEndFirst = 0;
const begin = latestOnly();

async function getSuggestions(): Promise<readonly ObjectListItem[]> {
  const reply = await getSpecialSuggestions(
    await whereASimilarEducationalSuggestionsIsMade(7),
    0,
    20,
  );
  return reply.isSuccess ? reply.data : [];
}

/** Each list is stored as soon as it is there. Who has none gets suggestions. */
export async function loadOwnLists(): Promise<Page<ObjectListItem, never>> {
  const isWanted = begin();
  const answers = await Promise.allSettled(
    ownLists.map(async ({ listType, put, isPast }) => {
      const order = isPast ? undefined : nearestEndFirst;
      const page = await getFirstPage(listType, { order });
      if (isWanted()) store.dispatch(put(page));
    }),
  );
  if (hasTraining(store.getState().activity)) return { items: [] };
  const failure = answers.find(({ status }) => status === 'rejected');
  // Nobody knows then whether the user has none.
  if (failure) throw (failure as PromiseRejectedResult).reason;
  return { items: await getSuggestions() };
}
