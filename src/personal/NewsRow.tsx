import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  /** Stands in the narrow column before the texts. */
  mark: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

export function NewsRow({ mark, onPress, children }: Props) {
  const { questionSeperator: borderBottomColor } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={[styles.row, { borderBottomColor }]}>
      <View style={styles.mark}>{mark}</View>
      <View style={styles.texts}>{children}</View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    marginEnd: '5%',
    paddingVertical: actuatedNormalize(14),
  },
  mark: { alignItems: 'center', paddingTop: actuatedNormalize(5), width: actuatedNormalize(30) },
  texts: { flex: 1, gap: actuatedNormalize(4) },
});
