import { useEffect, type RefObject } from 'react';
import type { ScrollView, ViewProps, ViewStyle } from 'react-native';
import { followDrags } from './browserDrag';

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
    if (!node) return;
    let from = 0;
    let rest = 0;
    const snapAgain = () => {
      // Snapping would jump: the card glides to its place first.
      if (Math.abs(node.scrollLeft - rest) < 1) node.style.scrollSnapType = '';
    };
    node.addEventListener('scrollend', snapAgain);
    const stop = followDrags(node, {
      axis: 'x',
      begin() {
        from = node.scrollLeft;
        rest = Infinity;
        node.style.scrollSnapType = 'none';
        return true;
      },
      move(distance) {
        node.scrollLeft = from - distance;
      },
      end(distance) {
        // A third of the way is enough for the next card.
        const position = (from - distance - Math.sign(distance) * step * 0.2) / step;
        const last = node.scrollWidth - node.clientWidth;
        rest = Math.min(Math.max(Math.round(position) * step, 0), last);
        // The list has put a method of its own in the place of `scrollTo`.
        node.scroll({ left: rest, behavior: 'smooth' });
        snapAgain();
      },
    });
    return () => {
      stop();
      node.removeEventListener('scrollend', snapAgain);
    };
  }, [strip, step]);
}
