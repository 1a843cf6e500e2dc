import { StyleSheet, View } from 'react-native';
import { LogPagesEnumaration } from '@/core/enumerations';
import type { ActivityRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { EmbeddedPage } from '@/posts';
import { CoverPicture } from './CoverPicture';

/** The video that presents the activity. */
export function Teaser({ activity }: { activity: ActivityRecord }) {
  const { teaserAddress, objectID: ObjectID, largeImageFileName } = activity;
  const Page = LogPagesEnumaration.Egitim_Teaseri;
  const log = () => sendClickUserLog({ ItemOrder: 0, Page, ObjectID });
  return (
    <View style={styles.area}>
      <CoverPicture path={largeImageFileName} />
      <EmbeddedPage key={teaserAddress} address={teaserAddress} onTouch={log} />
    </View>
  );
}

const styles = StyleSheet.create({ area: { backgroundColor: 'black', flex: 1 } });
