import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  Text,
  textEnd,
  Touchable,
  useThemeColors,
} from '@/core/ui';

/** Rows that belong together, with a line below. */
export function Section({ children }: { children: ReactNode }) {
  const { questionSeperator: borderBottomColor } = useThemeColors();
  return <View style={[styles.section, { borderBottomColor }]}>{children}</View>;
}

interface Props {
  icon?: ImageSourcePropType;
  label?: string;
  /** A text, or what is drawn in its place. */
  children?: ReactNode;
  /** It goes on with what the row above has begun. */
  isFaint?: boolean;
}

/** A picture, what it is about, and how that is here. */
export function AboutRow({ icon, label, children, isFaint }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const isText = typeof children === 'string' || typeof children === 'number';
  return (
    <View style={[styles.row, isFaint && styles.faint]}>
      {icon ? (
        <Image source={icon} tintColor={color} style={styles.icon} />
      ) : (
        <View style={styles.icon} />
      )}
      {label !== undefined && <Text style={[styles.label, { color }]}>{label}</Text>}
      <View style={styles.value}>
        {isText ? <Text style={[styles.text, { color }]}>{children}</Text> : children}
      </View>
    </View>
  );
}

/** What stands in a row and leads on. */
export const AboutLink = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Touchable accessibilityRole="link" onPress={onPress} style={styles.link}>
    <Text style={[styles.text, styles.linkText]}>{children}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  section: {
    borderBottomWidth: 1,
    gap: actuatedNormalize(9),
    paddingVertical: actuatedNormalize(13),
  },
  row: { flexDirection: 'row', gap: 10 },
  faint: { opacity: 0.6 },
  icon: { height: 18, marginTop: 1, width: 18 },
  label: { flexShrink: 1, fontSize: actuatedNormalize(15) },
  value: {
    alignItems: 'flex-end',
    flexGrow: 1,
    flexShrink: 1,
    gap: 10,
    maxWidth: '60%',
    marginStart: 'auto',
  },
  // Its neighbours are as far away as other texts, though a finger needs more room.
  link: { marginVertical: -5, maxWidth: '100%', paddingVertical: 5 },
  linkText: { color: Colors.linkColor },
  text: {
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(15),
    maxWidth: '100%',
    textAlign: textEnd,
  },
});
