import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { useThemeColors } from '../theme';

/** Turns on a page while something is awaited. */
export function Spinner({ style }: { style?: StyleProp<ViewStyle> }) {
  const { primaryTextColor } = useThemeColors();
  return <ActivityIndicator size={30} color={primaryTextColor} style={style} />;
}
