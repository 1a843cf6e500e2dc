/*
 * Puts together the screen of one visit to an activity. Hooks load the record, hold the selected
 * unit and run the registration; the parts below reach the screen's operations through the
 * context. The selected unit links them: it decides what the slot shows, which row is active and
 * what the timed refresh renews. Until there is an activity, only the background and perhaps a
 * veil are drawn.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useState } from 'react';
import { Platform, StatusBar, StyleSheet, View, type ViewStyle } from 'react-native';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { useThemeColors, useWindow } from '@/core/ui';
import { Veil } from '@/core/ui/Veil';
import { ActivityAboutTab } from './about/ActivityAboutTab';
import { ActivityProgressCard } from './progress/ActivityProgressCard';
import { useCompletionRules } from './progress/useCompletionRules';
import { RegisterButton } from './registration/RegisterButton';
import { useRegistration } from './registration/useRegistration';
import { ActivityScreenContext } from './screen/context';
import type { ActivityDetailParams } from './screen/params';
import { useActivityDetail } from './screen/useActivityDetail';
import { useActivityHeader } from './screen/useActivityHeader';
import { useTimedRefresh } from './screen/useTimedRefresh';
import { useReturnToApp, useVisit } from './screen/useVisit';
import { ActivityDetailHeader } from './slot/ActivityDetailHeader';
import { UnitSlot } from './slot/UnitSlot';

import { ActivityContentTab } from './tabs/ActivityContentTab';
import { ActivityOtherTab } from './tabs/ActivityOtherTab';
import { ActivityTabs } from './tabs/ActivityTabs';
import { tabs } from './tabs/tabs';
import { useOtherMenu } from './tabs/useOtherMenu';

interface Props {
  params: ActivityDetailParams;
  /**
   * Stays the same for the whole visit, as ActivityDetail draws another visit under a new key.
   */
  openedId: number;
  /** A registration has given the activity another id. */
  onKnownAs: (activityId: number) => void;
}

/**
 * State in here lasts as long as the key it is drawn with. All hooks stand above the early return,
 * since React needs the same hooks in every render, so they also run while nothing is loaded.
 */
export function ActivityPage({ params, openedId, onKnownAs }: Props) {
  const { setParams } = useNavigation<NavigationProp<{ ActivityDetail: ActivityDetailParams }>>();
  const { backgroundColor } = useThemeColors();
  const { column } = useWindow();
  const detail = useActivityDetail(params, openedId);
  const { screen, activity, loaded, selection, slot } = detail;
  const { unit } = selection;
  // Read at the first render only: clearing fromSuggested after a registration doesn't move the
  // user to another tab.
  const [tab, setTab] = useState<number>(params.fromSuggested ? tabs.about : tabs.content);

  useVisit(openedId, params);
  useReturnToApp(screen.onRefresh);
  // Elsewhere the key goes back by itself.
  useScreenBackKey(screen.backFunction, slot.isFullscreen);
  useTimedRefresh({
    activity: loaded,
    selectedId: unit?.id,
    renewUnit: selection.renew,
    reload: screen.onRefresh,
  });
  const rules = useCompletionRules(loaded);
  const other = useOtherMenu({ ...detail, units: slot.video.unitsArray });
  const registration = useRegistration({
    activity: loaded,
    params,
    activeTabIndex: tab,
    // The new id is made known first. Opened as 5 and registered as 9, the visit then knows both,
    // and a 9 in the parameters doesn't start a new visit that would throw this page's state away.
    // Clearing fromSuggested takes the button out of the content tab.
    showRegistered: async (id) => {
      onKnownAs(id);
      setParams({ fromSuggested: false });
      await screen.getActivityDetail(id, false, false);
    },
  });
  const headerShown = useActivityHeader({ params, ...detail });

  if (!activity)
    return (
      <View style={[styles.screen, { backgroundColor }]}>
        {detail.isBusy && <Veil look="closed" />}
      </View>
    );
  // Either false, which draws nothing, or the button. The content tab takes it only for a
  // suggested activity, the about tab unless the registration ran by itself.
  const register = registration.isOffered && <RegisterButton onPress={registration.register} />;
  // The slot is 16 to 9, so a column of 400 gives a height of 225. Going fullscreen changes only
  // the style of the same View, so what plays in it stays mounted.
  return (
    <ActivityScreenContext value={screen}>
      <View style={[styles.screen, isWeb && styles.page, { backgroundColor }]}>
        {slot.isFullscreen && <StatusBar hidden />}
        <View
          style={
            slot.isFullscreen ? styles.fullscreen : [styles.slot, { height: (column * 9) / 16 }]
          }
        >
          {unit || activity.teaserAddress ? (
            <UnitSlot unit={unit} activity={activity} video={slot.video} />
          ) : (
            <ActivityDetailHeader activity={activity} headerShown={headerShown} />
          )}
        </View>
        <ActivityProgressCard activity={activity} completionBarProperty={rules} />
        <ActivityTabs active={tab} onSelect={setTab} other={other} />
        <View style={[styles.tab, isWeb && !slot.isFullscreen && styles.reachable]}>
          {tab === tabs.content && (
            <ActivityContentTab activity={activity} activeItemId={unit?.id} teaserSelected={!unit}>
              {params.fromSuggested && register}
            </ActivityContentTab>
          )}
          {tab === tabs.about && (
            <ActivityAboutTab activity={activity}>
              {!registration.ranByItself && register}
            </ActivityAboutTab>
          )}
          {tab === tabs.other && <ActivityOtherTab {...other} />}
        </View>
        {(detail.isBusy || registration.isRunning) && <Veil look="closed" />}
      </View>
    </ActivityScreenContext>
  );
}

/**
 * Declared below the component, as are the styles, which works because both are read only when it
 * renders, after the module has run.
 */
const isWeb = Platform.OS === 'web';

/**
 * In a low browser window the flexible tab could shrink to nothing; its minimum height makes the
 * page scroll instead. Fullscreen drops that minimum, and the slot then covers its siblings.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  slot: { backgroundColor: 'black' },
  fullscreen: { ...StyleSheet.absoluteFill, backgroundColor: 'black', zIndex: 1 },
  // A browser's window can be too low for all of it; phones are held upright.
  page: { overflowY: 'auto' } as ViewStyle,
  tab: { flex: 1 },
  reachable: { minHeight: 240 },
});
