import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { FlatList, ViewToken } from 'react-native';
import { useWindow } from '@/core/ui';

/** So many rows are in sight without any scrolling. */
const firstInSight = 3;

/** Leaves what comes before the row in sight too. */
const topFor = (index: number) => (index < firstInSight ? 0 : index - 1);

function placesOf<Row>(rows: readonly Row[], heightOf: (row: Row) => number) {
  let end = 0;
  return rows.map((row, index) => {
    const length = heightOf(row);
    const offset = end;
    end += length;
    return { index, length, offset };
  });
}

/** Opens a list at its current row, and follows when another becomes current out of sight. */
export function useCurrentInView<Row>(
  rows: readonly Row[],
  index: number,
  heightOf: (row: Row) => number,
) {
  const list = useRef<FlatList<Row>>(null);
  const visible = useRef<ReadonlySet<number | null>>(new Set());
  const [isDrawn, setDrawn] = useState(false);
  /** Only until the list has moved: it would else not draw its first rows again. */
  const [start, setStart] = useState(() => topFor(index));
  const places = useMemo(() => placesOf(rows, heightOf), [rows, heightOf]);
  const { width, height } = useWindow();
  // A list that fits never moves, and would wait for it to draw what comes before its start.
  const mayFit = places.every(({ offset, length }) => offset + length <= Math.max(width, height));

  const [onViewableItemsChanged] = useState(() => (change: { viewableItems: ViewToken[] }) => {
    visible.current = new Set(change.viewableItems.map((item) => item.index));
    setDrawn(true);
  });

  const jump = (to: number) => list.current?.scrollToIndex({ index: to, animated: false });

  // The list itself would first show a moment of emptiness.
  useLayoutEffect(() => {
    if (start > 0) jump(start);
  }, [start]);
  useEffect(() => {
    if (isDrawn && index >= 0 && !visible.current.has(index)) jump(topFor(index));
  }, [index, isDrawn]);

  return {
    ref: list,
    initialScrollIndex: mayFit ? 0 : start,
    getItemLayout: (_: unknown, at: number) => places[at]!,
    onScroll: () => setStart(0),
    onViewableItemsChanged,
    viewabilityConfig,
  };
}

const viewabilityConfig = { itemVisiblePercentThreshold: 90, minimumViewTime: 0 };
