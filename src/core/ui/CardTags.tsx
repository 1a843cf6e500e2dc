import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { turkishToUpper } from '../language';
import type { CardTag } from '../rules/cardTags';
import { fontFamily, smallText } from './sizes';
import { Text } from './Text';

interface Props {
  tags: readonly CardTag[];
  style?: StyleProp<ViewStyle>;
}

/** The small coloured labels of a card. */
export function CardTags({ tags, style }: Props) {
  const shown = tags.filter(({ text }) => text);
  if (shown.length === 0) return null;
  return (
    <View style={[styles.row, style]}>
      {shown.map(({ text, backgroundColor, borderColor, fontColor, objIcon, iconColor }) => (
        <View key={text} style={[styles.tag, { backgroundColor, borderColor }]}>
          {objIcon && <Image source={objIcon} tintColor={iconColor} style={styles.icon} />}
          <Text
            // On a small card some languages need two lines; no word is broken.
            numberOfLines={text?.includes(' ') ? 2 : 1}
            style={[styles.text, { color: fontColor }]}
          >
            {turkishToUpper(text)}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tag: {
    alignItems: 'center',
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 7,
    paddingVertical: 3,
  },
  icon: { height: 10, width: 10 },
  text: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: smallText(11) },
});
