/*
 * Lays a subtitle over the lower part of the picture and lets touches through to what lies
 * beneath.
 */
import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, Text } from '@/core/ui';

interface Props {
  text: string;
  isFullscreen: boolean;
  /** The controls take the lowest part of the picture. */
  isRaised: boolean;
}

export function SubtitleLine({ text, isFullscreen, isRaised }: Props) {
  // Within a page with controls the text sits at 6 + 36 = 42, on the whole screen with controls at
  // 25 + 36 = 61.
  const bottom = (isFullscreen ? 25 : 6) + (isRaised ? 36 : 0);
  return (
    <View style={[styles.line, { bottom }]}>
      <Text style={[styles.text, isFullscreen && styles.large]}>{text}</Text>
    </View>
  );
}

/**
 * `start` and `end` at 0 stretch the line over the full width, which is what centres the text.
 */
const styles = StyleSheet.create({
  line: {
    alignItems: 'center',
    end: 0,
    paddingHorizontal: 12,
    pointerEvents: 'none',
    position: 'absolute',
    start: 0,
  },
  text: {
    backgroundColor: 'black',
    color: 'white',
    fontSize: 14,
    paddingHorizontal: 10,
    paddingVertical: 2,
    textAlign: 'center',
    textShadowColor: 'black',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 1,
  },
  large: { fontSize: actuatedNormalize(18) },
});
