/*
 * Draws one option of a radio group: a ring, a label and whatever is put below the label. It keeps
 * no state: the parent says whether it is chosen and hears of a tap through `onChoose`. The
 * children lie inside the touchable row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontFamily, StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';
import { Ring } from '@/core/ui/Ring';

interface Props {
  label: string;
  isChosen: boolean;
  onChoose: () => void;
  /** Below the label. */
  children?: ReactNode;
}

export function ChoiceRow({ label, isChosen, onChoose, children }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onChoose}
      style={styles.row}
    >
      <Ring isChosen={isChosen} />
      <View style={styles.content}>
        <Text style={[styles.label, { color }]}>{label}</Text>
        {children}
      </View>
    </Touchable>
  );
}

/**
 * `minHeight` keeps a row with a short label tall enough to tap, and `flex: 1` gives the content
 * the width left beside the ring.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, minHeight: 44, paddingVertical: 11 },
  content: { flex: 1, gap: 4 },
  label: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.optionText },
});
