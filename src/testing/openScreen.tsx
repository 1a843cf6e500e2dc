import { act, render } from '@testing-library/react';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, type ReactElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { registerFeatures, screens } from '@/core/feature';
import { languageTypes, setLanguage } from '@/core/language';
import { sharedDialogs } from '@/core/modal/dialogs';
import { ModalHost } from '@/core/modal/ModalHost';
import { NavigationService } from '@/core/navigation';
import {
  appRoutes,
  authRoutes,
  tabRoutes,
  type ParamsOf,
  type RouteName,
} from '@/core/navigation/routes';
import { Screens } from '@/core/navigation/Screens';
import { restoreState, store } from '@/core/store';
import { initialState } from '@/core/store/reducer';
import { Text } from '@/core/ui';

registerFeatures([{ dialogs: sharedDialogs }]);

const screenMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** Another screen: only its route's name. */
function StandIn() {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  return <Text>{useRoute().name}</Text>;
}

const Surroundings = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={screenMetrics}>{children}</SafeAreaProvider>
  </Provider>
);

// Each test starts with a fresh store, in English: it signs in, and chooses otherwise, by itself.
beforeEach(() => {
  store.dispatch(restoreState(initialState));
  setLanguage(languageTypes.english);
});

const isTab = (name: string) => (tabRoutes as readonly string[]).includes(name);

/**
 * Draws the app with one of its screens open, above the tabs. The test registers the feature that
 * has it; every other screen is drawn as the name of its route.
 */
export function openScreen<R extends RouteName>(name: R, params?: ParamsOf<R>) {
  const missing = [...authRoutes, ...tabRoutes, ...appRoutes].filter((route) => !screens[route]);
  registerFeatures([{ screens: Object.fromEntries(missing.map((route) => [route, StandIn])) }]);
  const home = { name: 'Home', ...(isTab(name) && { params: { screen: name, params } }) };
  const routes = isTab(name) ? [home] : [home, { name, params }];
  const app = { name: 'App', state: { index: routes.length - 1, routes } };
  const drawn = render(<Screens />, { wrapper: Surroundings });
  act(() => NavigationService.reset({ index: 0, routes: [app] }));
  return drawn;
}

/** Draws a part of a screen, with the dialogs that it shows; without one, only those. */
export function drawPart(part: ReactElement | null = null) {
  return render(part, {
    wrapper: ({ children }) => (
      <Surroundings>
        <ModalHost />
        {children}
      </Surroundings>
    ),
  });
}
