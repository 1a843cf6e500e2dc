import { ScrollView, StyleSheet } from 'react-native';
import { actuatedNormalize, StyleVariables, Text, Touchable, useThemeColors } from '.';
import { RadioButton } from './RadioButton';

interface Props {
  options: readonly { id: number; text: string }[];
  selected?: number;
  onChoose: (id: number) => void;
  /** A line after every second row. */
  inPairs?: boolean;
}

/** A page of choices, of which one counts. */
export function RadioList({ options, selected, onChoose, inPairs }: Props) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.list}>
      {options.map(({ id, text }, place) => (
        <Touchable
          key={id}
          accessibilityRole="radio"
          aria-checked={id === selected}
          onPress={() => onChoose(id)}
          style={[styles.row, inPairs && place % 2 === 1 && [styles.lastOfPair, { borderColor }]]}
        >
          <RadioButton selected={id === selected} />
          <Text numberOfLines={3} style={[styles.text, { color }]}>
            {text}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: '5%' },
  row: {
    minHeight: actuatedNormalize(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 8,
  },
  lastOfPair: { borderBottomWidth: 1 },
  text: { flex: 1, fontSize: StyleVariables.cancelText },
});
