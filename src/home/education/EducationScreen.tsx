/*
 * Shows the user's training under four tabs, of which only the active one is mounted. The number
 * of the active tab is the one piece of state: it picks the content, marks the tab in the bar and
 * is stored together with the route name. Each focus and each change of tab also starts the survey
 * check.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityScreenTabType } from '@/core/enumerations';
import { useLanguage, type LanguageKey } from '@/core/language';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store } from '@/core/store';
import { setFocusedRouteName } from '@/core/store/detachVideo';
import { useThemeColors } from '@/core/ui';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { DownloadsTab } from '@/players';
import { useArrival } from '../useArrival';
import { useNoWayBack } from '../useNoWayBack';
import { EducationAllTab } from './EducationAllTab';
import { EducationFavouritesTab } from './EducationFavouritesTab';
import { EducationFeaturedTab } from './EducationFeaturedTab';
import { deleteAllUnregisteredDownloadeds } from './unregisteredDownloads';

const { all, recommended, favourite, download } = ActivityScreenTabType;
/**
 * The screen finds a tab by its place in this array, while the active number comes from the index
 * field. Each index must therefore equal its position; moving an entry alone would show the wrong
 * content.
 */
const tabs: { index: number; title: LanguageKey; Content: ComponentType }[] = [
  { index: all, title: 'all', Content: EducationAllTab },
  { index: recommended, title: 'featured', Content: EducationFeaturedTab },
  { index: favourite, title: 'fav', Content: EducationFavouritesTab },
  { index: download, title: 'downloads', Content: DownloadsTab },
];

/** The user's own training. */
export default function EducationScreen() {
  useArrival();
  useNoWayBack();
  const language = useLanguage();
  const { backgroundColor } = useThemeColors();
  const [active, setActive] = useState<number>(all);
  // The active tab is a dependency, so this runs on a change of tab as well as on focus, and the
  // stored tab number stays current. The clean-up of downloads runs only with the downloads tab,
  // and a failed survey check is ignored.
  useFocusEffect(
    useCallback(() => {
      store.dispatch(setFocusedRouteName({ name: 'Education', tabIndex: active }));
      if (active === download) void deleteAllUnregisteredDownloadeds();
      void controlOfSurveyAndNavigate(true).catch(() => undefined);
    }, [active]),
  );
  // Changing the tab unmounts the old content, so its local state is lost and its focus effect
  // runs again when it returns. The active number starts at the first entry's index and is later
  // set only from entries of the array.
  const { Content } = tabs[active]!;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <TopTabBar
        tabData={tabs}
        active={active}
        componentFor="ActivityScreen"
        renderItem={({ index, title }) => (
          <TopTab
            name={language[title] as string}
            isActive={index === active}
            onPress={() => setActive(index)}
          />
        )}
      />
      <View style={styles.screen}>
        <Content />
      </View>
    </View>
  );
}

/**
 * The same style serves the screen and the area below the bar, which thereby fills the remaining
 * height.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
