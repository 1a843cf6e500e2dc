import { useContext, useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { onPresenceChange } from '@/platform/appPresence';
import { useLanguage } from '../../language';
import { store } from '../../store';
import { hide } from '../../store/modal';
import { designHeight } from '../../ui';
import { pictureOfAppIcon } from '../appIcons';
import { dialog } from '../dialog';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';
import { DialogRequest, useHeldDialog } from '../useHeldDialog';

interface InfoData {
  header?: string;
  text?: string;
  buttonText?: string;
  func?: () => void;
  /** The button leaves the dialog open. */
  notHide?: boolean;
  centeredItems?: boolean;
  hasLightButton?: boolean;
  smallSpaceHeaderBetweenText?: boolean;
  /** Name of the launcher icon to show. */
  iconChange?: string;
  /** Seconds after which the dialog closes itself. */
  countdownTimer?: number;
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    info: InfoData;
    /** An `info` that only its button closes. */
    lockedInfo: InfoData;
    forcedUpdate: InfoData & {
      /** Finds out whether the update is still demanded, and closes the dialog if not. */
      askAgain?: () => void;
    };
  }
}

export function InfoModal({ data }: { data: DataOf<'info'> }) {
  const { ok } = useLanguage();
  const { header, text, iconChange, func, notHide } = data;
  useClosingAfter(data.countdownTimer);

  const centered = data.centeredItems && styles.centered;
  const close = () => (notHide ? func?.() : runThenHide(func));
  return (
    <DialogCard
      buttons={
        <DialogButton
          label={data.buttonText || ok}
          look={data.hasLightButton ? 'outlined' : 'main'}
          onPress={close}
        />
      }
    >
      {!!iconChange && (
        <Image source={pictureOfAppIcon(iconChange)} style={styles.icon} resizeMode="contain" />
      )}
      {!!header && (
        <DialogHeader style={[centered, data.smallSpaceHeaderBetweenText && styles.closeHeader]}>
          {header}
        </DialogHeader>
      )}
      {!!text && (
        <DialogText
          numberOfLines={15}
          style={[centered, data.smallSpaceHeaderBetweenText && styles.closeText]}
        >
          {text}
        </DialogText>
      )}
    </DialogCard>
  );
}

export const LockedInfoModal = dialog(LockedInfo, { locked: true });

/** What its button does must not get lost under whatever comes. */
function LockedInfo({ data }: { data: DataOf<'lockedInfo'> }) {
  useHeldDialog(true);
  return <InfoModal data={data} />;
}

/** Only the app's update leads on from here, so the button never closes it. */
export const ForcedUpdateModal = dialog(ForcedUpdate, { locked: true });

function ForcedUpdate({ data }: { data: DataOf<'forcedUpdate'> }) {
  useHeldDialog(true);
  const { askAgain } = data;
  useEffect(() => {
    if (!askAgain) return;
    const timer = setInterval(askAgain, 60_000);
    const stopListening = onPresenceChange((isPresent) => isPresent && askAgain());
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [askAgain]);
  return <InfoModal data={{ ...data, notHide: true }} />;
}

function useClosingAfter(seconds?: number): void {
  const request = useContext(DialogRequest);
  useEffect(() => {
    if (!seconds) return;
    const timer = setTimeout(() => store.dispatch(hide(request)), seconds * 1000);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- counts from the opening, once
  }, []);
}

const styles = StyleSheet.create({
  icon: { width: 80, height: 80, marginTop: 12, borderRadius: 8, alignSelf: 'center' },
  centered: { textAlign: 'center' },
  closeHeader: { marginBottom: 0 },
  closeText: { marginTop: designHeight / 160 },
});
