/*
 * Shows the user's own lists one below the other, or suggestions when there is no training at all.
 * The load runs on each focus, on a pull and after progress; its reply supplies only the
 * suggestions here, while the sections read their activities from the store. A press on a card
 * marks the activity in the store and logs it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView } from 'react-native';
import { useLanguage } from '@/core/language';
import { store, useAppSelector } from '@/core/store';
import { setIdOfTheContentThatNeedsToBeUpdated } from '@/core/store/objectLists';
import { Failure } from '@/core/ui/Failure';
import { Loading } from '@/core/ui/Loading';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { usePaging } from '@/core/ui/usePages';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { ActivitySection } from './ActivitySection';
import { ActivitySliderComponent } from '../ActivitySliderComponent';
import { logPress } from './logPress';
import { hasTraining, loadOwnLists, ownLists, type OwnList } from './ownLists';
import { Suggestions } from './Suggestions';
import { sectionsStyle } from './sectionsStyle';
import { usePull, useReloadAfterProgress } from './useFreshLists';

/** What the user takes, should take and has taken; who has nothing yet gets suggestions. */
export function EducationAllTab() {
  const hasSome = useAppSelector((state) => hasTraining(state.activity));
  // True when nothing is under way or waiting to be started, even if there is finished training.
  // The invitation card then stands above the sections.
  const isIdle = useAppSelector(
    ({ activity }) =>
      activity.ongoingList.activities.length + activity.notStartedList.activities.length === 0,
  );
  const [suggestions, setSuggestions] = useState<readonly ObjectListItem[]>();
  const { failure, refresh } = usePaging(loadOwnLists, ({ items }) => setSuggestions(items));
  useFocusEffect(useCallback(() => void refresh(), [refresh]));
  useReloadAfterProgress(refresh);
  const pull = <PullToRefresh {...usePull(refresh)} />;

  // These checks apply only to a user without training, so stored lists stay visible when a load
  // fails. Suggestions come before a failure, and a failure before the loading sign. An empty
  // reply passes all three and leads to the sections below.
  if (!hasSome && suggestions?.length) return <Suggestions items={suggestions} pull={pull} />;
  if (!hasSome && failure) return <Failure reason={failure.reason} retry={refresh} />;
  if (!hasSome && !suggestions) return <Loading />;
  return (
    <ScrollView refreshControl={pull} contentContainerStyle={sectionsStyle}>
      {isIdle && <ActivitySliderComponent />}
      {ownLists.map((list) => (
        <OwnSection key={list.name} list={list} />
      ))}
    </ScrollView>
  );
}

/**
 * Each section selects its own list from the store by name. Cards in the strip use press, which
 * also marks the activity for the home; cards in the full list use log alone.
 */
function OwnSection({ list }: { list: OwnList }) {
  const language = useLanguage();
  const { activities } = useAppSelector((state) => state.activity[list.name]);
  const log = (item: ActivityRecord, index: number) => logPress(list.logPage, item, index);
  const press = (item: ActivityRecord, index: number) => {
    // The home may show it, too.
    store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(item.id));
    log(item, index);
  };
  // The title must follow the spread: list.title is only a language key, and the later prop
  // replaces it with the text.
  return (
    <ActivitySection
      {...list}
      title={language[list.title] as string}
      activities={activities}
      onPressItem={press}
      onPressInAll={log}
    />
  );
}
