import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, Touchable } from '@/core/ui';

export function CheckInButton({ onPress }: { onPress: () => void }) {
  const { cameToPlace } = useLanguage();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Image source={require('@assets/images/successIcon.png')} style={styles.icon} />
      <Text style={styles.text}>{cameToPlace}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: 'white',
    // It also stands on a white page.
    borderColor: 'rgba(18,18,18,0.35)',
    borderRadius: 7,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  icon: { height: 18, width: 18 },
  text: {
    color: 'black',
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(15),
  },
});
