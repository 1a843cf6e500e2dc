import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../../language';
import { longestAnswer } from '../../rules/switches';
import { Colors, fontFamily, StyleVariables, Text, useThemeColors, useWindow } from '..';

/** The bar below an open answer. */
export function CharacterCount({ text }: { text: string }) {
  const { numberOfCharacters } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { column } = useWindow();
  const end = longestAnswer();
  return (
    <View style={[styles.bar, { backgroundColor, maxWidth: column }]}>
      <Text style={[styles.text, styles.name]}>{numberOfCharacters}</Text>
      <Text style={styles.text}>
        {Number.isFinite(end) ? `${text.length}  / ${end}` : text.length}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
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
