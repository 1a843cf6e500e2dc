import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { useLanguage } from '../language';
import { actuatedNormalize } from './sizes';
import { useThemeColors } from './theme';
import { Touchable } from './Touchable';

interface Props {
  onPress: () => void;
  /** What it is about, for who can't see what stands beside it in a list. */
  about?: string;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Three dots: they open what else can be done with the thing beside them. */
export function MenuButton({ onPress, about, color, size = actuatedNormalize(20), style }: Props) {
  const { other } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const label = about ? `${other}: ${about}` : other;
  return (
    <Touchable accessibilityLabel={label} hitSlop={10} onPress={onPress} style={style}>
      <Image
        source={require('@assets/images/threeDotsIcon.png')}
        resizeMode="contain"
        tintColor={color ?? primaryTextColor}
        style={{ height: size, width: size }}
      />
    </Touchable>
  );
}
