import type {
  ActivityCompletionStatus,
  ActivitySuccessStatus,
  SuggestionListType,
} from '@/core/enumerations';
import type { UnitRecord } from './unit';

/**
 * What a server leaves out reads as absent, a missing count as 0. Date-times are local, like
 * "2026-05-04T09:30:00"; pictures are paths below the image base address.
 */
export interface ActivityRecord {
  id: number;
  /** The activity as something that can be liked, commented and marked as favourite. */
  objectID?: number;
  /** As in the lists of the home. */
  objectType?: SuggestionListType;
  title: string;
  imageFileName?: string | null;
  largeImageFileName?: string | null;
  startDate?: string | null;
  /** "2100-01-01T00:00:00" never comes, "0001-01-01T00:00:00" stands for no date. */
  endDate?: string | null;
  isRegistered?: boolean;
  canRegister?: boolean;
  canUserRegister?: boolean;
  completionStatus?: ActivityCompletionStatus;
  successStatus?: ActivitySuccessStatus;
  /** Success counts, not only completion. */
  sendSuccess?: boolean;
  /** 0 to 100. */
  completionPercentage?: number | null;
  score?: number | null;
  /** The id of the unit to open first. */
  nextUnit?: number | null;
  unitordirectories?: ContentEntry[] | null;
  surveys?: ActivitySurvey[] | null;
  /** A query; the user whom the survey is about follows "&relatedUserID=". */
  attachedSurvey?: string | null;
  userHasFavorited?: boolean;
  userHasLiked?: boolean;
  likeCount?: number;
  teaserAddress?: string | null;
  certificate?: boolean;
  certificateLink?: string | null;
  summary?: { value?: string | null } | null;
  commentsOpen?: boolean;
  /** Above 0, participants may talk to each other. */
  participantCommunicationStatus?: number;
  isMandatory?: boolean;
  learningPlan?: boolean;
  isNew?: boolean;
  /** Seconds. */
  timeSpentOn?: number;
  /** Minutes. */
  activityExpectedDuration?: number;
  activityExpectedDurationDay?: number;
  activityCategories?: { title: string }[] | null;
  unitCount?: number;
  interactiveUnitCount?: number;
  examUnitCount?: number;
  taskUnitCount?: number;
  classUnitCount?: number;
  fileUnitCount?: number;
  videoUnitCount?: number;
  podcastUnitCount?: number;
  applicationUnitCount?: number;
  virtualClassUnitCount?: number;
  companies?: { companyCode: string | number; companyName: string }[] | null;
  /** The user may ask to be taken out of it. */
  canUserCancel?: boolean;
  /** The user may leave it. */
  canUserDelete?: boolean;
  canRecommendActivity?: boolean;
  /** Where participants stay; the names are the server's. */
  accomodationDetails?: Partial<
    Record<
      'name' | 'address' | 'startDate' | 'endDate' | 'description' | 'defination',
      string | null
    >
  > | null;
  /** HTML, as is the note. */
  activityDescription?: string | null;
  specialNote?: string | null;
}

/** An entry of an activity's content: a unit or a directory, in the order to show. */
export interface ContentEntry {
  unit?: UnitRecord | null;
  directory?: Directory | null;
}

export interface Directory {
  title: string;
  unitordirectories?: ContentEntry[] | null;
}

export interface ActivitySurvey {
  surveyID: number;
  activityID: number;
  unitID: number;
  operationType: number;
  info: {
    isCompulsory: boolean;
    numberOfQuestions: number;
    surveyType: number;
    isMainPageSurvey: boolean;
  };
}

/** A list of activities that the company puts forward. */
export interface FeaturedList {
  id: number;
  title: string;
  objectID?: number;
}

/** What most replies about activities and units come in. */
export interface ActivityListReply {
  activityList: {
    /** None when the user may not see it. */
    activity?: ActivityRecord | null;
    activities?: ActivityRecord[] | null;
    /** How many came, with those that can't be shown. The app counts them. */
    received?: number;
    /** How many the whole list has. */
    meta?: { total?: number } | null;
    unit?: UnitRecord | null;
  };
}
