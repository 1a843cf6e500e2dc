import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { actuatedNormalize, Colors, Text, Touchable, useThemeColors } from '.';
import { CheckBox } from './CheckBox';

interface Props {
  text: string;
  isTicked: boolean;
  onPress: () => void;
  /** Can't be ticked; a tap tells why. */
  isBarred?: boolean;
  /** Stands between the box and the text. */
  children?: ReactNode;
}

/** Something to tick, with its text. */
export function CheckRow({ text, isTicked, onPress, isBarred, children }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      onPress={onPress}
      style={styles.row}
    >
      <CheckBox isTicked={isTicked} />
      {children}
      <Text
        numberOfLines={3}
        style={[styles.text, { color: isBarred ? Colors.primaryGray : primaryTextColor }]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: actuatedNormalize(12),
    paddingVertical: actuatedNormalize(8),
  },
  text: { flex: 1, fontSize: actuatedNormalize(16) },
});
