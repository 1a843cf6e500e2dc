/*
 * Opens the screen on which posts, comments and answers are written or changed. The exported
 * functions choose the heading, the level (1 for a post, 2 for a comment, 3 for an answer) and the
 * starting data; `open` adds what they share and navigates. The caller's `onRefresh` travels along
 * in the params.
 */
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { SocialgroupDetail, WallComment, WallPost } from '@/net/records';
import { storePlainBody, wallMediaOf, type WriterParams } from '@/posts';
import { draftFilesOf } from './postFiles';

type Draft = WriterParams['data'];
/**
 * `isNew` may be left out, since `open` starts from true.
 */
type Own = Pick<WriterParams, 'headerTitle' | 'postHierarchy' | 'data'> & { isNew?: boolean };

function open(group: SocialgroupDetail, onRefresh: () => void, own: Own): void {
  // `own` is spread last so that its `isNew` wins. A key given as undefined would overwrite the
  // true as well, so leave it out instead.
  const postOrCommentWriteParams: WriterParams = {
    forGroup: true,
    isNew: true,
    groupId: group.Id,
    onRefresh,
    fileCanBeAttached: group.CanAddFileToWallPost,
    ...own,
  };
  void NavigationService.navigate('PostOrCommentWrite', { postOrCommentWriteParams });
}

/** The writer reads HTML. */
const bodyOf = (stored = '', isHtml = false) => (isHtml ? stored : storePlainBody(stored));

/** For a new post, or to change one. */
export function writePost(group: SocialgroupDetail, onRefresh: () => void, post?: WallPost): void {
  open(group, onRefresh, {
    headerTitle: language.shareOnWall,
    postHierarchy: 1,
    isNew: !post,
    data: post
      ? {
          postId: post.Id,
          commentBody: bodyOf(post.Description, post.HasHTMLContent),
          video: post.WallPostEmbedCode || undefined,
          ...draftFilesOf(post),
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
  // An answer hangs on the comment: for comment 9 on post 1, `parentId` and `repliesTo` are 9. A
  // plain comment gets `parentId` 1 and no `repliesTo`.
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

/** To change a comment on the post, or an answer: that goes with the ids of its comment. */
export function editComment(
  group: SocialgroupDetail,
  onRefresh: () => void,
  comment: WallComment,
  parent: Pick<Draft, 'parentId' | 'objectId'>,
): void {
  const { pictures, file, videoEmbed } = wallMediaOf(comment);
  // The level is read from the record: a list of answers, even an empty one, means a comment (2),
  // none means an answer (3). `parent` comes from the caller because the ids of what it hangs on
  // aren't taken from the comment itself.
  open(group, onRefresh, {
    headerTitle: language.writeComment,
    postHierarchy: comment.comments ? 2 : 3,
    isNew: false,
    data: {
      postId: comment.id,
      commentBody: bodyOf(comment.commentBody, comment.hasHTMLContent),
      ...parent,
      images: pictures,
      file,
      video: videoEmbed || null,
    },
  });
}
