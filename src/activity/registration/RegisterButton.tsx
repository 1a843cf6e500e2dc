import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  fontFamily,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';

/** Stands below the list of a tab. */
export function RegisterButton({ onPress }: { onPress: () => void }) {
  const { register } = useLanguage();
  const { applyButtonBg, secondaryTextColor } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={[styles.button, { backgroundColor: applyButtonBg }]}>
      <Text style={[styles.text, { color: secondaryTextColor }]}>{register}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: actuatedNormalize(26),
    justifyContent: 'center',
    margin: actuatedNormalize(16),
    minHeight: StyleVariables.button15,
  },
  text: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.buttonText },
});
