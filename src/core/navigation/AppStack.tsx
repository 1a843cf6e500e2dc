import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useLanguage, type LanguageKey } from '../language';
import { isEducationFirst, isSocialGroupsClosed } from '../session/switches';
import { useScreenTimeLog } from '../session/screenTime';
import { useAppSelector } from '../store';
import { actuatedNormalize, fontFamily, isDevicePad, Text, useThemeColors } from '../ui';
import { DefaultHeader } from '../ui/headers';
import { appRoutes, authRoutes } from './routes';
import { screenLayout, screenOf } from './screens';
import { TabNavigator } from './TabNavigator';

const Root = createNativeStackNavigator();
const Auth = createNativeStackNavigator();
const App = createNativeStackNavigator();

const tabTitles: Partial<Record<string, LanguageKey>> = {
  MainScreen: 'mainPage',
  Education: 'education',
  Search: 'search',
  Other: 'other',
};

function HomeTitle({ route }: { route: RouteProp<Record<string, object | undefined>> }) {
  const language = useLanguage();
  const colors = useThemeColors();
  useAppSelector((state) => state.customization.afterLoginCustomization);
  const tab = getFocusedRouteNameFromRoute(route) ?? (isEducationFirst() ? 'Education' : 'MainScreen');
  const shared = isSocialGroupsClosed() ? 'surveys' : 'socialGroups';
  return (
    <Text
      accessibilityRole="header"
      style={[
        {
          color: colors.primaryTextColor,
          fontFamily: fontFamily.bold,
          fontSize: actuatedNormalize(28),
          marginStart: 4,
        },
        isDevicePad && { bottom: 20, height: 100, marginTop: 10 },
      ]}
    >
      {language[tabTitles[tab] ?? shared] as string}
    </Text>
  );
}

function AuthStack() {
  return (
    <Auth.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
      {authRoutes.map((name) => (
        <Auth.Screen key={name} name={name} component={screenOf(name)} />
      ))}
    </Auth.Navigator>
  );
}

function AppScreens() {
  const theme = useAppSelector((state) => state.settings.theme);
  return (
    <App.Navigator
      screenLayout={screenLayout}
      screenOptions={{
        headerShadowVisible: false,
        headerBackVisible: false,
        headerStyle: { backgroundColor: theme === 1 ? '#121212' : 'white' },
        headerTitleAlign: 'center',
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
          <App.Screen key={name} name={name} component={screenOf(name)} />
        ),
      )}
    </App.Navigator>
  );
}

export function AppStack() {
  useScreenTimeLog();
  return (
    <Root.Navigator screenOptions={{ headerShown: false }}>
      <Root.Screen name="Auth" component={AuthStack} />
      <Root.Screen name="App" component={AppScreens} />
    </Root.Navigator>
  );
}
