/*
 * Declares what the courseDates dialog must be given when it is opened.
 */
import type { CatalogDate } from '@/net/catalogSearch';
import type { SearchResultItem } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    courseDates: {
      item: SearchResultItem;
      checkCatalogModeAndRedirect: (date: CatalogDate) => void;
    };
  }
}
