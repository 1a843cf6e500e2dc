import { useRef, useState } from 'react';
import {
  Platform,
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { isRTL } from '@/core/ui';
import { useMousePaging } from '@/platform/mousePaging';
import { boardingPages, pageInView, type BoardingPageId } from './pages';

/** Lists written right to left count from the left edge on phones, and backwards in browsers. */
function mirrored(x: number, width: number): number {
  if (!isRTL) return x;
  return Platform.OS === 'web' ? -x : (boardingPages.length - 1) * width - x;
}

/** Which boarding page is in view, and how another one comes there. */
export function usePaging(enabled: boolean) {
  const list = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const [boardingPaging, setBoardingPaging] = useState<BoardingPageId>(1);

  const showPage = (id: number) => {
    const index = Math.min(Math.max(id, 1), boardingPages.length) - 1;
    list.current?.scrollTo({ x: mirrored(index * width, width), animated: true });
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const id = pageInView(mirrored(nativeEvent.contentOffset.x, width), width);
    if (id) setBoardingPaging(id);
  };
  useMousePaging(list, (pages) => showPage(boardingPaging + pages), enabled);

  return { list, boardingPaging, showPage, onScroll };
}
