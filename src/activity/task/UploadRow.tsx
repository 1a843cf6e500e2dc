import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, Text, Touchable, useThemeColors } from '@/core/ui';
import { ProgressBar } from '@/core/ui/ProgressBar';
import type { Upload } from './useUpload';

interface Props {
  upload: Upload;
  onCancel: () => void;
}

/** A file on its way, where it will stand once it is there. */
export function UploadRow({ upload: { name, part }, onCancel }: Props) {
  const { downloadCancel } = useLanguage();
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.main}>
        <Text numberOfLines={2} style={{ color }}>
          {name}
        </Text>
        <ProgressBar
          colors={[Colors.progressStartColor, Colors.progressEndColor]}
          percentage={Math.round(part * 100)}
        />
      </View>
      <Touchable onPress={onCancel} style={styles.cancel}>
        <Text style={{ color }}>{downloadCancel}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    padding: actuatedNormalize(10),
  },
  main: { flex: 1, gap: 6 },
  cancel: { justifyContent: 'center', minHeight: 44 },
});
