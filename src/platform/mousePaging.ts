import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Fingers turn pages by themselves. */
export function useMousePaging(
  _list: RefObject<ScrollView | null>,
  _turn: (pages: number) => void,
  _enabled: boolean,
): void {}
