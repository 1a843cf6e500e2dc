/*
 * Shows the featured lists, each as a strip with its own title. The load puts its results in the
 * store, from which the sections are built, so lists already there appear without waiting. The
 * hook at the top decides when to load, and the tab chooses between failure, loading and list.
 * Presses on cards and on the link to the full list are logged with the id of their list.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { LogPagesEnumaration } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { refreshActivities } from '@/core/session/refreshActivities';
import { useAppSelector } from '@/core/store';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Failure } from '@/core/ui/Failure';
import { Loading } from '@/core/ui/Loading';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { usePaging } from '@/core/ui/usePages';
import { ActivitySection } from './ActivitySection';
import { featuredSections, loadFeaturedLists, type FeaturedSection } from './featuredLists';
import { logPress } from './logPress';
import { sectionsStyle } from './sectionsStyle';
import { usePull, useReloadAfterProgress } from './useFreshLists';

/** Loads when the tab is opened, and when the user has joined something meanwhile. */
function useFeaturedLists() {
  const lists = useAppSelector((state) => state.activity.recommendedActivities);
  const pages = useAppSelector((state) => state.activity.recommendedList);
  // Built again only when the lists or their pages change in the store, not on every render.
  const sections = useMemo(() => featuredSections(lists, pages), [lists, pages]);
  // Tells a list that is empty after a reply from one that has not been answered yet; without it
  // the empty state would show during the first load.
  const [isLoaded, setLoaded] = useState(false);
  const { failure, refresh } = usePaging(loadFeaturedLists, () => setLoaded(true));
  // A ref, since changing it must not cause another render.
  const isNew = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // Asked on every focus, also on the first, where the load happens anyway. Later a return to
      // the tab loads only if this says that something has changed.
      const hasChanged = refreshActivities.take();
      if (hasChanged || isNew.current) void refresh();
      isNew.current = false;
    }, [refresh]),
  );
  useReloadAfterProgress(refresh);
  return { sections, isLoaded, failure, refresh };
}

/** What the company puts forward. */
export function EducationFeaturedTab() {
  const { noRecommendedMessage } = useLanguage();
  const { sections, isLoaded, failure, refresh } = useFeaturedLists();
  const pull = usePull(refresh);
  // Sections already in the store win over a failure, so a failed refresh does not hide them.
  if (sections.length === 0 && failure) return <Failure reason={failure.reason} retry={refresh} />;
  if (sections.length === 0 && !isLoaded) return <Loading />;
  return (
    <FlatList
      data={sections}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Section list={item} />}
      contentContainerStyle={sectionsStyle}
      refreshControl={<PullToRefresh {...pull} />}
      ListEmptyComponent={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/bookIcon.png')}
          couldntFindText={noRecommendedMessage}
        />
      }
    />
  );
}

/**
 * One function logs all presses. A card passes its record and position, and the link passes the
 * list itself without a position. As no onPressInAll is given, the full list logs in the same way.
 */
function Section({ list }: { list: FeaturedSection }) {
  const { id, title, activities } = list;
  const log = (pressed: { objectID?: number }, index?: number) =>
    logPress(LogPagesEnumaration.Egitimlerim_One_Cikanlar_Sekmesi, pressed, index, {
      ObjectListID: id,
      ObjectListType: 1,
    });
  return (
    <ActivitySection
      isFeatured
      title={title}
      listType={id}
      activities={activities}
      onPressItem={log}
      onSeeAll={() => log(list)}
    />
  );
}
