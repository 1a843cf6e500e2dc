import type { StyleProp, ViewStyle } from 'react-native';
import { useLanguage } from '../language';
import { IconButton } from './IconButton';
import { actuatedNormalize } from './sizes';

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
  const label = about ? `${other}: ${about}` : other;
  return (
    <IconButton
      label={label}
      icon={require('@assets/images/threeDotsIcon.png')}
      size={size}
      color={color}
      hitSlop={10}
      onPress={onPress}
      style={style}
    />
  );
}
