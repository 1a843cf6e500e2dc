import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { isActivityBetween } from '@/core/rules';
import { store } from '@/core/store';
import { deleteActivityAnnouncement } from '@/core/store/activityAnnouncement';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { getAnnouncementsForActivities, readAndConfirmAnnouncement } from '@/net/notifications';
import type { AnnouncementRecord } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { AnnouncementButtons } from './AnnouncementButtons';
import { AnnouncementText } from './AnnouncementText';
import { useConfirming } from './useConfirming';

interface FromList {
  item: AnnouncementRecord;
  readAndConfirmAnnouncement: () => void;
  itemFromActivity?: undefined;
}
/** What an activity announces, one after the other. */
interface FromActivity {
  item?: undefined;
  itemFromActivity: readonly AnnouncementRecord[];
  index: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Announcement: (FromList | FromActivity) & { willBeBackIcon: boolean };
  }
}

export default function Announcement() {
  const params = useParams('Announcement');
  const { announcement } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({
    title: announcement,
    titleSize: actuatedNormalize(26),
    back: params.willBeBackIcon ? undefined : false,
  });
  // Only what is on the screen leads away.
  useScreenBackKey(() => true);

  const item = params.item ?? params.itemFromActivity[params.index]!;
  const { id, title, startDate, endDate, body } = item;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <AnnouncementText
        key={id}
        title={title}
        startDate={startDate}
        endDate={endDate}
        html={body}
      />
      {params.item ? <ListButtons {...params} /> : <ActivityButtons {...params} />}
    </View>
  );
}

function ListButtons({ item, readAndConfirmAnnouncement: confirm }: FromList) {
  if (item.approved || !isActivityBetween(item.startDate, item.endDate)) return null;
  return (
    <AnnouncementButtons
      asksForWord={item.canBeApproved === true}
      onConfirm={confirm}
      onCancel={item.notContinueWithoutApprove ? undefined : () => void NavigationService.goBack()}
    />
  );
}

/** The server no longer asks for it: it has the user's word, or the announcement is gone. */
async function isSettled(id: number): Promise<boolean> {
  const { data } = await getAnnouncementsForActivities();
  return !data.some((entry) => entry.id === id && !entry.approved);
}

function ActivityButtons({ itemFromActivity, index }: FromActivity) {
  const navigation = useNavigation();
  const { isHere, leave } = useLeave();
  const { id, canBeApproved, notContinueWithoutApprove } = itemFromActivity[index]!;
  const { isBusy, mayLeave, send } = useConfirming(id);
  const isHeld = notContinueWithoutApprove === true && !mayLeave;
  const letGo = useHeldScreen(isHeld, { isDuty: true });
  const isLast = index === itemFromActivity.length - 1;
  const showNext = () => navigation.setParams({ index: index + 1 } as never);

  const confirm = async () => {
    const isDone = await send(() =>
      bringTo(
        () => readAndConfirmAnnouncement(id),
        () => isSettled(id),
      ),
    );
    if (!isDone) return;
    store.dispatch(deleteActivityAnnouncement(id));
    if (!isHere()) return;
    if (!isLast) return showNext();
    letGo();
    if (NavigationService.returnToHeld()) return;
    void NavigationService.navigate('Home', { screen: 'Education' });
  };
  return (
    <AnnouncementButtons
      asksForWord={canBeApproved === true}
      disabled={isBusy}
      onConfirm={() => void confirm()}
      // What nobody has agreed to is offered again with the activity.
      onCancel={isHeld ? undefined : isLast ? leave : showNext}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
