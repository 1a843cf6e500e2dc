import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { useLanguage } from '../language';
import { actuatedNormalize } from './sizes';
import { useThemeColors } from './theme';
import { Touchable } from './Touchable';

interface Props {
  onPress: () => void;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Three dots: they open what else can be done with the thing beside them. */
export function MenuButton({ onPress, color, size = actuatedNormalize(20), style }: Props) {
  const { other } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable accessibilityLabel={other} hitSlop={10} onPress={onPress} style={style}>
      <Image
        source={require('../../../assets/images/threeDotsIcon.png')}
        resizeMode="contain"
        tintColor={color ?? primaryTextColor}
        style={{ height: size, width: size }}
      />
    </Touchable>
  );
}
