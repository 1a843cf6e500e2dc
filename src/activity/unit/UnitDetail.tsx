/*
 * Holds the state of one unit's page and hands it to the header, the banners, the tabs and the
 * button. `useUnit` supplies the unit, its sessions and the lists of other activities; whatever
 * changes the unit here goes back through `setUnit`. A reload can come from pulling the card, from
 * a session's clock or from returning to the page in a catalogue. Comments look like a tab but
 * open a screen of their own.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { areUnitLikesOpen, isCatalogModeOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store } from '@/core/store';
import { isContentRefreshed } from '@/core/store/activity';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { Loading } from '@/core/ui/Loading';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { Spinner } from '@/core/ui/Spinner';
import { gaSendView } from '@/net/usageLogs';
import type { CourseRecord, UnitRecord } from '@/net/records';
import type { OtherActivities } from '@/net/units';
import { UnitSessionsTab } from '../sessions/UnitSessionsTab';
import { OtherActivitiesBanner } from './OtherActivitiesBanner';
import type { UnitDetailParams } from './params';
import { UnitAboutTab } from './UnitAboutTab';
import { UnitButton } from './UnitButton';
import { UnitEducationsTab } from './UnitEducationsTab';
import { UnitHeaderCard } from './UnitHeaderCard';
import { UnitLikes } from './UnitLikes';
import { useSessionRefresh } from './useSessionRefresh';
import { useUnit } from './useUnit';

/**
 * The numbers are also what a caller passes as `activeTab`: 3 opens the page on the list of
 * activities.
 */
const tabs = { about: 0, sessions: 1, comments: 2, educations: 3 } as const;

/** A unit outside its activity: what it is, when its class meets, and what else holds it. */
export default function UnitDetail() {
  const params = useParams('UnitDetail');
  // A suggestion opens another unit in the same place.
  return <UnitPage key={params.unit.id} {...params} />;
}

const openComments = (item?: CourseRecord) =>
  void NavigationService.navigate('CommentsMain', { item, forActivity: false });

