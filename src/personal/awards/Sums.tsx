import { StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/core/ui';

interface Props {
  reached: number;
  needed: number;
  /** Of what is reached; the rest is gray. */
  color: string;
  restColor: string;
  style?: TextStyle;
}

/** How much of how much; read from the left in every language. */
export const Sums = ({ reached, needed, color, restColor, style }: Props) => (
  <Text style={[styles.sums, { color: restColor }, style]}>
    <Text style={{ color }}>{reached}</Text>
    {` / ${needed}`}
  </Text>
);

const styles = StyleSheet.create({ sums: { textAlign: 'center', writingDirection: 'ltr' } });
