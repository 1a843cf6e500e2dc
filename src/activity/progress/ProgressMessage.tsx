/*
 * Shows a progress message with an optional icon before it, both in the colour given. It returns a
 * fragment, so the caller's row lays out icon and text as its own children.
 */
import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text } from '@/core/ui';
import type { Progress } from './progressTexts';

/**
 * Both thumbs use one image: the one pointing down is turned by 180 degrees in the styles, and
 * tintColor replaces the image's own colour.
 */
const icons = {
  cross: require('@assets/images/closeIcon.png'),
  thumbUp: require('@assets/images/green-thumbsup.png'),
  thumbDown: require('@assets/images/green-thumbsup.png'),
};

/** Goes into a row. */
export function ProgressMessage({ message, icon, color }: Progress) {
  const language = useLanguage();
  return (
    <>
      {icon && (
        <Image
          source={icons[icon]}
          tintColor={color}
          style={[styles.icon, icon === 'thumbDown' && styles.turned]}
        />
      )}
      {message && <Text style={[styles.message, { color }]}>{language[message]}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  message: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  icon: { height: 15, width: 15 },
  turned: { transform: [{ rotate: '180deg' }] },
});
