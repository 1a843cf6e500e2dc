import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
// Dates are written in the app's language from here on.
import '../language/dates';
import { screens } from '../feature';
import { useLanguage, type LanguageKey } from '../language';
import { controlOfSurveyAndNavigate } from '../session/compulsorySurvey';
import { followRoute, useScreenTimeLog } from '../session/screenTime';
import { isSocialGroupsClosed } from '../rules/switches';
import { useSwitch } from '../rules/useSwitch';
import { useAppSelector } from '../store';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  isDevicePad,
  Text,
  useThemeColors,
  useWindow,
} from '../ui';
import { DefaultHeader } from '../ui/headers';
import { edgeSwipeOnly } from './edgeSwipeOnly';
import { NavigationService } from './NavigationService';
import { OuterSwipe } from './OuterSwipe';
import { appRoutes } from './routes';
import { screenLayout } from './screenLayout';
import { TabNavigator, useFirstTab } from './TabNavigator';

const App = createNativeStackNavigator();

NavigationService.onRouteChange(followRoute);
NavigationService.onMove(controlOfSurveyAndNavigate);

/** Phones keep their own distance from the edge. */
const titleStart = Platform.OS === 'web' ? designWidth / 20 : 4;

const tabTitles: Partial<Record<string, LanguageKey>> = {
  MainScreen: 'mainPage',
  Education: 'education',
  Search: 'search',
  Other: 'other',
};

function HomeTitle({ route }: { route: RouteProp<Record<string, object | undefined>> }) {
  const language = useLanguage();
  const colors = useThemeColors();
  const { column } = useWindow();
  const firstTab = useFirstTab();
  const shared = useSwitch(isSocialGroupsClosed) ? 'surveys' : 'socialGroups';
  const tab = getFocusedRouteNameFromRoute(route) ?? firstTab;
  return (
    <Text
      accessibilityRole="header"
      style={[
        {
          color: colors.primaryTextColor,
          fontFamily: fontFamily.bold,
          fontSize: actuatedNormalize(28),
          marginStart: titleStart,
          // The browser leaves it only half of the bar, though the middle is empty.
          minWidth: column * 0.65,
        },
        isDevicePad && { bottom: 20, height: 100, marginTop: 10 },
      ]}
    >
      {language[tabTitles[tab] ?? shared] as string}
    </Text>
  );
}

/** Everything behind the sign-in. */
export default function AppScreens() {
  useScreenTimeLog();
  const theme = useAppSelector((state) => state.settings.theme);
  return (
    <App.Navigator
      screenLayout={(screen) => (
        <>
          {Platform.OS === 'ios' && (
            <OuterSwipe isAllowed={screen.options.gestureEnabled !== false} />
          )}
          {screenLayout(screen)}
        </>
      )}
      screenOptions={{
        // Until the screen says its own; otherwise its internal name would show.
        title: '',
        headerShadowVisible: false,
        headerBackVisible: false,
        headerStyle: { backgroundColor: theme === 1 ? '#121212' : 'white' },
        headerTitleAlign: 'center',
        // iOS 26 would put a capsule of glass behind each, also behind a title, a logo and words.
        headerLeftBackgroundVisible: false,
        headerRightBackgroundVisible: false,
        ...edgeSwipeOnly,
      }}
    >
      {appRoutes.map((name) =>
        name === 'Home' ? (
          <App.Screen
            key={name}
            name={name}
            component={TabNavigator}
            options={({ route }) => DefaultHeader(<HomeTitle route={route} />, undefined, theme)}
          />
        ) : (
          <App.Screen key={name} name={name} component={screens[name]} />
        ),
      )}
    </App.Navigator>
  );
}
