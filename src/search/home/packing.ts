/** What finds room in a row, in the same order: what is too wide leaves its place to others. */
function fillRow(places: readonly number[], widths: readonly number[], room: number): number[] {
  let left = room;
  return places.filter((place) => {
    const width = widths[place] ?? 0;
    if (width > left) return false;
    left -= width;
    return true;
  });
}

const without = (places: readonly number[], taken: readonly number[]) => {
  const gone = new Set(taken);
  return places.filter((place) => !gone.has(place));
};

/**
 * The places of the things with these widths, as two rows show them and as all rows do. The second
 * row leaves room for a button.
 */
export function packRows(widths: readonly number[], room: number, buttonRoom: number) {
  const all = widths.map((_, place) => place);
  const first = fillRow(all, widths, room);
  const second = fillRow(without(all, first), widths, room - buttonRoom);
  const whole: number[] = [];
  for (let rest = all; rest.length > 0;) {
    const row = fillRow(rest, widths, room);
    // What no row can hold gets one of its own.
    const placed = row.length > 0 ? row : rest.slice(0, 1);
    whole.push(...placed);
    rest = without(rest, placed);
  }
  return { firstTwoRows: [...first, ...second], whole };
}
