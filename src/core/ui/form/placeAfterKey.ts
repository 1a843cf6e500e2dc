/** Where a key leads in a list of choices; nothing when it doesn't move there. */
export function placeAfterKey(key: string, place: number, count: number): number | undefined {
  const last = Math.max(count - 1, 0);
  const places: Record<string, number> = {
    ArrowDown: Math.min(place + 1, last),
    ArrowUp: Math.max(place - 1, 0),
    Home: 0,
    End: last,
  };
  return places[key];
}
