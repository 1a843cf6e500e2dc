/*
 * Draws one option of a single choice as a row with a radio button, a name and perhaps a detail.
 * It keeps no state: a press only calls onPress, and the mark moves when the owner passes another
 * isChosen.
 */
import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, GreyText, Text, Touchable, useThemeColors } from '@/core/ui';
import { RadioButton } from '@/core/ui/RadioButton';

interface Props {
  name: string;
  detail?: string;
  isChosen: boolean;
  /**
   * Besides being passed to Touchable, this fades the whole row to half opacity.
   */
  disabled?: boolean;
  onPress: () => void;
}

export function ChoiceRow({ name, detail, isChosen, disabled, onPress }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      <RadioButton selected={isChosen} />
      <View style={styles.texts}>
        <Text style={[styles.name, { color }]}>{name}</Text>
        {detail && <GreyText style={styles.detail}>{detail}</GreyText>}
      </View>
    </Touchable>
  );
}

/**
 * The texts take the width left beside the button, so a long name wraps within the row.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingVertical: 6 },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: actuatedNormalize(16) },
  detail: { fontSize: actuatedNormalize(14) },
});
