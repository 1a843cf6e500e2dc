import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, rtlTransform, StyleVariables, Text, Touchable } from '@/core/ui';

export function ReturnLink({ onPress }: { onPress: () => void }) {
  const texts = useLanguage();
  return (
    <Touchable style={styles.row} onPress={onPress} hitSlop={8}>
      <Image
        source={require('@assets/images/backArrow.png')}
        tintColor={Colors.messageTextColor}
        style={[styles.arrow, rtlTransform]}
      />
      <Text style={styles.text}>{texts.return}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginBottom: 8,
  },
  arrow: { width: 20, height: 20 },
  text: {
    color: Colors.messageTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cancelText,
  },
});
