import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { Image, Platform, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { sendClickUserLog } from '@/net/usageLogs';
import { useKeyboardHeight } from '@/platform/keyboard';
import { LogPagesEnumaration } from '../enumerations';
import { screens } from '../feature';
import { useLanguage } from '../language';
import { isEducationFirst, isSocialGroupsClosed } from '../rules/switches';
import { useSwitch } from '../rules/useSwitch';
import { store } from '../store';
import { actuatedNormalize, isDevicePad, Touchable, useIsDark } from '../ui';
import { screenLayout } from './screenLayout';
import { tabRoutes, type TabRoute } from './routes';

const Tabs = createBottomTabNavigator();

const icons: Record<TabRoute | 'Surveys', ImageSourcePropType> = {
  MainScreen: require('@assets/images/homeIcon.png'),
  Education: require('@assets/images/bookIcon.png'),
  Search: require('@assets/images/searchIcon.png'),
  Shared: require('@assets/images/sharedIcon.png'),
  Surveys: require('@assets/images/ic_pencil.png'),
  Other: require('@assets/images/otherIcon.png'),
};

/** Tells the server which item of its menu was pressed. */
function logPress(tab: TabRoute): void {
  const shared = isSocialGroupsClosed() ? 'SurveyBottom' : 'SocialGroup';
  const route = tab === 'Shared' ? shared : tab;
  const items = store.getState().bottomAndOtherMenuItems.bottomMenuItems;
  const item = items.find(({ Route }) => Route === route);
  if (!item) return;
  const Page = LogPagesEnumaration.Kullanici_Menusu;
  void sendClickUserLog({ Page, ObjectID: item.ObjectID });
}

function TabBar({ state, navigation }: BottomTabBarProps) {
  const isDark = useIsDark();
  const language = useLanguage();
  const surveys = useSwitch(isSocialGroupsClosed);
  const titles: Record<TabRoute, string> = {
    MainScreen: language.mainPage,
    Education: language.education,
    Search: language.search,
    Shared: surveys ? language.surveys : language.socialGroups,
    Other: language.other,
  };
  // Whoever types needs the room more.
  if (useKeyboardHeight() > 0) return null;
  const focusedTint = isDark ? '#FFF' : '#000';
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: isDark ? '#121212' : '#FFF' }]}>
      {state.routes.map(({ key, name }, index) => {
        const tab = name as TabRoute;
        const focused = state.index === index;
        const press = () => {
          logPress(tab);
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!focused && !event.defaultPrevented) navigation.navigate(name);
        };
        return (
          <Touchable
            key={key}
            testID={name}
            // A browser's reader tells which is open only of a tab.
            accessibilityRole={Platform.OS === 'web' ? 'tab' : 'button'}
            accessibilityLabel={titles[tab]}
            accessibilityState={{ selected: focused }}
            aria-selected={focused}
            style={styles.tab}
            onPress={press}
            onLongPress={press}
          >
            <Image
              source={icons[tab === 'Shared' && surveys ? 'Surveys' : tab]}
              resizeMode="contain"
              tintColor={focused ? focusedTint : '#7b8085'}
              style={styles.icon}
            />
          </Touchable>
        );
      })}
    </View>
  );
}

/** A browser's keys would go through the hidden tabs too. */
function TabScreen({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  return (
    <View {...(Platform.OS === 'web' && { inert: !isFocused })} style={styles.screen}>
      {children}
    </View>
  );
}

/** The tab that a company begins with. A switch that comes late moves nobody who has begun. */
export const useFirstTab = (): TabRoute =>
  useState<TabRoute>(() => (isEducationFirst() ? 'Education' : 'MainScreen'))[0];

export function TabNavigator() {
  const sharedScreen = useSwitch(isSocialGroupsClosed) ? 'SurveyList' : 'SocialgroupList';
  return (
    <Tabs.Navigator
      initialRouteName={useFirstTab()}
      screenOptions={{ headerShown: false }}
      screenLayout={(screen) => <TabScreen>{screenLayout(screen)}</TabScreen>}
      tabBar={(props) => <TabBar {...props} />}
    >
      {tabRoutes.map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={screens[name === 'Shared' ? sharedScreen : name]}
        />
      ))}
    </Tabs.Navigator>
  );
}

const iconSize = isDevicePad ? actuatedNormalize(20) : 32;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    flexDirection: 'row',
    width: '100%',
    height: Platform.OS === 'ios' ? 80 : 64,
    paddingBottom: Platform.OS === 'ios' ? 16 : 0,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: iconSize, height: iconSize },
});
