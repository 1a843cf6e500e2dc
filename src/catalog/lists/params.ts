import type { ObjectListItem } from '@/net/records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CollectionDetail: {
      collectionData: Pick<ObjectListItem, 'referenceID'>;
      screenTitle?: string;
      backFunction?: () => void;
      recommendationID?: string;
    };
    ListDetail: {
      id: number;
      screenTitle?: string;
      /** Names the list in click logs. */
      listId?: number;
      /** "Main" when the list was opened from the home screen. */
      fromScreen?: string;
      backFunction?: () => void;
    };
    ObjectListAllItems: {
      screenTitle: string;
      listType: SeeAllList;
      listId?: number | null;
      isPinnedList?: boolean;
      /** The section of the home, for click logs. */
      listTypeNumber: number;
      fromMainScreen?: boolean;
    };
  }
}

/** The lists whose whole content can be seen. */
type SeeAllList = 'objectList' | 'specialForYou' | 'linkList' | 'learningPaths';
