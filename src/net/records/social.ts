import type { GroupRegistrationStatusTypes } from '@/core/enumerations';
import type { AttachmentRecord } from './attachment';
import type { AuthorRecord, WallComment } from './comment';

export interface SocialgroupDetail {
  Id: number;
  /** The group as something that can be complained about. */
  ObjectId: number;
  Title: string;
  /** Lines end with "<br />". */
  Explanation?: string | null;
  CreatedOn?: string | null;
  /** 1 member, 3 invited, 4 waiting for approval, -1 none. */
  UserStatus: number;
  IsUserManager?: boolean;
  IsContentPublic?: boolean;
  RegistrationStatus: GroupRegistrationStatusTypes;
  OnlyManagersCanMakeOperation?: boolean;
  OnlyManagersCanAddResource?: boolean;
  OnlyManagersCanShareResource?: boolean;
  OnlyManagersCanShareFileOnWall?: boolean;
  /** The same under the name that it is written with; some servers send this one. */
  OnlyManagersCanAddFile?: boolean;
  /** 1 when mails are sent. */
  MailStatus?: number;
  NotificationCount?: number;
  MemberCount?: number;
  CanAddWallPost?: boolean;
  CanAddFileToWallPost?: boolean;
  CanAddResource?: boolean;
  CanRecommend?: boolean;
  CanUpdateGroup?: boolean;
  CanDeleteGroup?: boolean;
  CanComplain?: boolean;
  CoverImageURL?: string | null;
  CoverImageID?: number | null;
  ImageURL?: string | null;
  ImageID?: number | null;
}

export interface WallPost {
  Id: number;
  /** Likes, comments and complaints go by this id. */
  ObjectID: number;
  Owner: AuthorRecord;
  PostedOn: string;
  Description?: string | null;
  HasHTMLContent?: boolean;
  /** One of `WallPostRelObjectType`: what the post is about. */
  WallPostRelObjectType?: number | null;
  WallPostRelObjectID?: number | null;
  WallPostRelReferenceID?: number | null;
  WallPostRelObjectName?: string | null;
  WallPostRelObjectURL?: string | null;
  /** The file's id among the attachments; -1 when there is none. */
  WallPostFileID?: number | null;
  /** The pictures. */
  WallPostAttachment?: { ID?: number; FileType: string; PreviewUrl: string }[] | null;
  Attachments?: AttachmentRecord[] | null;
  SmallImageUrl?: string | null;
  WallPostLinkURL?: string | null;
  WallPostEmbedCode?: string | null;
  /** A hosted video. */
  WallPostQalvID?: string | number | null;
  IsPinned?: boolean;
  CanPin?: boolean;
  /** 1 or true. */
  UserCanLike?: boolean | number;
  UserCanComment?: boolean;
  UserCanEdit?: boolean;
  UserCanDelete?: boolean;
  UserCanComplain?: boolean;
  UserHasLiked?: boolean;
  UserHasDisliked?: boolean;
  NumberOfLikes?: number;
  NumberOfDislikes?: number;
  Comments?: WallComment[] | null;
}

/** Something that has happened in a group. */
export interface GroupNotification {
  id: number;
  /** Its marks are encoded. */
  NotificationText?: string | null;
  NewsDate?: string | null;
  isSeen?: boolean | number | string;
}

export interface UserCard {
  id: number;
  name?: string | null;
  surname?: string | null;
  PhotoURL?: string | null;
  level?: { text: string } | null;
  userproperties?: { value: string }[] | null;
  points?: number;
  Badges?: { id: number; title: string; imageFileName: string }[] | null;
  badgeCount?: number;
  userFollowerCount?: number;
  isFollowing?: boolean;
  canFollowAUser?: boolean;
  isActive?: boolean;
}

/** A group as the lists show it. */
export interface GroupEntry extends Pick<
  SocialgroupDetail,
  | 'Id'
  | 'Title'
  | 'MemberCount'
  | 'NotificationCount'
  | 'UserStatus'
  | 'IsContentPublic'
  | 'RegistrationStatus'
> {
  /** Below the customer's web address. */
  ImageFileName?: string | null;
  /** How often something is posted. */
  Stats?: { MonthlyPostAvg?: number; WeeklyPostAvg?: number; DailyPostAvg?: number } | null;
}

export interface GroupMember extends AuthorRecord {
  IsManager?: boolean;
  /** When somebody asked to join who waits for it. */
  AddDate?: string | null;
}

/** A file, or a link whose type is "url". */
export interface GroupResource {
  Id: number;
  ContentType?: string | null;
  ResourceUrl?: string | null;
  ResourceFileSize?: number;
  ResourceName?: string | null;
  CanDeleteResource?: boolean;
}

export interface GroupList {
  GroupList?: GroupEntry[] | null;
  CanCreateNewGroup?: boolean;
}

/** Each question brings the part that it asks for. */
export interface GroupMembers {
  ActiveMembers?: { Members?: GroupMember[] | null; Meta?: { total: number } } | null;
  NonMembers?: {
    Members?: AuthorRecord[] | null;
    Meta?: { total?: number; currentPage: number; numberOfPages: number } | null;
  } | null;
  WaitingApprovalMembers?: GroupMember[] | null;
}

export interface GroupSettings {
  /** -1 for a new group. */
  Id: number;
  Name: string;
  /** Lines end with "<br />"; a single blank when there is nothing to say. */
  Description: string;
  /** Both the uploaded picture's file id. */
  IconID: number;
  ImageID: number;
  CoverImageID: number;
  RegistrationStatus: GroupRegistrationStatusTypes;
  IsContentPublic: boolean;
  OnlyManagersCanMakeOperations: boolean;
  OnlyManagersCanAddResource: boolean;
  OnlyManagersCanAddFile: boolean;
  MailStatus: 0 | 1;
}

export interface WallPostDraft {
  /** HTML. */
  Description: string;
  /** Ids of the uploaded pictures. */
  WallPostImageIDs: number[];
  /** The uploaded file's id; -1 when there is none. */
  WallPostRelObjectID: number;
  WallPostEmbedCode: string;
  /** Ids of the mentioned items. */
  MentionedObjects: string[];
}
