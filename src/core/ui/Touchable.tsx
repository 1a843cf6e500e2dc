import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { customTouchableProps } from './sizes';

/** Whatever can be pressed. Give an accessibilityLabel where the content holds no text. */
export function Touchable(props: TouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" {...customTouchableProps} {...props} />;
}
