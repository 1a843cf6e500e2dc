import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type LinkingOptions,
  type NavigatorScreenParams,
  type ParamListBase,
} from '@react-navigation/native';
import { useEffect, useLayoutEffect, useMemo, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { takeFocused } from '@/platform/keptFocus';
import { onLink, openingLink } from '@/platform/links';
import { PageFailure } from '@/platform/pageFailure';
import { Part } from '../feature';
import { ModalHost } from '../modal/ModalHost';
import { useIsRestartWaiting } from '../session/restart';
import { isRTL, useIsDark, useThemeColors } from '../ui';
import { pageFailure } from '../ui/PageFailureView';
import { AppStack } from './AppStack';
import { onceClear } from './arrivals';
import { useIsCovered } from './covers';
import { NavigationService } from './NavigationService';
import { WaitingRestart } from './WaitingRestart';

/** The one screen that a link opens; its query becomes the screen's parameters. */
const linking = {
  prefixes: ['zivovezizi://', 'ravoke://', 'ravokewu://', 'ravokefi://', 'daduzezuziruz://'],
  config: { screens: { Auth: { screens: { Login: '' } } } },
  getInitialURL: openingLink,
  subscribe: (follow) => onLink((address) => void onceClear(() => follow(address))),
} satisfies LinkingOptions<{ Auth: NavigatorScreenParams<{ Login: object | undefined }> }>;

/** The screens, and above them the dialogs, the overlays and the mini player. */
export function Screens() {
  const colors = useThemeColors();
  const isDark = useIsDark();
  const isRestartWaiting = useIsRestartWaiting();
  const navigator = useNavigationContainerRef<ParamListBase>();
  // The container hands itself out anew with each drawing, also that of a root view about to go.
  useLayoutEffect(() => NavigationService.setTopLevelNavigator(navigator), [navigator]);
  const theme = useMemo(
    () => ({
      ...DefaultTheme,
      dark: isDark,
      colors: {
        ...DefaultTheme.colors,
        background: colors.backgroundColor,
        text: colors.primaryTextColor,
      },
    }),
    [colors, isDark],
  );
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <PageFailure.Provider value={pageFailure}>
        {/* A dialog would lie above the notice, and act for a session that has ended. */}
        {!isRestartWaiting && <ModalHost />}
        <Behind>
          <NavigationContainer<ParamListBase>
            ref={navigator}
            direction={isRTL ? 'rtl' : 'ltr'}
            linking={Platform.OS === 'web' ? undefined : (linking as LinkingOptions<ParamListBase>)}
            documentTitle={{ enabled: false }}
            theme={theme}
            onReady={NavigationService.catchUp}
          >
            <AppStack />
          </NavigationContainer>
        </Behind>
        <Part name="AwardsOverlay" />
        <Part name="CongratsOverlay" />
        <Part name="DetachedVideo" />
        <Part name="ContentView" />
        <Part name="SilentReCaptcha" />
        <WaitingRestart />
      </PageFailure.Provider>
    </SafeAreaProvider>
  );
}

/** Android's screen reader and a browser's keys would go on from a cover to the screens that it hides. */
function Behind({ children }: { children: ReactNode }) {
  const isCovered = useIsCovered();
  useEffect(() => (isCovered ? takeFocused() : undefined), [isCovered]);
  return (
    <View
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      {...(Platform.OS === 'web' && { inert: isCovered })}
      // Without a view of its own at times, the screens would move from one to another.
      collapsable={false}
      style={styles.screens}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
