/*
 * Draws a line with the number of a question at its start and the compulsory mark at its end, or
 * nothing when there is neither.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, sized, Text, useThemeColors } from '@/core/ui';

interface Props {
  number?: string;
  isCompulsory: boolean;
}

/** Stands above a question. */
export function NumberLine({ number, isCompulsory }: Props) {
  const { compulsoryQuestion } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Null takes no room, whereas an empty line would still add the gap of 10 that QuestionView puts
  // between its parts.
  if (!number && !isCompulsory) return null;
  return (
    <View style={styles.line}>
      {number && <Text style={[styles.number, { color }]}>{number}</Text>}
      {isCompulsory && (
        <View style={styles.compulsory}>
          <Image
            source={require('@assets/images/flagIcon.png')}
            tintColor={Colors.flagColor}
            style={styles.flag}
          />
          <Text style={styles.must}>{compulsoryQuestion}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The automatic start margin pushes the mark to the end also when no number stands before it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, justifyContent: 'space-between' },
  number: { fontFamily: fontFamily.semiBold, fontSize: sized(14) },
  compulsory: { alignItems: 'center', flexDirection: 'row', gap: 6, marginStart: 'auto' },
  flag: { height: 14, width: 14 },
  must: { color: Colors.flagColor, fontFamily: fontFamily.semiBold, fontSize: sized(14) },
});
