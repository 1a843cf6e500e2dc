import {
  DefaultTheme,
  getStateFromPath,
  NavigationContainer,
  type LinkingOptions,
  type NavigatorScreenParams,
  type ParamListBase,
} from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { Platform, StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { startBackKey } from '@/platform/back';
import { afterDrawing } from '@/platform/drawing';
import { lockPortrait } from '@/platform/orientation';
import { takeStartLink } from '@/platform/startLink';
import { Part } from './feature';
import { NavigationService } from './navigation';
import { AppStack } from './navigation/AppStack';
import { store } from './store';
import { closeActiveTooltip } from './store/tooltip';
import { isRTL, useIsDark, useThemeColors, windowHeight, windowWidth } from './ui';

/** The one screen that a link opens; its query becomes the screen's parameters. */
type Links = { Auth: NavigatorScreenParams<{ Login: object | undefined }> };

const linking = {
  prefixes: ['zivovezizi://', 'ravoke://', 'ravokewu://', 'ravokefi://', 'daduzezuziruz://'],
  config: { screens: { Auth: { screens: { Login: '' } } } },
} satisfies LinkingOptions<Links>;

/** A browser window is all the app's until it is measured; the first drawing doesn't wait for that. */
const wholeWindow = {
  frame: { x: 0, y: 0, width: windowWidth, height: windowHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

function closeTooltip(): void {
  const isOpen = Object.values(store.getState().tooltip.tooltips).some(Boolean);
  if (isOpen) store.dispatch(closeActiveTooltip());
}

/** The root: the screens, and above them the dialogs, the overlays and the mini player. */
export function AppRoot() {
  const colors = useThemeColors();
  const isDark = useIsDark();
  const theme = useMemo(
    () => ({
      ...DefaultTheme,
      dark: isDark,
      colors: { ...DefaultTheme.colors, background: colors.backgroundColor },
    }),
    [colors, isDark],
  );
  // A browser has no link events: the address that opened the page is the link.
  const [startState] = useState(() => {
    const link = takeStartLink();
    return link === undefined ? undefined : getStateFromPath<Links>(link, linking.config);
  });

  useEffect(() => {
    void lockPortrait().catch(() => undefined);
  }, []);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? wholeWindow}>
      <View
        // The browser's layout follows this; phones turn by themselves.
        {...(Platform.OS === 'web' && { dir: isRTL ? 'rtl' : 'ltr' })}
        style={[styles.root, { backgroundColor: colors.backgroundColor }]}
        onTouchStart={closeTooltip}
        onTouchMove={closeTooltip}
        onPointerDown={closeTooltip}
      >
        <StatusBar
          translucent
          backgroundColor="transparent"
          barStyle={Platform.OS === 'ios' && !isDark ? 'dark-content' : 'light-content'}
        />
        <Part name="ModalHost" />
        <NavigationContainer<ParamListBase>
          ref={NavigationService.setTopLevelNavigator}
          direction={isRTL ? 'rtl' : 'ltr'}
          linking={Platform.OS === 'web' ? undefined : (linking as LinkingOptions<ParamListBase>)}
          initialState={startState}
          documentTitle={{ enabled: false }}
          theme={theme}
          onReady={() => void afterDrawing().then(() => startBackKey(NavigationService.goBack))}
        >
          <AppStack />
        </NavigationContainer>
        <Part name="AwardsOverlay" />
        <Part name="CongratsOverlay" />
        <Part name="DetachedVideo" />
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
