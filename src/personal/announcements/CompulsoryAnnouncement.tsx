import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { CloseIcon } from '@/core/modal/CloseIcon';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, designWidth, Touchable, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { Loading } from '@/core/ui/Loading';
import { getAnnouncementQueue, readAndConfirmAnnouncement } from '@/net/notifications';
import type { CompulsoryAnnouncementItem } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { AnnouncementButtons } from './AnnouncementButtons';
import { AnnouncementText } from './AnnouncementText';
import { useConfirming } from './useConfirming';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CompulsoryAnnouncement: { item: CompulsoryAnnouncementItem };
  }
}

/** Answers what is left to read, unless nobody waits for it any more. */
async function confirmed(
  id: number,
  isAwaited: () => boolean,
): Promise<CompulsoryAnnouncementItem[]> {
  let queue: CompulsoryAnnouncementItem[] | undefined;
  await bringTo(
    () => readAndConfirmAnnouncement(id),
    async () => {
      queue = await getAnnouncementQueue();
      return queue.every(({ annID }) => annID !== id);
    },
  );
  if (queue || !isAwaited()) return queue ?? [];
  // Without an answer the next check asks again.
  return getAnnouncementQueue().catch(() => []);
}

/** What the company wants read before anything else, until nothing of it is left. */
export default function CompulsoryAnnouncement() {
  const { item } = useParams('CompulsoryAnnouncement');
  const { annID, name, startDate, endDate, message, mustApprove, mustReadBeforeClose } = item;
  const navigation = useNavigation();
  const { isHere, leave } = useLeave();
  const { backgroundColor } = useThemeColors();
  const { isBusy: loading, mayLeave, send } = useConfirming(annID);
  const isHeld = mustReadBeforeClose === true && !mayLeave;
  useCloseableHeader(!isHeld);
  useHeldScreen(isHeld, { isDuty: true });

  const confirm = async () => {
    let next: CompulsoryAnnouncementItem | undefined;
    const isDone = await send(async () => {
      [next] = await confirmed(annID, isHere);
    }, true);
    if (!isDone) return;
    if (next) navigation.setParams({ item: next } as never);
    else leave();
  };
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {loading ? (
        <Loading />
      ) : (
        <AnnouncementText
          key={annID}
          title={name}
          startDate={startDate}
          endDate={endDate}
          html={message}
        />
      )}
      <AnnouncementButtons
        asksForWord={mustApprove === true}
        disabled={loading}
        onConfirm={() => void confirm()}
      />
    </View>
  );
}

/** Neither the back key nor a swipe leads out, only the cross where there is one. */
function useCloseableHeader(canClose: boolean): void {
  const { announcement, back } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const navigation = useNavigation();
  useHeader({ title: announcement, titleSize: actuatedNormalize(26), back: false });
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () =>
        canClose && (
          <Touchable
            accessibilityLabel={back}
            hitSlop={12}
            onPress={() => navigation.goBack()}
            style={styles.close}
          >
            <CloseIcon size={17} color={color} />
          </Touchable>
        ),
    });
  }, [navigation, canClose, announcement, back, color]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: { marginStart: designWidth / 18 },
});
