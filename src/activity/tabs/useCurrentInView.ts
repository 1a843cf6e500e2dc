import { useEffect, useRef, useState } from 'react';
import type { FlatList, ViewToken } from 'react-native';

/** Rows are measured as they come near: a far one is reached in many small steps. */
const measuringTime = 30;
const mostJumps = 200;

/** Brings the current row into view whenever another becomes current out of sight. */
export function useCurrentInView<Row>(index: number) {
  const list = useRef<FlatList<Row>>(null);
  const visible = useRef<ReadonlySet<number | null>>(new Set());
  const jumps = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isDrawn, setDrawn] = useState(false);

  const [onViewableItemsChanged] = useState(() => (change: { viewableItems: ViewToken[] }) => {
    visible.current = new Set(change.viewableItems.map((item) => item.index));
    setDrawn(true);
  });

  const jump = (to: number) =>
    list.current?.scrollToIndex({ index: to, viewPosition: 0.3, animated: false });

  useEffect(() => {
    jumps.current = 0;
    if (isDrawn && index >= 0 && !visible.current.has(index)) jump(index);
    return () => clearTimeout(timer.current);
  }, [index, isDrawn]);

  return {
    ref: list,
    onViewableItemsChanged,
    /** From here on the user leads. */
    onScrollBeginDrag: () => clearTimeout(timer.current),
    viewabilityConfig,
    onScrollToIndexFailed: (failure: { index: number; averageItemLength: number }) => {
      if (++jumps.current > mostJumps) return;
      const offset = failure.averageItemLength * failure.index;
      list.current?.scrollToOffset({ offset, animated: false });
      timer.current = setTimeout(() => jump(failure.index), measuringTime);
    },
  };
}

const viewabilityConfig = { itemVisiblePercentThreshold: 90, minimumViewTime: 0 };
