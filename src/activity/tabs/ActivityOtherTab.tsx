import { FlatList, StyleSheet } from 'react-native';
import { ActivityOtherTabs } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { OtherMenu } from './useOtherMenu';

interface Entry {
  key: string;
  title: string;
  open: () => void;
}

/** The extras of the activity, or one of them that has no screen of its own. */
export function ActivityOtherTab({ rows, resources, selected, open }: OtherMenu) {
  const language = useLanguage();
  const entries: Entry[] =
    selected?.index === ActivityOtherTabs.resources
      ? resources.map(({ id, attachmentName, fileUrl }) => ({
          key: String(id),
          title: attachmentName,
          open: () => handleLinkAndNavigate(fileUrl),
        }))
      : rows.map((row) => ({
          key: row.title,
          title: language[row.title] ?? '',
          open: () => open(row),
        }));
  return (
    <FlatList
      data={entries}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => <Row {...item} />}
    />
  );
}

function Row({ title, open }: Omit<Entry, 'key'>) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable onPress={open} style={styles.row}>
      <Text style={[styles.title, { color: primaryTextColor }]}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: designWidth / 18, paddingVertical: actuatedNormalize(8) },
  row: { justifyContent: 'center', minHeight: actuatedNormalize(48) },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
