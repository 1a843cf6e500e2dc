import type {
  ContentFormatType,
  UnitCompletetionTypes,
  UnitSuccessStatusTypes,
  UnitTaskCompletionType,
  UnitType,
  VirtualClassStatus,
} from '@/core/enumerations';

export interface UnitRecord {
  id: number;
  /** Its second id: progress, sessions, notes and exam attempts go by this one. */
  unitID: number;
  /** Collections name their units by it in click logs. */
  objectID?: number;
  /** The id of the activity that holds it. */
  activity: number;
  /** The same, in some replies. */
  activityID?: number;
  /** Who has made it. */
  companyName?: string | null;
  companyCode?: string;
  unitType: UnitType;
  isLocked?: boolean;
  lockReasonText?: string | null;
  isMust?: boolean;
  completionStatus?: UnitCompletetionTypes;
  successStatus?: UnitSuccessStatusTypes;
  /** Of 100. */
  score?: number | null;
  /** Seconds. */
  timeSpentOn?: number | null;
  /** Where it has dates of its own, they count in place of the activity's. */
  unitStartDate?: string | null;
  unitEndDate?: string | null;
  playUrl?: PlayUrl | null;
  course?: CourseRecord | null;
  exam?: UnitExam | null;
  task?: UnitTask | null;
  sessions?: SessionRecord[] | null;
  /** The dates of a task. */
  startDate?: string | null;
  endDate?: string | null;
  /** Who judges a task. */
  evaluator?: { name: string; surname: string } | null;
  /** A task that is a page to read. */
  isHtmlContent?: boolean;
  canRetakeExam?: boolean;
  canSeeExamResult?: boolean;
  /** Only false lets the user go on with an exam that they have begun. */
  examDiscontinue?: boolean;
  courseAccessLink?: unknown;
  qalvVideoID?: unknown;
  contentSecurity?: unknown;
}

export interface PlayUrl {
  playUrl: string;
  /** "aiccSystemId=…,interactionId=…" */
  windowParams?: string | null;
}

export interface UnitExam {
  id: number;
  objectID?: number;
  title: string;
  /** Minutes. */
  duration?: number;
  minPoint?: number;
  numberOfQuestions?: number;
  previousExamResults?: { onDate: string; points: number | string }[] | null;
}

export interface UnitTask {
  objectID?: number;
  title: string;
  type?: { name?: string } | null;
  completionType?: UnitTaskCompletionType;
}

/** The content of a unit. */
export interface CourseRecord {
  id: number;
  /** The content as something that can be liked. */
  objectID?: number;
  title: string;
  description?: string | null;
  contentFormat?: ContentFormatType;
  /** Sent back with the progress. */
  courseType?: number;
  /** Minutes. */
  estimatedMin?: number;
  estimatedDay?: number;
  imageFileName?: string | null;
  largeImageFileName?: string | null;
  fileInfo?: { fileName: string; fileSize?: number; fileType?: string } | null;
  /** Until the unit is completed, nobody may seek past what they have seen. */
  videoForwardBlocking?: boolean;
  /** A page made for phones. */
  isMobile?: boolean;
  isExpired?: boolean;
  expireErrorExist?: boolean;
  isRegistered?: boolean;
  canRegisterCourse?: boolean;
  canRequestCourse?: boolean;
  canRecommendCourse?: boolean;
  canManagerRequest?: boolean;
  demoAddress?: string | null;
  numberOfLikes?: number;
  userHasLiked?: boolean;
  /** The same, as collections tell it. */
  liked?: boolean;
  isUlvenaCatalog?: boolean;
  courseCategories?: { title: string }[] | null;
  collections?: { id: number; title: string }[] | null;
  /** The server's number for a language. */
  lang?: number | null;
}

/** A meeting of a classroom or virtual-class unit. */
export interface SessionRecord {
  id: number;
  /** Its number within the unit, by which the user checks in. */
  sessionNo: number;
  startsOn: string;
  endsOn: string;
  virtualClassStatus: VirtualClassStatus;
  userHasAttended?: boolean;
  /** The link to join by. */
  playUrl?: PlayUrl | null;
  instructors?: SessionPerson[] | null;
  watchers?: SessionPerson[] | null;
  archiveList?: SessionRecording[] | null;
  hall?: { hallName?: string; facilityName?: string; city?: string } | null;
  /** An address with HTML tags. */
  location?: string | null;
}

export interface SessionPerson {
  id?: number;
  name: string;
  surname: string;
  PhotoURL?: string | null;
  [field: string]: unknown;
}

export interface SessionRecording {
  id: number;
  title: string;
  /** Empty when there is none. */
  downloadUrl: string;
  recordingPassword?: string | null;
}
