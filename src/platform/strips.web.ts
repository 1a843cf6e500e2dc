import { useEffect, type RefObject } from 'react';
import type { ScrollView, ViewProps, ViewStyle } from 'react-native';
import { dragSideways } from './browserDrag';

/** Browsers rest at the elements that are marked, so far from the strip's own edge. */
export const snapping = (edge: number) =>
  ({
    strip: {
      overscrollBehaviorX: 'contain',
      scrollPaddingInlineStart: edge,
      scrollSnapType: 'x mandatory',
    },
    position: { scrollSnapAlign: 'start' },
  }) as Record<'strip' | 'position', ViewStyle>;

/** For a part of a strip: tells that a key, not a finger, has brought the focus there. */
export const onKeyFocus = (come: () => void): ViewProps => ({
  onFocus: ({ target }) => {
    if ((target as unknown as HTMLElement).matches(':focus-visible')) come();
  },
});

/** Lets the mouse drag a strip of cards, which then comes to rest at a multiple of `step`. */
export function useMouseDrag(strip: RefObject<ScrollView | null>, step: number): void {
  useEffect(() => {
    const node = strip.current?.getScrollableNode() as HTMLElement | undefined;
    return node && dragSideways(node, () => step);
  }, [strip, step]);
}
