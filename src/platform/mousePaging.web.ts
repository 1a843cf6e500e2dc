import { useEffect, useRef, type RefObject } from 'react';
import type { ScrollView } from 'react-native';
import { followDrags } from './browserDrag';
import { isRTL } from './direction';

/** One turn of a wheel arrives as many events. */
const wheelPause = 250;

const forwards = isRTL ? -1 : 1;

function listenToKeys(turn: (pages: number) => void): () => void {
  const press = (event: KeyboardEvent) => {
    const inDialog = event.target instanceof Element && event.target.closest('[aria-modal]');
    if (inDialog || event.altKey || event.ctrlKey || event.metaKey) return;
    if (event.key !== 'ArrowLeft' && event.key !== 'ArrowRight') return;
    event.preventDefault();
    turn(event.key === 'ArrowRight' ? forwards : -forwards);
  };
  addEventListener('keydown', press);
  return () => removeEventListener('keydown', press);
}

function listenToWheel(list: HTMLElement, turn: (pages: number) => void): () => void {
  let last = 0;
  const roll = (event: WheelEvent) => {
    if (event.ctrlKey || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
    event.preventDefault();
    if (event.timeStamp - last > wheelPause) turn(Math.sign(event.deltaY));
    last = event.timeStamp;
  };
  list.addEventListener('wheel', roll, { passive: false });
  return () => list.removeEventListener('wheel', roll);
}

function listenToDrag(list: HTMLElement, turn: (pages: number) => void): () => void {
  let from = 0;
  const snapAgain = () => {
    list.style.scrollSnapType = '';
  };
  const stop = followDrags(list, {
    axis: 'x',
    begin() {
      from = list.scrollLeft;
      list.style.scrollSnapType = 'none';
      return true;
    },
    move(distance) {
      list.scrollLeft = from - distance;
    },
    end(distance) {
      // Snapping would jump: the page glides to its place first.
      list.addEventListener('scrollend', snapAgain, { once: true });
      turn(Math.abs(distance) > list.clientWidth / 8 ? -Math.sign(distance) * forwards : 0);
    },
  });
  return () => {
    stop();
    snapAgain();
  };
}

/** Lets the mouse, its wheel and the arrow keys turn the pages of a list. */
export function useMousePaging(
  list: RefObject<ScrollView | null>,
  turn: (pages: number) => void,
  enabled: boolean,
): void {
  const latest = useRef(turn);
  useEffect(() => {
    latest.current = turn;
  });
  useEffect(() => {
    const node = list.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node || !enabled) return;
    const turnLatest = (pages: number) => latest.current(pages);
    const endings = [
      listenToKeys(turnLatest),
      listenToWheel(node, turnLatest),
      listenToDrag(node, turnLatest),
    ];
    return () => endings.forEach((end) => end());
  }, [list, enabled]);
}
