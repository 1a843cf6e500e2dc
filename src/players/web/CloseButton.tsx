import { Image, Platform, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, designWidth, Touchable } from '@/core/ui';

export function CloseButton({ onPress }: { onPress: () => void }) {
  const { downloadModalClose } = useLanguage();
  return (
    <Touchable accessibilityLabel={downloadModalClose} onPress={onPress} style={styles.close}>
      <Image
        source={require('@assets/images/closeIcon.png')}
        resizeMode="contain"
        tintColor="#808080"
        style={styles.cross}
      />
    </Touchable>
  );
}

const button = actuatedNormalize(28);
const cross = actuatedNormalize(14);

const styles = StyleSheet.create({
  close: {
    alignItems: 'center',
    borderRadius: button / 2,
    height: button,
    justifyContent: 'center',
    marginStart: Platform.OS === 'web' ? designWidth / 25 : 0,
    width: button,
  },
  cross: { height: cross, width: cross },
});
