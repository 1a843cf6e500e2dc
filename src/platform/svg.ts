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
