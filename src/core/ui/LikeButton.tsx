import { Image, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { actuatedNormalize, fontFamily } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';

interface Props {
  /** Until it is known, nobody can tell which way the heart turns. */
  isLiked?: boolean;
  label: string;
  /** Follows the heart. */
  text?: string | number;
  /** Likes it, or takes the like back. */
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

export function LikeButton({ isLiked, label, text, onPress, style }: Props) {
  const { primaryTextColor } = useThemeColors();
  const color = isLiked ? Colors.primaryRed : primaryTextColor;
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={Boolean(isLiked)}
      disabled={isLiked === undefined}
      hitSlop={10}
      onPress={() => void onPress()}
      style={[styles.button, style]}
    >
      <Image
        source={
          isLiked
            ? require('@assets/images/heartFilledIcon.png')
            : require('@assets/images/heartIcon.png')
        }
        tintColor={color}
        style={styles.heart}
      />
      {text !== undefined && <Text style={[styles.text, { color }]}>{text}</Text>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', gap: 7 },
  heart: { height: 22, width: 22 },
  text: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
});
