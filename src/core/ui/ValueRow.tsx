import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { fontFamily, sized, Text, textEnd, useThemeColors } from '.';

interface Props {
  icon?: ImageSourcePropType;
  label: string;
  value: ReactNode;
  /** Stands below both. */
  children?: ReactNode;
}

export function ValueRow({ icon, label, value, children }: Props) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.line}>
        {icon && <Image source={icon} resizeMode="contain" tintColor={color} style={styles.icon} />}
        <Text style={[styles.label, { color }]}>{label}</Text>
        <Text style={[styles.value, { color }]}>{value}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, gap: 8, marginHorizontal: 20, paddingVertical: 12 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  icon: { height: 18, width: 18 },
  label: { flex: 1, fontSize: sized(15) },
  value: {
    flexShrink: 0,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
    maxWidth: '55%',
    textAlign: textEnd,
  },
});
