import type { ReactElement } from 'react';
import { useState } from 'react';
import { cardEdge, cardGap, useCardSizes } from '@/catalog';
import { useWindow } from '@/core/ui';

/** Between two positions, and between the two small cards of one. */
export const gap = cardGap;
/** Before the first position and after the last. */
export const edge = cardEdge;

export interface StripProps {
  /** How many positions there are. */
  count: number;
  renderPosition: (position: number) => ReactElement;
  height: number;
  /** Where the strip moves to; it may be moved by the user as well. */
  position?: number;
  /** Another position has come into view, not by a change of `position`. */
  onFocus?: (position: number) => void;
}

/** How strips lie in the window. */
export function useStrip() {
  const { width } = useWindow();
  const positionWidth = useCardSizes().wide.width;
  /** From one position to the next. */
  const step = positionWidth + gap;
  /** How many positions are seen at once, at least in part. */
  const inView = 1 + Math.floor(width / Math.max(step, 1));
  return { positionWidth, step, inView };
}

/** The furthest position that a strip has been at: cards are drawn when it first comes near them, and stay. */
export function useFurthest(first: number): [number, (position: number) => void] {
  const [furthest, setFurthest] = useState(first);
  return [furthest, (position) => setFurthest((known) => Math.max(known, position))];
}
