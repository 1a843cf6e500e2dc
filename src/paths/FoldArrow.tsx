import { Image, StyleSheet } from 'react-native';
import { useThemeColors } from '@/core/ui';

/** Up at what is unfolded, down at what isn't. */
export const FoldArrow = ({ isUnfolded }: { isUnfolded: boolean }) => (
  <Image
    source={require('@assets/images/chevronIcon.png')}
    tintColor={useThemeColors().primaryTextColor}
    style={[styles.arrow, isUnfolded ? styles.up : styles.down]}
  />
);

const styles = StyleSheet.create({
  arrow: { height: 20, width: 20 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
});
