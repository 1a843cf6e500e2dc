import type { ReactElement } from 'react';
import { useState } from 'react';
import { designWidth } from '@/core/ui';

/** From one position of a strip to the next. */
export const step = designWidth * 0.925;
/** Between two positions, and between the two small cards of one. */
export const gap = designWidth * 0.025;
export const positionWidth = step - gap;
/** Before the first position and after the last. */
export const edge = designWidth * 0.05;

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

/** How many positions a window shows at once, at least in part. */
export const positionsIn = (width: number): number => 1 + Math.floor(width / Math.max(step, 1));

/** The furthest position that a strip has been at: cards are drawn when it first comes near them, and stay. */
export function useFurthest(first: number): [number, (position: number) => void] {
  const [furthest, setFurthest] = useState(first);
  return [furthest, (position) => setFurthest((known) => Math.max(known, position))];
}
