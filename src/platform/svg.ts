import { Platform } from 'react-native';

export {
  Circle,
  Defs,
  G,
  LinearGradient as SvgGradient,
  Path,
  Stop,
  Svg,
  Text as SvgText,
} from 'react-native-svg';

/**
 * Lets a part of a drawing be switched by a tap. A browser knows none of the phones' properties,
 * and a button would be drawn as HTML, which has no place in a drawing.
 */
export const switchable = (label: string, isOn: boolean, onPress: () => void): object =>
  Platform.OS === 'web'
    ? {
        'aria-checked': isOn,
        'aria-label': label,
        onClick: onPress,
        // Browsers frame whatever part of a drawing is focused, also by a tap.
        onMouseDown: (event: Event) => event.preventDefault(),
        // Without the null, the missing onPress would take the click's place.
        onPress: null,
        role: 'switch',
      }
    : { accessibilityLabel: label, accessibilityRole: 'switch', onPress };
