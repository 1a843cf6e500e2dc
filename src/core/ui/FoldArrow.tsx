import { Image, StyleSheet } from 'react-native';
import { useThemeColors } from '../theme';

interface Props {
  isUnfolded: boolean;
  size: number;
  /** That of the page's texts when left out. */
  color?: string;
}

/** Up at what is unfolded, down at what isn't. */
export function FoldArrow({ isUnfolded, size, color }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Image
      source={require('@assets/images/chevronIcon.png')}
      resizeMode="contain"
      tintColor={color ?? primaryTextColor}
      style={[isUnfolded ? styles.up : styles.down, { height: size, width: size }]}
    />
  );
}

const styles = StyleSheet.create({
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
});
