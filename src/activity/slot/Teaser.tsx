import { Image, StyleSheet } from 'react-native';
import { initialLogObject, LogPagesEnumaration } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { actuatedNormalize, Touchable } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { CoverPicture } from './CoverPicture';

/** The video that presents the activity. */
export function Teaser({ activity }: { activity: ActivityRecord }) {
  const { teaser } = useLanguage();
  const open = () => {
    const Page = LogPagesEnumaration.Egitim_Teaseri;
    sendClickUserLog({ ...initialLogObject, ItemOrder: 0, Page, ObjectID: activity.objectID });
    handleLinkAndNavigate(activity.teaserAddress);
  };
  return (
    <Touchable accessibilityLabel={teaser} onPress={open} style={styles.area}>
      <CoverPicture path={activity.largeImageFileName} />
      <Image
        source={require('@assets/images/playCircleIcon.png')}
        resizeMode="contain"
        tintColor="white"
        style={styles.icon}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', backgroundColor: 'black', flex: 1, justifyContent: 'center' },
  icon: { height: actuatedNormalize(56), width: actuatedNormalize(56) },
});
