import type { PdfPageItem } from './pages';
import type { UnitRecord } from '@/net/records';
import type { VideoHost } from '../video/host';

interface PdfParams {
  unit: UnitRecord;
  title: string;
  /** Loads the activity that has opened the document again. */
  getActivityDetail?: VideoHost['getActivityDetail'];
  /** The path of the downloaded document. */
  source?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Pdf: PdfParams;
  }
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    50: {
      header: string;
      /** The seconds that are left stand after it. */
      text: string;
      buttonText?: string;
      /** Closes the dialog, too. */
      func?: () => void;
      /** Runs when the time is over. */
      goBackPage: () => void;
    };
    67: {
      list: PdfPageItem[];
      activePage: number;
      handlePressItem: (page: number) => void;
      visibleStateClosed?: () => void;
      hasBack: boolean;
      hasNext: boolean;
      totalPageNumber: number;
    };
  }
}
