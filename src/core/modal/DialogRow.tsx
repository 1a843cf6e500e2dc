import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { fontFamily, sized, Text } from '../ui';

interface Props {
  icon: ImageSourcePropType;
  label: string;
  value: number | string;
}

/** A line of a dialog: what it is about, and a figure at its end. */
export function DialogRow({ icon, label, value }: Props) {
  return (
    <View style={styles.row}>
      <Image source={icon} resizeMode="contain" tintColor="black" style={styles.icon} />
      <View style={styles.words}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  icon: { width: sized(18), height: sized(18) },
  // On a small phone the figure goes below a long label.
  words: {
    columnGap: 10,
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  label: { flexShrink: 1, color: 'black', fontSize: sized(15) },
  value: { color: 'black', fontFamily: fontFamily.semiBold, fontSize: sized(15) },
});
