import { useSwipedPages } from '@/core/ui/useSwipedPages';
import { useMousePaging } from '@/platform/mousePaging';
import { boardingPages, type BoardingPageId } from './pages';

/** Which boarding page is in view, and how another one comes there. */
export function useBoardingPage(enabled: boolean) {
  const { list, page, showPage: showIndex, onScroll } = useSwipedPages(boardingPages.length);
  const boardingPaging = boardingPages[page]?.id ?? 1;
  const showPage = (id: BoardingPageId) => showIndex(id - 1);
  useMousePaging(list, (pages) => showIndex(page + pages), enabled);
  return { list, boardingPaging, showPage, onScroll };
}
