import { lazy, Suspense } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { Colors, Text } from '@/core/ui';
import { appVersion } from '@/platform/appInfo';
import { useKeyboard } from '@/platform/keyboard';
import { BoardingPages } from './boarding/BoardingPages';
import { HelpButton } from './boarding/HelpButton';
import { LoadingView } from './boarding/LoadingView';
import { edge, versionHeight } from './boarding/measures';
import { loginCompleted } from './root/loginCompleted';
import { useLogin } from './useLogin';

// The boarding pages don't wait for the panels.
const loadPanels = () => import('./panels/LoginStatusSwitch');
const LoginStatusSwitch = lazy(async () => ({ default: (await loadPanels()).LoginStatusSwitch }));

/** The first screen: the boarding pages, and behind their button the ways to sign in. */
export default function Login() {
  const { loading, page, setPage, isContactUsModalOpen, setIsContactUsModalOpen, ...panels } =
    useLogin();
  const keyboard = useKeyboard();
  const { height } = useWindowDimensions();
  if (loading) return <LoadingView />;
  return (
    <View style={styles.screen}>
      <BoardingPages isBackground={page === 'login'} onLogin={() => setPage('login')} />
      {page === 'login' && (
        <Suspense>
          <Animated.View style={[StyleSheet.absoluteFill, { paddingBottom: keyboard.padding }]}>
            <LoginStatusSwitch {...panels} backFunction={setPage} loginCompleted={loginCompleted} />
          </Animated.View>
        </Suspense>
      )}
      <Image
        source={editionConfig.darkLogo}
        resizeMode="contain"
        style={[styles.logo, { top: height * 0.08 }]}
      />
      <HelpButton {...{ isContactUsModalOpen, setIsContactUsModalOpen }} />
      {!keyboard.isShown && <Text style={styles.version}>v {appVersion}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  logo: { position: 'absolute', start: edge, width: 120, height: 40 },
  version: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: versionHeight,
    lineHeight: versionHeight,
    textAlign: 'center',
    fontSize: 12,
    color: Colors.messageTextColor,
    pointerEvents: 'none',
  },
});
