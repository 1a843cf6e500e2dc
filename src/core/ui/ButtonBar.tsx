import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '.';

/** Stays in sight below a page. */
export function ButtonBar({ children }: { children: ReactNode }) {
  const { backgroundColor, questionSeperator: borderColor } = useThemeColors();
  const paddingBottom = useSafeAreaInsets().bottom + 10;
  return (
    <View style={[styles.bar, { backgroundColor, borderColor, paddingBottom }]}>{children}</View>
  );
}

interface Props {
  text: string;
  onPress: () => void;
  look?: 'filled' | 'outlined' | 'blue' | 'green';
  place?: 'start' | 'end' | 'whole';
  disabled?: boolean;
  /** Looks as if it were disabled. */
  isDimmed?: boolean;
}

export function BarButton(props: Props) {
  const { text, onPress, look = 'filled', place = 'whole', disabled, isDimmed = disabled } = props;
  const { primaryTextColor, secondaryTextColor } = useThemeColors();
  const [color, backgroundColor, borderColor] = {
    filled: [secondaryTextColor, primaryTextColor, primaryTextColor],
    outlined: [primaryTextColor, 'transparent', primaryTextColor],
    green: ['white', Colors.taskCompleteButtonColor, Colors.taskCompleteButtonColor],
    blue: ['white', Colors.unitTouchableTextColor, Colors.unitTouchableTextColor],
  }[look];
  return (
    <Touchable
      disabled={disabled}
      style={[
        styles.button,
        styles[place],
        { backgroundColor, borderColor },
        isDimmed && styles.dimmed,
      ]}
      onPress={onPress}
    >
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 10,
  },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 46,
    minWidth: 110,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  start: {},
  end: { marginStart: 'auto' },
  whole: { flexGrow: 1 },
  dimmed: { opacity: 0.4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: sized(16), textAlign: 'center' },
});
