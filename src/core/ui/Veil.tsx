import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { designHeight } from './sizes';
import { useThemeColors } from '../theme';

interface Props {
  /**
   * `faint` lets what is being renewed be seen, `dark` lies over placeholders, and `closed` also
   * keeps all touches from the screen.
   */
  look: 'faint' | 'dark' | 'closed';
}

/** Lies over what is awaited. */
export function Veil({ look }: Props) {
  const { backgroundColor, primaryTextColor } = useThemeColors();
  const isClosed = look === 'closed';
  return (
    <View style={[styles.veil, styles[look], isClosed && { backgroundColor }]}>
      <ActivityIndicator
        size={isClosed ? designHeight / 10 : 30}
        color={look === 'dark' ? 'white' : primaryTextColor}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  faint: { backgroundColor: 'rgba(0,0,0,0.05)', pointerEvents: 'none' },
  dark: { backgroundColor: '#00000055', pointerEvents: 'none' },
  closed: { opacity: 0.6, zIndex: 2 },
});
