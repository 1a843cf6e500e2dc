import { useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { nextShown, standingPlace } from './moves';

interface Place {
  place: number;
  /** Missing where there is nowhere to go. */
  back?: () => void;
  forward?: () => void;
}

interface Props {
  /** Of each page. */
  isShown: readonly boolean[];
  children: (at: Place) => ReactNode;
}

/** Goes through the pages that are shown; those that are hidden are passed over. */
export function PagedForm({ isShown, children }: Props) {
  const [wanted, setWanted] = useState(0);
  const place = standingPlace(isShown, wanted);
  if (place === undefined) return null;
  const moveTo = (next?: number) =>
    next === undefined
      ? undefined
      : () => {
          Keyboard.dismiss();
          setWanted(next);
        };
  return children({
    place,
    back: moveTo(nextShown(isShown, place, -1)),
    forward: moveTo(nextShown(isShown, place, 1)),
  });
}
