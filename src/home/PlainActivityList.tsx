/*
 * Shows the user's courses from four lists as one list without duplicates. Each time the screen
 * gets the focus, it checks for a compulsory survey and loads the lists again; usePages holds the
 * result, PagedList draws it, and a pressed row opens its course.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { listTypes } from '@/core/enumerations';
import { openOwnActivity } from '@/catalog';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { actuatedNormalize } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import { getActivityList } from '@/net/activities';
import { ActivityRow } from './ActivityRow';
import { useArrival } from './useArrival';

const { onGoingListType, notStartedListType, finishedListType, expiredListType } = listTypes;
/**
 * The order here is the order on the screen. An id found in two lists keeps its first place but
 * takes the later record: ids 1, 2 from one list and 2, 3 from the next give 1, 2, 3, with 2 from
 * the second.
 */
const shownLists = [onGoingListType, notStartedListType, finishedListType, expiredListType];

/**
 * Everything comes with the first page, up to 50 records per list, so any later page is empty. The
 * requests run together, and one that is rejected fails the whole load.
 */
async function loadMine(skip: number) {
  if (skip > 0) return [];
  const replies = await Promise.all(shownLists.map((type) => getActivityList(type, 0, 50)));
  const all = replies.flatMap(({ data }) => data.activityList.activities ?? []);
  return [...new Map(all.map((activity) => [activity.id, activity])).values()];
}

/** Stands in for the page of the user's own courses. */
export default function PlainActivityList() {
  useArrival();
  const pages = usePages(loadMine);
  const { refresh } = pages;
  useFocusEffect(
    useCallback(() => {
      // The refresh does not wait for the survey check, and a failure of that check is swallowed.
      void controlOfSurveyAndNavigate(true).catch(() => undefined);
      void refresh();
    }, [refresh]),
  );
  return (
    <PagedList
      pages={pages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <ActivityRow activity={item} onPress={() => openOwnActivity(item)} />
      )}
      empty={<EmptyStateView couldntFindIcon={require('@assets/images/bookIcon.png')} />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: actuatedNormalize(16), padding: actuatedNormalize(20) },
});
