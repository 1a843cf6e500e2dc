import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { AppState, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { HeaderTitle } from '@/core/ui/headers';
import { AddressPage, type PageHistory } from '@/platform/addressPage';
import { lockPortrait, unlockOrientation } from '@/platform/orientation';
import { CloseButton } from './CloseButton';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    InteractiveWebView: {
      title: string;
      playUrl: string;
      /** The user has closed the page or is back in the app. */
      onGoBack: () => void;
    };
  }
}

function closeWith(onGoBack: () => void): boolean {
  onGoBack();
  NavigationService.goBack();
  return true;
}

/** A video that is only to be had as a page of its service. */
export default function InteractiveWebView() {
  const { title, playUrl, onGoBack } = useParams('InteractiveWebView');
  const navigation = useNavigation();
  const { leave } = useLeave();
  const [isOpen, setOpen] = useState(true);
  useLayoutEffect(() => {
    navigation.setOptions({
      // A swipe would leave without telling.
      gestureEnabled: false,
      headerLeft: () => <CloseButton onPress={() => closeWith(onGoBack)} />,
      headerTitle: () => (
        <HeaderTitle leaders title={title} color="#808080" headerTitleFontSize={14} />
      ),
    });
  }, [navigation, title, onGoBack]);
  const page = useRef<PageHistory>(null);
  useScreenBackKey(() => page.current?.goBack() || closeWith(onGoBack));

  useEffect(() => {
    void unlockOrientation().catch(() => undefined);
    return () => void lockPortrait().catch(() => undefined);
  }, []);

  const follow = useEffectEvent((state: string) => {
    if (state === 'active') onGoBack();
    // A page can't be left alone in the background of a phone.
    else if (Platform.OS !== 'web' && (state === 'background' || Platform.OS === 'android')) {
      setOpen(false);
      leave();
    }
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => follow(state));
    return () => subscription.remove();
  }, []);

  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      {isOpen && <AddressPage ref={page} address={playUrl} style={styles.page} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'black', flex: 1 },
  page: { borderRadius: 7.5, flex: 1, overflow: 'hidden' },
});
