/*
 * Scatters 200 pieces over what lies beneath, each with a random look, duration and path that
 * Frames plays. All the chance is drawn in the state's initializer, so later renders keep the same
 * pieces on their way.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/core/ui';
import { Frames, type Frame } from '@/platform/frames';

const colors = [
  Colors.certificateButtonColor,
  Colors.primaryBlue,
  Colors.progressEndColor,
  Colors.secondaryRed,
  Colors.congratzAwardColor,
  Colors.successProgressStartColor,
];

const between = (least: number, most: number) => least + Math.random() * (most - least);

const top = 0.18;
/**
 * Shares of the duration, closer together during the quick shot. top is one of them, so the change
 * from shot to fall gets its own frame.
 */
const moments = [0, 0.02, 0.05, 0.08, 0.12, top, 0.26, 0.36, 0.48, 0.6, 0.75, 0.88, 1];

/** Shot from beside the top corner, it spreads over the screen and then flutters down. */
function wayOver(width: number, height: number): Frame[] {
  const [x, y] = [between(0, 1.05) * width, between(-0.05, 0.55) * height];
  const [drift, fall] = [between(-60, 60), between(0.5, 0.8) * height];
  const [turn, flip] = [between(-540, 540), between(360, 1440)];
  return moments.map((at) => {
    // Fast at first, then slowing: at 0.08 about 0.83 of the way is done, and from top on it stays
    // 1.
    const shot = 1 - (1 - Math.min(at / top, 1)) ** 3;
    const fallen = Math.max((at - top) / (1 - top), 0);
    // Starts 40 left of the screen. Opacity stays 1 until 0.75, is 0.48 at 0.88 and ends at 0.
    return {
      at,
      x: -40 + (x + 40) * shot + drift * fallen,
      y: y * shot + fall * fallen ** 1.6,
      turn: turn * at,
      flip: flip * at,
      opacity: Math.min((1 - at) * 4, 1),
    };
  });
}

function pieceFor(width: number, height: number, index: number) {
  const size = between(6, 11);
  // Every third piece is a circle, the others are strips 1.6 times as high as wide.
  const isRound = index % 3 === 0;
  return {
    frames: wayOver(width, height),
    duration: between(2800, 4600),
    look: {
      backgroundColor: colors[index % colors.length],
      borderRadius: isRound ? size : 1.5,
      height: isRound ? size : size * 1.6,
      width: size,
    },
  };
}

export function Confetti() {
  const { width, height } = useWindowDimensions();
  const [pieces] = useState(() =>
    Array.from({ length: 200 }, (_, index) => pieceFor(width, height, index)),
  );
  return (
    <View aria-hidden style={styles.sky}>
      {pieces.map(({ look, ...way }, index) => (
        <Frames key={index} {...way} style={[styles.piece, look]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  // Out of sight until it is shot, and where nothing moves.
  piece: { left: 0, opacity: 0, position: 'absolute', top: 0 },
});
