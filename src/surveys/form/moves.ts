/** The next place that is shown, in either direction; none when there is no further one. */
export function nextShown(
  isShown: readonly boolean[],
  from: number,
  step: 1 | -1,
): number | undefined {
  for (let place = from + step; place in isShown; place += step) if (isShown[place]) return place;
  return undefined;
}

/** Where to stand when the place itself may have been hidden. */
export const standingPlace = (isShown: readonly boolean[], place: number): number | undefined =>
  isShown[place] ? place : (nextShown(isShown, place, 1) ?? nextShown(isShown, place, -1));
