import type { ActivityRecord } from '@/net/records';
import type { ActivityFilter, ActivityListFilterState } from './filter';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    ActivityList: {
      screenTitle: string;
      /** One of `listTypes`, or the id of a featured list when `isDynamic` says so. */
      listType: number;
      isDynamic?: boolean;
      /** The server's order stays as it is. */
      seeAllSortIsClosed?: boolean;
      /** The list can be searched, sorted and filtered. */
      isFilter?: boolean;
      orderId?: number;
      onPressItem: (item: ActivityRecord, index: number) => void;
      /** The list holds what the user is busy with. */
      success?: boolean;
      /** The list holds what is over. */
      expired?: boolean;
    };
    ActivityListSort: {
      orderId: number;
      updateFunc: (id: number) => void;
      fromNotStarted?: boolean;
      title?: string;
    };
    ActivityListFilter: ActivityFilter & {
      /** The list is filtered already. */
      isClearButtonActive?: boolean;
      updateFunc: (filter: ActivityListFilterState) => void;
      /** How many activities a filter would leave; rejects when the server doesn't tell. */
      getActivityCount: (filter: ActivityFilter) => Promise<number | undefined>;
      isDynamic?: boolean;
      title?: string;
    };
  }
}
