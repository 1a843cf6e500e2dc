import type { GroupRegistrationStatusTypes } from '@/core/enumerations';
import {
  always,
  code,
  flag,
  list,
  needed,
  number,
  or,
  page,
  record,
  text,
  title,
  within,
  type RecordOf,
} from '../schema';
import { attachmentRecord } from './attachment';
import { author, authorRecord, wallComment } from './comment';
import { pageMeta } from './pageMeta';
import { sentPerson } from './people';

const standing = {
  /** 1 member, 3 invited, 4 waiting for approval, -1 none. */
  UserStatus: number,
  IsContentPublic: flag,
  RegistrationStatus: code<GroupRegistrationStatusTypes>(),
};

export const socialgroupDetail = record({
  ...standing,
  Id: needed(number),
  /** The group as something that can be complained about. */
  ObjectId: or(number, 0),
  Title: or(text, ''),
  /** Lines end with "<br />". */
  Explanation: text,
  CreatedOn: text,
  IsUserManager: flag,
  OnlyManagersCanMakeOperation: flag,
  OnlyManagersCanAddResource: flag,
  OnlyManagersCanShareResource: flag,
  OnlyManagersCanShareFileOnWall: flag,
  /** The same under the name that it is written with; some servers send this one. */
  OnlyManagersCanAddFile: flag,
  /** 1 when mails are sent. */
  MailStatus: number,
  NotificationCount: number,
  MemberCount: number,
  CanAddWallPost: flag,
  CanAddFileToWallPost: flag,
  CanAddResource: flag,
  CanRecommend: flag,
  CanUpdateGroup: flag,
  CanDeleteGroup: flag,
  CanComplain: flag,
  CoverImageURL: text,
  CoverImageID: number,
  ImageURL: text,
  ImageID: number,
});
export type SocialgroupDetail = RecordOf<typeof socialgroupDetail>;

export const wallPost = record({
  Id: needed(number),
  /** Likes, comments and complaints go by this id. */
  ObjectID: or(number, 0),
  Owner: within(authorRecord),
  PostedOn: text,
  Description: text,
  HasHTMLContent: flag,
  /** One of `WallPostRelObjectType`: what the post is about; -1 when it is about nothing. */
  WallPostRelObjectType: or(number, -1),
  WallPostRelObjectID: or(number, -1),
  WallPostRelReferenceID: or(number, -1),
  WallPostRelObjectName: text,
  WallPostRelObjectURL: text,
  /** The file's id among the attachments; -1 when there is none. */
  WallPostFileID: number,
  /** The pictures. */
  WallPostAttachment: list(record({ ID: number, FileType: or(text, ''), PreviewUrl: text })),
  Attachments: list(attachmentRecord),
  SmallImageUrl: text,
  WallPostLinkURL: text,
  WallPostEmbedCode: text,
  /** A hosted video. */
  WallPostQalvID: text,
  IsPinned: flag,
  CanPin: flag,
  UserCanLike: or(flag, false),
  UserCanComment: flag,
  UserCanEdit: flag,
  UserCanDelete: flag,
  UserCanComplain: flag,
  UserHasLiked: flag,
  UserHasDisliked: flag,
  NumberOfLikes: or(number, 0),
  NumberOfDislikes: or(number, 0),
  Comments: list(wallComment),
});
export type WallPost = RecordOf<typeof wallPost>;

/** Something that has happened in a group. */
export const groupNotification = record({
  id: number,
  /** Its marks are encoded. */
  NotificationText: title,
  NewsDate: text,
  isSeen: flag,
});
export type GroupNotification = RecordOf<typeof groupNotification>;

export const userCard = record({
  ...author,
  level: within(record({ text })),
  points: or(number, 0),
  Badges: list(record({ id: needed(number), title: or(text, ''), imageFileName: text })),
  badgeCount: or(number, 0),
  userFollowerCount: or(number, 0),
  isFollowing: flag,
  canFollowAUser: flag,
  isActive: flag,
});
export type UserCard = RecordOf<typeof userCard>;

/** A group as the lists show it. */
export const groupEntry = record({
  ...standing,
  Id: needed(number),
  Title: title,
  MemberCount: or(number, 0),
  NotificationCount: or(number, 0),
  /** Below the customer's web address. */
  ImageFileName: text,
  /** How often something is posted. */
  Stats: always(
    record({
      MonthlyPostAvg: or(number, 0),
      WeeklyPostAvg: or(number, 0),
      DailyPostAvg: or(number, 0),
    }),
  ),
});
export type GroupEntry = RecordOf<typeof groupEntry>;

export const groupList = record({ GroupList: list(groupEntry), CanCreateNewGroup: flag });

export const groupMember = record({
  ...author,
  IsManager: flag,
  /** When somebody asked to join who waits for it. */
  AddDate: text,
});
export type GroupMember = RecordOf<typeof groupMember>;

/** Each question brings the part that it asks for. */
export const groupMembers = record({
  ActiveMembers: always(
    record({ Members: page(groupMember), Meta: always(record({ total: or(number, 0) })) }),
  ),
  NonMembers: always(record({ Members: list(sentPerson), Meta: within(pageMeta) })),
  WaitingApprovalMembers: list(groupMember),
});

/** A file, or a link whose type is "url". */
export const groupResource = record({
  Id: needed(number),
  ContentType: or(text, ''),
  ResourceUrl: text,
  ResourceFileSize: number,
  ResourceName: or(text, ''),
  CanDeleteResource: flag,
});
export type GroupResource = RecordOf<typeof groupResource>;

/** Somebody or something that can be named in a text. */
export const mention = record({
  id: needed(text),
  value: title,
  type: needed(number),
  /** The id that its own screen knows it by. */
  referenceID: needed(number),
  imageUrl: text,
});
export type Mention = RecordOf<typeof mention>;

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
