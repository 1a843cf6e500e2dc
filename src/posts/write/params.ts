import type { PostPicture } from '@/core/text';
import type { AttachmentRecord } from '@/net/records';

/** A picture of a post or comment, or one that was just uploaded. */
export interface DraftPicture extends PostPicture {
  /** Servers spell it either way. */
  id?: number | string;
  ID?: number | string;
  /** Of an uploaded one: where the device has it. */
  fileUrl?: string | null;
  FileUrl?: string | null;
}

export interface Draft {
  /** The stored text that is edited. */
  commentBody?: string | null;
  images: readonly DraftPicture[];
  /** Embed code. */
  video?: string | null;
  file?: AttachmentRecord | null;
  /** The post or comment that is edited. */
  postId?: number | null;
  parentId?: number | null;
  /** The comment that is answered. */
  repliesTo?: number | null;
  /** Only for what somebody handed in for a task. */
  userUnitId?: number | null;
  /** What is commented on. */
  objectId?: number | null;
}

export interface WriterParams {
  headerTitle: string;
  /** On a group's wall. */
  forGroup: boolean;
  groupId?: number | null;
  /** On a wall: 1 a post, 2 a comment on it, 3 an answer to a comment. */
  postHierarchy?: 1 | 2 | 3;
  isNew: boolean;
  /** Called once when it was sent. */
  onRefresh: () => void;
  fileCanBeAttached?: boolean;
  /** For the list of comments that the writer returns to. */
  forActivity?: boolean;
  /** Nobody can be mentioned in the comments of a task. */
  isTask?: boolean;
  data: Draft;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    PostOrCommentWrite: { postOrCommentWriteParams: WriterParams };
  }
}
