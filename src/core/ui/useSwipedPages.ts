import { useRef, useState } from 'react';
import {
  Platform,
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { isRTL } from './sizes';

const inViewFrom = 0.35;

/** The index of the one page that counts as in view; none while two of them do. */
export function pageInView(offset: number, width: number, count: number): number | undefined {
  const position = offset / width;
  const shown = Array.from({ length: count }, (_, index) => index).filter(
    (index) => 1 - Math.abs(position - index) >= inViewFrom,
  );
  return shown.length === 1 ? shown[0] : undefined;
}

/** Which of the pages is in view, each as wide as the window, and how another one comes there. */
export function useSwipedPages(count: number) {
  const list = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const [page, setPage] = useState(0);

  /** Lists written right to left count from the left edge on phones, and backwards in browsers. */
  const mirrored = (x: number) => {
    if (!isRTL) return x;
    return Platform.OS === 'web' ? -x : (count - 1) * width - x;
  };
  const showPage = (index: number) => {
    const x = Math.min(Math.max(index, 0), count - 1) * width;
    list.current?.scrollTo({ x: mirrored(x), animated: true });
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = pageInView(mirrored(nativeEvent.contentOffset.x), width, count);
    if (index !== undefined) setPage(index);
  };
  return { list, page, showPage, onScroll };
}
