import { FlatList, Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { ActivityOtherTabs } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  designHeight,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { AttachmentRecord } from '@/net/records';
import { AttachmentRow } from '@/players';
import type { OtherMenuRow } from './otherMenu';
import type { OtherMenu } from './useOtherMenu';

const { myNotes, courseSummary, askQuestionAndShare, users, resources } = ActivityOtherTabs;
const icons: Record<number, ImageSourcePropType> = {
  [myNotes]: require('@assets/images/noteIcon.png'),
  [courseSummary]: require('@assets/images/bookIcon.png'),
  [askQuestionAndShare]: require('@assets/images/commentIcon.png'),
  [users]: require('@assets/images/sharedIcon.png'),
  [resources]: require('@assets/images/folderIcon.png'),
};

/** The extras of the activity, or one of them that has no screen of its own. */
export function ActivityOtherTab({ rows, resources: files, selected, open }: OtherMenu) {
  if (selected?.index === resources) return <ActivityResourcesList resources={files} />;
  return (
    <FlatList
      data={rows}
      keyExtractor={({ title }) => title}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => <MenuRow row={item} onPress={() => open(item)} />}
    />
  );
}

function MenuRow({ row, onPress }: { row: OtherMenuRow; onPress: () => void }) {
  const language = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image
        source={icons[row.index]}
        resizeMode="contain"
        tintColor={primaryTextColor}
        style={styles.icon}
      />
      <Text style={[styles.title, { color: primaryTextColor }]}>{language[row.title]}</Text>
    </Touchable>
  );
}

const ActivityResourcesList = ({ resources: files }: { resources: AttachmentRecord[] }) => (
  <FlatList
    data={files}
    keyExtractor={({ id }, index) => `${id}/${index}`}
    contentContainerStyle={[styles.list, styles.files]}
    renderItem={({ item }) => <AttachmentRow item={item} />}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: designWidth / 18, paddingVertical: actuatedNormalize(8) },
  files: { gap: actuatedNormalize(10), paddingBottom: designHeight / 25 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: actuatedNormalize(48),
  },
  icon: { height: actuatedNormalize(18), width: actuatedNormalize(18) },
  title: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
