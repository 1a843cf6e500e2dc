import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, Text, Touchable, useThemeColors } from '@/core/ui';
import { Loading } from '@/core/ui/Loading';
import { WebPage } from '@/platform/webPage';
import { findTeaser } from './teaser/findTeaser';
import { teaserPage } from './teaser/teaserPage';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    BrowseWebView: { language?: number | string };
  }
}

const leave = () => void NavigationService.navigate('Login');

/** The edition's teaser video, or why there is none. */
function useTeaser(): string | undefined {
  const params = useParams('BrowseWebView');
  const [nonce] = useState(Math.random);
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let isShown = true;
    findTeaser(params.language, nonce).then(
      (found) => isShown && setAddress(found),
      () => {
        if (!isShown) return;
        leave();
        store.dispatch(show(modals.error, { text: language.unexpectedError }));
      },
    );
    return () => {
      isShown = false;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- one video for each opening
  }, []);
  return address;
}

/** Shows, before anybody signs in, what the app is like. */
export default function BrowseWebView() {
  const { teaserVideo = 'Teaser video' } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  useScreenBackKey(() => {
    leave();
    return true;
  });
  const address = useTeaser();
  if (!address) return <Loading />;
  return (
    <SafeAreaView style={[styles.screen, { backgroundColor }]}>
      <WebPage
        html={teaserPage(teaserVideo, address)}
        baseOrigin=""
        scrollEnabled
        playsVideo
        onMessage={ignore}
        onLeave={ignore}
        style={styles.screen}
      />
      {Platform.OS !== 'android' && <CloseControl />}
    </SafeAreaView>
  );
}

const ignore = () => undefined;

/** Android has a key for it. */
function CloseControl() {
  const { downloadModalClose } = useLanguage();
  return (
    <Touchable style={styles.close} accessibilityLabel={downloadModalClose} onPress={leave}>
      <Text style={styles.cross}>x</Text>
    </Touchable>
  );
}

const closeSize = designWidth / 10;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: closeSize,
    height: closeSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomStartRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  cross: { color: 'white', fontSize: actuatedNormalize(30), lineHeight: actuatedNormalize(30) },
});
