import type { ThreadComment } from '@/net/records';

export interface CommentsParams {
  /** What is commented on. */
  item?: { objectID?: number } | null;
  title?: string;
  forActivity?: boolean;
  isTask?: boolean;
  /** What somebody handed in for a task. */
  userUnitID?: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CommentsMain: CommentsParams;
    CommentsComment: {
      item: ThreadComment;
      onPressDeleteComment: () => void;
      onPressEditComment: () => void;
      forActivity?: boolean;
    };
    ListOfUsersLikedComment: {
      objectID: number;
      /** Tells the server which kind of list is wanted. */
      liked: boolean;
      numberOfLikes: number;
      /** Stands above the list. */
      text: string;
    };
  }
}
