import type { RefObject } from 'react';
import type { ScrollView, ViewProps, ViewStyle } from 'react-native';

interface Snapping {
  strip: ViewStyle;
  position: ViewStyle;
}

/** Phones let a strip of cards rest at the offsets that it is given. */
export const snapping = (_edge: number): Snapping => ({ strip: {}, position: {} });

/** Phones bring into view what gets the focus. */
export const onKeyFocus = (_come: () => void): ViewProps => ({});

/** Fingers drag by themselves. */
export function useMouseDrag(_strip: RefObject<ScrollView | null>, _step: number): void {}
