/*
 * Draws the arrow at the end of a row that leads further in, tinted with the primary text colour
 * and with rtlTransform applied for the reading direction.
 */
import { Image, StyleSheet } from 'react-native';
import { rtlTransform, sized, useThemeColors } from '@/core/ui';

export function ForwardArrow() {
  const { primaryTextColor } = useThemeColors();
  return (
    <Image
      source={require('@assets/images/leftToRightArrow.png')}
      resizeMode="contain"
      tintColor={primaryTextColor}
      style={[styles.arrow, rtlTransform]}
    />
  );
}

const styles = StyleSheet.create({ arrow: { height: sized(14), width: sized(14) } });
