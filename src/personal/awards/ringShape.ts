/** Neighbours overlap by this, so that no seam shows between them. */
const overlap = 0.005;
const fullTurn = 2 * Math.PI;

export interface RingShape {
  /** The outer diameter. */
  size: number;
  width: number;
  /** Of a full turn. */
  segments: number;
  beginColor: string;
  endColor: string;
}

/** Where a line from the centre meets a circle; angles begin at 12 o'clock and go clockwise. */
export const pointAt = (size: number, radius: number, angle: number) => ({
  x: size / 2 + radius * Math.sin(angle),
  y: size / 2 - radius * Math.cos(angle),
});

export function colorAt(begin: string, end: string, share: number): string {
  const channel = (color: string, place: number) =>
    Number.parseInt(color.slice(1 + 2 * place, 3 + 2 * place), 16);
  const mixed = [0, 1, 2].map((place) => {
    const from = channel(begin, place);
    return Math.round(from + (channel(end, place) - from) * share);
  });
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** The filled segments by the angles between which each is drawn. */
export function segmentsOf(fill: number, segments: number): { from: number; to: number }[] {
  const filled = (segments * fill) / 100;
  return Array.from({ length: Math.ceil(filled) }, (_, place) => ({
    from: (place / segments) * fullTurn,
    to: (Math.min(place + 1, filled) / segments) * fullTurn,
  }));
}

/** Each segment's colours and the line along which they change. */
export const gradientsOf = ({ size, width, segments, beginColor, endColor }: RingShape) =>
  Array.from({ length: segments }, (_, place) => {
    const ends = [place / segments, (place + 1) / segments].map((share) => ({
      ...pointAt(size, size / 2 - width, share * fullTurn),
      color: colorAt(beginColor, endColor, share),
    }));
    return { from: ends[0]!, to: ends[1]! };
  });

export function sectorPath(size: number, width: number, from: number, end: number): string {
  const to = end + overlap;
  const at = (radius: number, angle: number) => {
    const { x, y } = pointAt(size, radius, angle);
    return `${x} ${y}`;
  };
  const outer = size / 2;
  const inner = outer - width;
  const isLarge = to - from > Math.PI ? 1 : 0;
  return [
    `M ${at(outer, from)}`,
    `A ${outer} ${outer} 0 ${isLarge} 1 ${at(outer, to)}`,
    `L ${at(inner, to)}`,
    `A ${inner} ${inner} 0 ${isLarge} 0 ${at(inner, from)} Z`,
  ].join(' ');
}
