import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Colors } from '@/core/ui';

const colors = [
  Colors.certificateButtonColor,
  Colors.primaryBlue,
  Colors.progressEndColor,
  Colors.secondaryRed,
  Colors.congratzAwardColor,
  Colors.successProgressStartColor,
];

const between = (least: number, most: number) => least + Math.random() * (most - least);

/** Shot from beside the top corner, it spreads over the screen and then flutters down. */
function pieceFor(width: number, height: number, index: number) {
  const [x, y] = [between(0, 1.05) * width, between(-0.05, 0.55) * height];
  const [turn, flip] = [between(-540, 540), between(360, 1440)];
  const at = (left: number, top: number, part: number) => ({
    transform: [
      { translateX: left },
      { translateY: top },
      { rotate: `${turn * part}deg` },
      { rotateX: `${flip * part}deg` },
    ],
  });
  const size = between(6, 11);
  return {
    backgroundColor: colors[index % colors.length],
    borderRadius: index % 3 === 0 ? size : 1.5,
    height: index % 3 === 0 ? size : size * 1.6,
    width: size,
    animationName: {
      '0%': { ...at(-40, 0, 0), opacity: 1, animationTimingFunction: 'ease-out' },
      '18%': { ...at(x, y, 0.3), opacity: 1, animationTimingFunction: 'ease-in' },
      '75%': { opacity: 1 },
      '100%': { ...at(x + between(-60, 60), y + height * between(0.5, 0.8), 1), opacity: 0 },
    },
    animationDuration: `${between(2.8, 4.6)}s`,
    animationFillMode: 'forwards',
  } as const;
}

export function Confetti() {
  const { width, height } = useWindowDimensions();
  const [pieces] = useState(() =>
    Array.from({ length: 200 }, (_, index) => pieceFor(width, height, index)),
  );
  return (
    <View aria-hidden style={styles.sky}>
      {pieces.map((piece, index) => (
        <Animated.View key={index} style={[styles.piece, piece]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { left: 0, position: 'absolute', top: 0 },
});
