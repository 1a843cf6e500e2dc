import { useEffect, useRef, type RefObject } from 'react';
import type { ScrollView } from 'react-native';
import { dragSideways } from './browserDrag';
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
      dragSideways(node, () => node.clientWidth),
    ];
    return () => endings.forEach((end) => end());
  }, [list, enabled]);
}
