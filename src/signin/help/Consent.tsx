import { StyleSheet, View } from 'react-native';
import { buildConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { joinPieces } from '@/core/text';
import { Colors, fontFamily, smallText, Text, Touchable } from '@/core/ui';
import { CheckBox } from '@/core/ui/CheckBox';
import { PartedText } from '@/core/ui/PartedText';

interface Props {
  given: boolean;
  onChange: (given: boolean) => void;
}

export function Consent({ given, onChange }: Props) {
  const { part1, part2, part3 } = useLanguage().aggrementText;
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.box}
        accessibilityRole="checkbox"
        aria-checked={given}
        accessibilityLabel={joinPieces(part1, part2, part3)}
        hitSlop={12}
        onPress={() => onChange(!given)}
      >
        <CheckBox isTicked={given} color={Colors.loginTextColor} />
      </Touchable>
      <Text style={styles.text}>
        <PartedText
          text={{ part1, part2, part3 }}
          emphasis={{
            accessibilityRole: 'link',
            style: styles.link,
            onPress: () => void openOutside(buildConfig.privacyNoticeUrl),
          }}
        />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginVertical: 4 },
  box: { alignSelf: 'flex-start' },
  text: {
    flex: 1,
    color: Colors.loginTextColor,
    fontSize: smallText(13),
    lineHeight: smallText(13) * 1.35,
  },
  link: { fontFamily: fontFamily.semiBold, textDecorationLine: 'underline' },
});
