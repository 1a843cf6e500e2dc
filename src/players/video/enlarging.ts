/** How the picture is enlarged and where it has been moved to, in points from the middle. */
interface Enlarged {
  scale: number;
  x: number;
  y: number;
}
interface Size {
  width: number;
  height: number;
}
type Finger = { pageX: number; pageY: number };

export const whole: Enlarged = { scale: 1, x: 0, y: 0 };
const largest = 4;

/** No more of the surroundings comes into sight than the whole picture shows. */
function within({ scale: wanted, x, y }: Enlarged, { width, height }: Size): Enlarged {
  const scale = Math.min(Math.max(wanted, 1), largest);
  const limit = (value: number, size: number) => {
    const most = (size * (scale - 1)) / 2;
    return Math.min(Math.max(value, -most), most);
  };
  return { scale, x: limit(x, width), y: limit(y, height) };
}

const middle = (fingers: readonly Finger[]) => ({
  x: fingers.reduce((sum, { pageX }) => sum + pageX, 0) / fingers.length,
  y: fingers.reduce((sum, { pageY }) => sum + pageY, 0) / fingers.length,
});
const span = ([first, second]: readonly Finger[]) =>
  first && second ? Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) : 1;

/** One finger moves the picture, two enlarge it as well. */
export function follow(
  start: Enlarged,
  from: readonly Finger[],
  to: readonly Finger[],
  size: Size,
): Enlarged {
  const before = middle(from);
  const after = middle(to);
  const scale = start.scale * (span(to) / span(from));
  return within({ scale, x: start.x + after.x - before.x, y: start.y + after.y - before.y }, size);
}

/** Two quick touches. */
export const toggled = ({ scale }: Enlarged): Enlarged =>
  scale > 1 ? whole : { scale: 2, x: 0, y: 0 };
