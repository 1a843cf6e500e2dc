import type {
  ActivityCompletionStatus,
  ActivitySuccessStatus,
  ContentFormatType,
  SuggestionListType,
} from '@/core/enumerations';

/** A banner of the home screen. */
export interface ShowcaseAnnouncement {
  /** Below the image base address. */
  bannerUrl: string;
  redirectUrl?: string | null;
  /** The heading over the picture, and the text under it. */
  foreword?: string | null;
  body?: string | null;
}

/** What every card tells of its content. */
export interface ContentSummary {
  title: string;
  imageFileName?: string | null;
  largeImageFileName?: string | null;
  /** Minutes, on top of the days. */
  expectedDuration?: number | null;
  expectedDurationDay?: number | null;
  numberOfLikes?: number | null;
  userHasLiked?: boolean;
  isRegistered?: boolean;
  isMandatory?: boolean;
  isNew?: boolean;
  learningPlan?: boolean;
  successStatus?: ActivitySuccessStatus;
  completionStatus?: ActivityCompletionStatus;
  unitType?: number;
}

/** What lists, suggestions and links are made of: it stands for some content. */
export interface ObjectListItem extends ContentSummary {
  /** Its own id in the list. */
  id: number;
  /** The content as something that can be liked; click logs name it as well. */
  objectID?: number;
  /** The id of the activity, the course of the unit, the list or whatever else it stands for. */
  referenceID: number;
  objectType: SuggestionListType;
  sendSuccess?: boolean;
  score?: number | null;
  contentFormat?: ContentFormatType;
  /** Of learning paths. */
  completedCourseNumber?: number;
  totalCourseNumber?: number;
  /** Only what was suggested has one; views and clicks are reported by it. */
  recommendationCode?: string;
  /** Of links; of portal pages the path below the web address. */
  url?: string | null;
  /** An address that signs the user in by itself. */
  ssoLink?: string | null;
  /** 0 when the user has left the activity after beginning it. */
  activityStatus?: number;
  activityType?: number;
  classUnitCount?: number;
  virtualClassUnitCount?: number;
}

export interface ObjectListRecord {
  id: number;
  title: string;
  pinned?: boolean;
  objectItems?: ObjectListItem[] | null;
}

/** A session of a class that the user will attend. */
export interface UpcomingSessionEntry {
  ActivityID: number;
  UnitID: number;
  UnitObjectID: number;
  UnitName: string;
  ImageFileName?: string | null;
  /** Its place among the unit's sessions, from 1. */
  SessionNumber?: number;
  IsVirtualClass?: boolean;
  StartDate: string;
  EndDate: string;
}

interface EstimatedTime {
  EstimatedTimeDay?: number;
  EstimatedTimeHours?: number;
  EstimatedTimeMinutes?: number;
}

export interface LearningPathSummary extends EstimatedTime {
  ID: number;
  ObjectID?: number;
  Title: string;
  Image?: string | null;
  IsNew?: boolean;
  CompletedCourseNumber?: number;
  TotalCourseNumber?: number;
  CompletionStatus?: ActivityCompletionStatus;
}

export interface LearningPathRecord extends LearningPathSummary {
  /** HTML. */
  Description?: string | null;
  UserHasLiked?: boolean;
  NumberOfLikes?: number;
  Status?: unknown;
  /** In the order of the path. */
  Courses?: LearningPathCourse[] | null;
}

export interface LearningPathCourse extends EstimatedTime {
  Id: number;
  Title: string;
  /** HTML. */
  Description?: string | null;
  Image?: string | null;
  CourseType?: { Name: string } | null;
  IsRegistered?: boolean;
  IsCompleted?: boolean;
  /** By the names of the kinds, like `VideoUnitCount`. */
  UnitCounts?: Record<string, number> | null;
  /** The course's runs. */
  Activities?: LearningPathActivity[] | null;
}

export interface LearningPathActivity {
  ID: number;
  ObjectID?: number;
  Name: string;
  IsRegistered?: boolean;
  IsMandatory?: boolean;
  /** "ACTIVE" while the registration runs. */
  Status?: string | null;
  StartDate?: string | null;
  EndDate?: string | null;
  CompletionStatus?: ActivityCompletionStatus;
  SuccessStatus?: ActivitySuccessStatus;
  CompletionPercentage?: number | null;
  /** As `activityStatus` of list items; 2 waits for approval. */
  UserActivityStatus?: number;
  RegisteredActivityType?: number;
  ClassUnitCount?: number;
  VirtualClassUnitCount?: number;
}

export interface CollectionRecord {
  id: number;
  title: string;
  imageFileName?: string | null;
  /** Minutes. */
  expectedDuration?: number | null;
}
