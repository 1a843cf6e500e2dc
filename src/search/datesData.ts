import type { CatalogActivity } from '@/net/catalogSearch';
import type { SearchResultItem } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    62: {
      item: SearchResultItem;
      checkCatalogModeAndRedirect: (date: CatalogActivity) => void;
    };
  }
}
