/*
 * Draws the check box row with which a question is left blank on purpose. It keeps no state: the
 * question that shows it owns the tick, and its onPress decides what happens to the answer.
 */
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { fontFamily, StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';
import { CheckBox } from '@/core/ui/CheckBox';

interface Props {
  isOffered: boolean;
  isTicked: boolean;
  onPress: () => void;
}

/** Where nobody may go back, a question is answered or left blank on purpose. */
export function LeaveBlank({ isOffered, isTicked, onPress }: Props) {
  const { wantQuestionEmpty } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  // This return has to stay below the hooks, which React needs called in the same order in each
  // render.
  if (!isOffered) return null;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      style={styles.row}
      onPress={onPress}
    >
      <CheckBox isTicked={isTicked} />
      <Text style={[styles.text, { color: primaryTextColor }]}>{wantQuestionEmpty}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12, paddingVertical: 12 },
  text: { flex: 1, fontFamily: fontFamily.regular, fontSize: StyleVariables.questionText },
});
