/** What a participant is asked, with what they have answered; -1 stands for no answer. */
export interface BudgetSurvey {
  activityID: number;
  activity?: string | null;
  activityPhotoUrl?: string | null;
  /** Date-times have no zone: they are those of the place. */
  activityStartDate?: string | null;
  activityEndDate?: string | null;
  isCompulsory?: boolean;
  /** Which questions are asked. */
  attendanceConfirmation: boolean;
  transportationConfirmation: boolean;
  accommodationConfirmation: boolean;
  accDateSelectionConfirmation: boolean;
  /** 1 yes, 0 no. */
  attendance?: number;
  city?: number;
  /** 1 yes, 0 no. */
  accommodation?: number;
  facility?: number;
  accDateSelection?: StayRecord | null;
  cities?: { id: number; name?: string | null }[] | null;
  facilities?: Facility[] | null;
}

export interface StayRecord {
  startDate?: string | null;
  endDate?: string | null;
  /** Go back to the server as they came. */
  defaultStartDate?: string | null;
  defaultEndDate?: string | null;
}

export interface Facility {
  id: number;
  /** HTML, as is the address. */
  name?: string | null;
  /** The server's own spelling. */
  adress?: string | null;
  mapUrl?: string | null;
}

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
  imageActivity?: string | null;
  fromSurveyList?: boolean;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    SurveyActivityParticipation: ParticipationParams;
  }
}
