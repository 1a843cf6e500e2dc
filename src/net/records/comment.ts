import type { attachmentType } from '@/core/enumerations';
import {
  flag,
  lazy,
  list,
  needed,
  number,
  optionalList,
  or,
  record,
  text,
  title,
  within,
  type FieldsOf,
  type RecordOf,
  type Schema,
} from '../schema';
import { attachmentRecord, type AttachmentRecord } from './attachment';

const property = record({ value: title });

export const author = {
  id: needed(number),
  name: text,
  surname: text,
  PhotoURL: text,
  userproperties: list(property),
};
export const authorRecord = record(author);
export type AuthorRecord = RecordOf<typeof authorRecord>;

const commentText = {
  id: needed(number),
  /** What it belongs to. */
  objectID: or(number, 0),
  commentBody: or(text, ''),
  hasHTMLContent: flag,
  /** Embed code. */
  videoEmbed: text,
  postedOn: or(text, ''),
  userCanEdit: flag,
  userCanDelete: flag,
  userCanComplain: flag,
  userHasLiked: flag,
  userHasDisliked: flag,
  numberOfLikes: or(number, 0),
  numberOfDislikes: or(number, 0),
};

export const commentRecord = record({
  ...commentText,
  /** The author's id. */
  user: number,
  /** The id of the comment that it answers. */
  repliesTo: number,
  /** Ids of attachments. */
  file: number,
  images: list(needed(number)),
});
export type CommentRecord = RecordOf<typeof commentRecord>;

/** Three flat lists that refer to each other by id. */
export const commentsReply = record({
  comments: list(commentRecord),
  attachments: list(attachmentRecord),
  users: list(authorRecord),
});
export type CommentsReply = RecordOf<typeof commentsReply>;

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

const wallText = {
  ...commentText,
  user: within(authorRecord),
  /** Some servers keep them apart from the author. */
  userproperties: optionalList(property),
  attachments: list(attachmentRecord),
  userCanLike: or(flag, false),
};
/** The comments of a wall post come with their authors, attachments and answers inside. */
export interface WallComment extends FieldsOf<typeof wallText> {
  /** None at all where nobody can answer. */
  comments?: WallComment[];
}
export const wallComment: Schema<WallComment> = record({
  ...wallText,
  comments: optionalList(lazy(() => wallComment)),
});
