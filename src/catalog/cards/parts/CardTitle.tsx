/*
 * Writes a card's title in white bold letters, cut off after the given number of lines, in one of
 * two sizes.
 */
import { StyleSheet } from 'react-native';
import { fontFamily, StyleVariables, Text } from '@/core/ui';

interface Props {
  children: string;
  lines: number;
  isSmall?: boolean;
}

export const CardTitle = ({ children, lines, isSmall }: Props) => (
  <Text
    android_hyphenationFrequency="normal"
    numberOfLines={lines}
    style={[styles.title, isSmall && styles.small]}
  >
    {children}
  </Text>
);

const large = StyleVariables.cardHeaderText;
const small = StyleVariables.smallCardHeaderText;

/**
 * The small style replaces the line height too, or small letters would keep the wide line spacing
 * of large ones.
 */
const styles = StyleSheet.create({
  title: {
    color: 'white',
    fontFamily: fontFamily.bold,
    fontSize: large,
    lineHeight: Math.round(large * 1.22),
  },
  small: { fontSize: small, lineHeight: Math.round(small * 1.2) },
});
