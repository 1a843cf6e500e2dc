import { usePager } from '@/core/ui/usePager';
import { useMousePaging } from '@/platform/mousePaging';
import { boardingPages, type BoardingPageId } from './pages';

/** Which boarding page is in view, and how another one comes there. */
export function usePaging(enabled: boolean) {
  const { list, page, showPage: showIndex, onScroll } = usePager(boardingPages.length);
  const boardingPaging = boardingPages[page]?.id ?? 1;
  const showPage = (id: BoardingPageId) => showIndex(id - 1);
  useMousePaging(list, (pages) => showIndex(page + pages), enabled);
  return { list, boardingPaging, showPage, onScroll };
}
