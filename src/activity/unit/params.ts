import type { GetActivityDetail } from '@/core/navigation/followUnit';
import type { UnitRecord } from '@/net/records';

export interface UnitDetailParams {
  unit: UnitRecord;
  /** The tab to begin with. */
  activeTab?: number;
  /** The record is an activity's: it knows less than the unit's own. */
  fromActivity?: boolean;
  recommendationID?: number | string | null;
  getActivityDetail?: GetActivityDetail;
  goToComments?: boolean;
  title?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    UnitDetail: UnitDetailParams;
  }
}
