import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { PostPicture } from '@/core/text';
import type { AttachmentRecord, SocialgroupDetail, WallComment, WallPost } from '@/net/records';
import { filesOf } from './postFiles';

/** What the writer is given: a post, a comment on one, or an answer to a comment. */
interface WriterParams {
  headerTitle: string;
  forGroup: true;
  groupId: number;
  postHierarchy: 1 | 2 | 3;
  isNew: boolean;
  /** Called when it was sent. */
  onRefresh: () => void;
  fileCanBeAttached?: boolean;
  data: {
    postId?: number;
    commentBody?: string | null;
    images: PostPicture[];
    /** Embed code. */
    video?: string;
    file?: AttachmentRecord;
    parentId?: number;
    objectId?: number;
    repliesTo?: number;
  };
}

type Own = Pick<WriterParams, 'headerTitle' | 'postHierarchy' | 'data'> & { isNew?: boolean };

function open(group: SocialgroupDetail, onRefresh: () => void, own: Own): void {
  const postOrCommentWriteParams: WriterParams = {
    ...{ forGroup: true, isNew: true, groupId: group.Id, onRefresh },
    fileCanBeAttached: group.CanAddFileToWallPost,
    ...own,
  };
  void NavigationService.navigate('PostOrCommentWrite', { postOrCommentWriteParams });
}

/** For a new post, or to change one. */
export function writePost(group: SocialgroupDetail, onRefresh: () => void, post?: WallPost): void {
  open(group, onRefresh, {
    headerTitle: language.shareOnWall,
    postHierarchy: 1,
    isNew: !post,
    data: post
      ? {
          postId: post.Id,
          commentBody: post.Description,
          video: post.WallPostEmbedCode || undefined,
          ...filesOf(post),
        }
      : { images: [] },
  });
}

/** For a comment on the post, or an answer to one of its comments. */
export function writeComment(
  group: SocialgroupDetail,
  onRefresh: () => void,
  post: WallPost,
  comment?: WallComment,
): void {
  open(group, onRefresh, {
    headerTitle: comment ? language.writeAnswer : language.writeComment,
    postHierarchy: comment ? 3 : 2,
    data: {
      images: [],
      ...(comment
        ? { parentId: comment.id, objectId: comment.objectID, repliesTo: comment.id }
        : { parentId: post.Id, objectId: post.ObjectID }),
    },
  });
}
