import { isRTL } from './direction';

/** How far a press may wander before it is a drag. */
const slack = 6;

interface Drag {
  axis: 'x' | 'y';
  /** Fingers scroll by themselves; a drag that does something else follows them too. */
  byFinger?: boolean;
  /** Whether a drag with this first distance is wanted. */
  begin(distance: number): boolean;
  move(distance: number): void;
  end(distance: number): void;
}

const isMouse = ({ pointerType }: PointerEvent) => pointerType === 'mouse';

/** A mouse that has dragged a card has not clicked it. */
function dropClick(): void {
  const drop = (event: Event) => event.stopImmediatePropagation();
  addEventListener('click', drop, { capture: true, once: true });
  setTimeout(() => removeEventListener('click', drop, { capture: true }));
}

/** Follows drags along one axis on a browser's element. Returns a function that stops it. */
export function followDrags(node: HTMLElement, drag: Drag): () => void {
  let start: { x: number; y: number } | undefined;
  let distance = 0;
  let isDragging = false;

  const grab = ({ clientX: x, clientY: y }: { clientX: number; clientY: number }) => {
    start = { x, y };
    distance = 0;
    isDragging = false;
  };
  const pull = (point: { clientX: number; clientY: number }, event: Event) => {
    if (!start) return;
    const moved = { x: point.clientX - start.x, y: point.clientY - start.y };
    distance = moved[drag.axis];
    if (!isDragging) {
      if (Math.hypot(moved.x, moved.y) < slack) return;
      const isAlong = Math.abs(distance) > Math.hypot(moved.x, moved.y) * 0.8;
      isDragging = isAlong && drag.begin(distance);
      if (!isDragging) return void (start = undefined);
    }
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    drag.move(distance);
  };
  const release = () => {
    start = undefined;
    if (!isDragging) return;
    isDragging = false;
    dropClick();
    drag.end(distance);
  };

  const stops: (() => void)[] = [];
  function on<K extends keyof HTMLElementEventMap>(
    target: HTMLElement | Window,
    type: K,
    listener: (event: HTMLElementEventMap[K]) => void,
  ): void {
    target.addEventListener(type, listener as EventListener, { passive: false });
    stops.push(() => target.removeEventListener(type, listener as EventListener));
  }
  // Touchables keep "mousedown" to themselves.
  on(node, 'pointerdown', (event) => isMouse(event) && event.button === 0 && grab(event));
  on(window, 'pointermove', (event) => isMouse(event) && pull(event, event));
  on(window, 'pointerup', (event) => isMouse(event) && release());
  if (drag.byFinger) {
    on(node, 'touchstart', ({ touches }) => touches.length === 1 && grab(touches[0]!));
    on(node, 'touchmove', (event) => pull(event.touches[0]!, event));
    on(node, 'touchend', release);
    on(node, 'touchcancel', release);
  }
  return () => stops.forEach((stop) => stop());
}

/** Lets the mouse drag a list sideways, which then comes to rest at a multiple of the step. */
export function dragSideways(list: HTMLElement, stepOf: () => number): () => void {
  let from = 0;
  let rest = 0;
  const snapAgain = () => {
    // Snapping would jump: the list glides to its place first.
    if (Math.abs(list.scrollLeft - rest) < 1) list.style.scrollSnapType = '';
  };
  list.addEventListener('scrollend', snapAgain);
  const stop = followDrags(list, {
    axis: 'x',
    begin() {
      from = list.scrollLeft;
      rest = Infinity;
      list.style.scrollSnapType = 'none';
      return true;
    },
    move(distance) {
      list.scrollLeft = from - distance;
    },
    end(distance) {
      const step = stepOf();
      // A third of the way is enough for the next place.
      const position = (from - distance - Math.sign(distance) * step * 0.2) / step;
      const last = list.scrollWidth - list.clientWidth;
      // What is written right to left scrolls below zero.
      const [least, most] = isRTL ? [-last, 0] : [0, last];
      rest = Math.min(Math.max(Math.round(position) * step, least), most);
      // React Native has put a method of its own in the place of `scrollTo`.
      list.scroll({ left: rest, behavior: 'smooth' });
      snapAgain();
    },
  });
  return () => {
    stop();
    list.removeEventListener('scrollend', snapAgain);
    list.style.scrollSnapType = '';
  };
}