function UnitPage(params: UnitDetailParams) {
  const { title, activeTab = tabs.about, goToComments, getActivityDetail } = params;
  const language = useLanguage();
  const { backgroundColor } = useThemeColors();
  const page = useUnit(params);
  const { unit, setUnit, sessions, others, refreshing, refresh } = page;
  const { course } = unit;
  const [active, setActive] = useState(activeTab);
  const [joined, setJoined] = useState<number>();
  // Decided once, from the unit that the page was opened with, so the tab neither appears nor
  // vanishes when a reload brings other sessions.
  const [hasSessions] = useState(() => Boolean(params.unit.sessions?.length));
  const hasComments = useSwitch(areUnitLikesOpen);
  const isCatalogue = useSwitch(isCatalogModeOpen);

  useHeader({
    title,
    right: hasComments && course && <UnitLikes course={course} change={setUnit} />,
  });
  // Kept in state so that the object stays the same across renders. The effect depends on it and
  // so doesn't run again when the course changes, which would open the comments anew.
  const [opening] = useState({ goToComments, course });
  useEffect(() => {
    gaSendView('UnitDetail');
    if (opening.goToComments) openComments(opening.course);
  }, [opening]);
  useRefreshAfterRemoval(refresh);
  // Until the sessions have loaded, those that came with the unit are watched.
  useSessionRefresh(sessions.load.state === 'ready' ? sessions.load.value : unit.sessions, refresh);

  // Loading and failure both give empty lists, so no banner shows a count that isn't known.
  const lists = others.load.state === 'ready' ? others.load.value : noOthers;
  const { registered, canRegister } = lists;
  const showCourses = () => setActive(tabs.educations);
  function select(tab: number): void {
    // `active` stays as it was, so the user comes back from the comments to the tab they left.
    if (tab === tabs.comments) openComments(course);
    else setActive(tab);
  }
  // Marks the unit as joined at once and lets the lists follow. The updater builds on the unit
  // shown at that moment, not on the one from this render, and a unit without a course stays
  // without one.
  function join(activityId: number): void {
    setJoined(activityId);
    setUnit((shown) => ({
      ...shown,
      course: shown.course && { ...shown.course, isRegistered: true },
    }));
    void others.reload();
  }

  // Called as a plain function. Used as a component, it would be a new type at each render, and
  // React would mount the tabs afresh and lose their state.
  function content() {
    if (active === tabs.educations) return <UnitEducationsTab unit={unit} others={others} />;
    if (active === tabs.sessions)
      return (
        <Loaded from={sessions}>
          {(list) => (
            <UnitSessionsTab
              unit={unit}
              registered={registered}
              getActivityDetail={getActivityDetail}
              sessions={list}
              sessionRefreshFunc={refresh}
            />
          )}
        </Loaded>
      );
    // The button waits while the lists load, but is drawn after a failed load too, with empty
    // lists.
    return (
      <>
        <UnitAboutTab unit={unit} />
        {/* Without the lists it could say the wrong thing. */}
        {others.load.state !== 'loading' && (
          <UnitButton
            unit={unit}
            joined={joined}
            others={lists}
            onJoined={join}
            recommendationID={params.recommendationID}
            chooseOffer={showCourses}
          />
        )}
      </>
    );
  }

  const tabData = [
    { index: tabs.about, name: language.about },
    ...(hasSessions ? [{ index: tabs.sessions, name: language.sessions }] : []),
    ...(hasComments ? [{ index: tabs.comments, name: language.comments }] : []),
    { index: tabs.educations, name: language.educations },
  ];
  // The two kinds of reload are shown in different places: one that starts by itself has a spinner
  // above the card, a pulled one turns inside it. While the sessions load, the tabs stay and just
  // the content gives way.
  return (
    <View style={[styles.page, { backgroundColor }]}>
      {refreshing === 'byItself' && <Spinner style={styles.refreshing} />}
      <Head unit={unit} isRefreshing={refreshing === 'byPull'} refresh={refresh} />
      {!isCatalogue && registered.length > 1 && (
        <OtherActivitiesBanner
          text={language.registeredCoursesText}
          count={registered.length}
          onPress={showCourses}
        />
      )}
      {!isCatalogue && canRegister.length > 0 && (
        <OtherActivitiesBanner
          text={language.canRegisterOtherCoursesText}
          count={canRegister.length}
          onPress={showCourses}
        />
      )}
      <TopTabBar
        tabData={tabData}
        active={active}
        renderItem={({ index, name }) => (
          <TopTab name={name} isActive={index === active} onPress={() => select(index)} />
        )}
      />
      <View style={styles.content}>
        {sessions.load.state === 'loading' ? <Loading /> : content()}
      </View>
    </View>
  );
}

interface HeadProps {
  unit: UnitRecord;
  isRefreshing: boolean;
  refresh: (byPull: boolean) => unknown;
}

/** Pulled down, the card loads the page again. It is as high as what it says. */
function Head({ unit, isRefreshing, refresh }: HeadProps) {
  // A first guess, used until the card has been laid out. The card is measured inside the
  // `ScrollView`, where its height doesn't depend on the frame around it, so setting the frame
  // doesn't change what is measured.
  const [height, setHeight] = useState(actuatedNormalize(98));
  return (
    <View style={{ height }}>
      <ScrollView
        refreshControl={
          <PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh(true)} />
        }
      >
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <UnitHeaderCard unit={unit} />
        </View>
      </ScrollView>
    </View>
  );
}

const noOthers: OtherActivities = { registered: [], canRegister: [] };

/** In a catalogue, somebody may have left an activity in front of this page. */
function useRefreshAfterRemoval(refresh: () => Promise<void>): void {
  // The first focus belongs to the opening, when the page loads anyway. A ref is enough, since
  // nothing drawn depends on it.
  const isOpening = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // Read from the store at the moment of focus. Subscribing would redraw the page when the
      // mark changes behind another screen.
      const { isContentRefreshed: isChanged } = store.getState().activity;
      if (isChanged && !isOpening.current && isCatalogModeOpen()) void refresh();
      isOpening.current = false;
      // Lowered on each run, also when nothing was reloaded, so that an old mark can't cause a
      // reload on a later return.
      store.dispatch(isContentRefreshed(false));
    }, [refresh]),
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  refreshing: { paddingTop: 12 },
  content: { flex: 1 },
});
