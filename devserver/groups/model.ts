import type { GroupRegistrationStatusTypes } from '../../src/core/enumerations';
import type { AttachmentRecord, WallPost } from '../../src/net/records';

/** How somebody stands to a group. */
export type Standing = 'manager' | 'member' | 'invited' | 'waiting' | 'none';

/** A file of a post or a group; addresses are below the company's. */
export type GroupFile = Required<
  Pick<AttachmentRecord, 'id' | 'attachmentName' | 'fileType' | 'size' | 'isImage'>
> & { fileUrl: string; previewUrl?: string };

export interface Written {
  id: number;
  objectID: number;
  /** A `userID`. */
  author: number;
  writtenOn: string;
  text: string;
  isHtml: boolean;
  /** Of people who don't use the app here; the others are in the world's `likes`. */
  likes: number;
  embedCode?: string;
  files: GroupFile[];
  comments: Comment[];
}

export type Comment = Written;

export interface Post extends Written {
  isPinned: boolean;
  /** What it recommends or announces, as the servers tell it. */
  about?: Partial<WallPost>;
  pictures: GroupFile[];
}

export interface Resource extends GroupFile {
  /** A `userID`. */
  addedBy: number;
}

export interface Group {
  id: number;
  objectID: number;
  title: string;
  /** Lines end with "<br />". */
  explanation: string;
  createdOn: string;
  registration: GroupRegistrationStatusTypes;
  isPublic: boolean;
  /** What is left to the managers. */
  onlyManagers: { act: boolean; addResources: boolean; addFiles: boolean };
  sendsMails: boolean;
  /** Below the company's address. */
  picture: string;
  cover: string;
  pictureID: number;
  coverID: number;
  /** By `userID`. */
  standings: Map<number, Standing>;
  /** That of the company's users who haven't done anything about the group yet. */
  usualStanding: Standing;
  /** Newest first. */
  posts: Post[];
  resources: Resource[];
  notifications: { id: number; text: string; date: string }[];
}
