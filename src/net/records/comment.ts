import type { attachmentType } from '@/core/enumerations';
import type { AttachmentRecord } from './attachment';

export interface AuthorRecord {
  id: number;
  name?: string | null;
  surname?: string | null;
  PhotoURL?: string | null;
  userproperties?: { value: string }[] | null;
}

interface CommentText {
  id: number;
  /** What it belongs to. */
  objectID: number;
  commentBody: string;
  hasHTMLContent?: boolean;
  /** Embed code. */
  videoEmbed?: string | null;
  postedOn: string;
  userCanEdit?: boolean;
  userCanDelete?: boolean;
  userCanComplain?: boolean;
  userHasLiked?: boolean;
  userHasDisliked?: boolean;
  numberOfLikes?: number;
  numberOfDislikes?: number;
}

export interface CommentRecord extends CommentText {
  /** The author's id. */
  user: number;
  /** The id of the comment that it answers. */
  repliesTo?: number | null;
  /** Ids of attachments. */
  file?: number | null;
  images?: number[] | null;
}

/** Three flat lists that refer to each other by id. */
export interface CommentsReply {
  comments?: CommentRecord[] | null;
  attachments?: AttachmentRecord[] | null;
  users?: AuthorRecord[] | null;
}

/** A comment as the app shows it, with what its ids stand for. */
export interface ThreadComment extends CommentRecord {
  attachments: (AttachmentRecord | VideoAttachment)[];
  users?: AuthorRecord;
  hasParent?: boolean;
  parentId?: number;
  subcomments?: ThreadComment[];
}
export interface VideoAttachment {
  attachmentType: typeof attachmentType.video;
  videoEmbed: string;
}

/** The comments of a wall post come with their authors, attachments and answers inside. */
export interface WallComment extends CommentText {
  user: AuthorRecord;
  userproperties?: { value: string }[] | null;
  attachments?: AttachmentRecord[] | null;
  /** 1 or true. */
  userCanLike?: boolean | number;
  comments?: WallComment[] | null;
}
