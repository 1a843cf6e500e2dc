import { Platform, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, designWidth } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';

export function CloseButton({ onPress }: { onPress: () => void }) {
  const { downloadModalClose } = useLanguage();
  return (
    <IconButton
      label={downloadModalClose}
      icon={require('@assets/images/closeIcon.png')}
      size={cross}
      color="#808080"
      onPress={onPress}
      style={styles.close}
    />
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
});
