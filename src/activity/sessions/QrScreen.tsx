import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { useHeader } from '@/core/ui/headers';
import { onPresenceChange } from '@/platform/appPresence';
import { checkPermission } from '@/platform/permissions';
import { QrScanner } from '@/platform/qrScanner';
import { readSessionCode } from './sessionCode';
import { ScanMarker } from './ScanMarker';
import { sendCode } from './sendCode';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    QrScreen: { title?: string; backFunction?: () => void };
  }
}

/** Checks the user in by the code that hangs at a session's door. */
export default function QrScreen() {
  const { title, backFunction } = useParams('QrScreen');
  const { scanTheQrCode, cameraPermissionDeniedText } = useLanguage();
  const [isScanning, setIsScanning] = useState(true);
  /** The camera goes on seeing the code that is being worked on. */
  const isBusy = useRef(false);
  const { isHere } = useLeave();
  const isWatched = useIsWatched();
  const back = backFunction ?? (() => NavigationService.goBack());
  useHeader({ title: title ?? scanTheQrCode, back });

  function offerRetry(text?: string): void {
    const leave = () => void NavigationService.goBack();
    const scanAgain = () => {
      isBusy.current = false;
      setIsScanning(true);
    };
    store.dispatch(show(modals.retryError, { func1: leave, func2: scanAgain, text }));
  }

  async function read(text: string): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsScanning(false);
    const code = await readSessionCode(text);
    const reply = code && (await sendCode(code));
    if (!isHere()) return;
    if (!code || reply?.showSuccessModal === undefined) return offerRetry(reply?.refusal);
    NavigationService.goBackAndNavigate('ActivityDetail', {
      activityId: code.ActivityID,
      fromSuggested: false,
      headerShown: true,
      title: code.ActivityName,
      reset: null,
      cameFromQrScreen: true,
      SelectedUnitId: code.UnitID,
      showSuccessModal: reply.showSuccessModal,
    });
  }

  async function tellNoCamera(): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsScanning(false);
    const mayFilm = await checkPermission('camera');
    if (isHere()) offerRetry(mayFilm ? undefined : cameraPermissionDeniedText);
  }

  return (
    <View style={styles.screen}>
      {isScanning && isWatched && (
        <QrScanner onRead={(text) => void read(text)} onFail={() => void tellNoCamera()} />
      )}
      {isScanning ? <ScanMarker /> : <ActivityIndicator color="white" size={40} />}
    </View>
  );
}

/** Whether the user looks at this screen: the camera films nobody in secret. */
function useIsWatched(): boolean {
  const isFocused = useIsFocused();
  const [isPresent, setIsPresent] = useState(true);
  useEffect(() => onPresenceChange(setIsPresent), []);
  return isFocused && isPresent;
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: '#929293', flex: 1, justifyContent: 'center' },
});
