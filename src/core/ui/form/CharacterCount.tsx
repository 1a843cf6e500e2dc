import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../../language';
import { getSystemParameterValue } from '../../session/switches';
import { Colors, designWidth, fontFamily, StyleVariables, Text, useThemeColors } from '..';

const longestAnswerCode = 34;

/** How many characters an open answer may have; without end where the company sets none. */
export const longestAnswer = (): number =>
  Number.parseInt(String(getSystemParameterValue(longestAnswerCode)), 10) || Infinity;

/** The bar below an open answer. */
export function CharacterCount({ text }: { text: string }) {
  const { numberOfCharacters } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const hasEnd = Number.isFinite(longestAnswer());
  const end = hasEnd ? `  / ${getSystemParameterValue(longestAnswerCode)}` : '';
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <Text style={[styles.text, styles.name]}>{numberOfCharacters}</Text>
      <Text style={styles.text}>{text.length + end}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: designWidth,
    maxWidth: '100%',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  name: { flex: 1 },
  text: {
    color: Colors.thirdColor,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.unitEducationTitleText,
  },
});
