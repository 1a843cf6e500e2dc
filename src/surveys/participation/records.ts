import type { BudgetSurvey, StayRecord } from '@/net/records';

export type { BudgetSurvey, Facility } from '@/net/records';

/** What the server gets. */
export interface ParticipationSurveyAnswer {
  activityID: number;
  accommodationConfirmation: boolean;
  attendanceConfirmation: boolean;
  transportationConfirmation: boolean;
  accDateSelectionConfirmation: boolean;
  city: number;
  facility: number;
  accommodation: number;
  attendance: number;
  transportation: number;
  accDateSelection: StayRecord;
}

export interface ParticipationParams {
  budgetSurvey: BudgetSurvey;
  isCompulsory?: boolean;
  imageActivity?: string;
  fromSurveyList?: boolean;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    SurveyActivityParticipation: ParticipationParams;
  }
}
