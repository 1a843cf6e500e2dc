/*
 * Loads the comments on one object and offers adding, editing and deleting them. Pages come from
 * usePages, fed by a loader that turns the reply into threads. Writing happens on another screen,
 * which calls back through onRefresh when the list has to catch up, while a deletion is applied to
 * the loaded list directly. If nothing could be loaded, the user gets a message and the screen is
 * left.
 */
import { useEffect, useMemo } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { usePages } from '@/core/ui/usePages';
import { deleteComment, getComment } from '@/net/comments';
import type { ThreadComment } from '@/net/records';
import type { Draft } from '../write/params';
import { asStored } from '../write/storedText';
import { mediaOf } from './mediaOf';
import type { CommentsParams } from './params';
import { isOwn } from './openCommentMenu';
import { converToReasonableJson, withoutComment } from './threads';

const nothing: Draft = { images: [] };

/**
 * Goes through threads and their answers alike, so the user's own answers are included too.
 */
const ownIdsOf = (threads: readonly ThreadComment[]) =>
  threads
    .flatMap((thread) => [thread, ...(thread.subcomments ?? [])])
    .flatMap(({ id, users: author }) => (isOwn(author?.id) ? [id] : []));

/** The comments on an object, and what can be done with them. */
export function useComments({ item, forActivity, isTask, userUnitID }: CommentsParams) {
  const objectId = Number(item?.objectID);
  const load = async () => {
    const { data } = await getComment(objectId, userUnitID);
    // All come at once.
    return { items: converToReasonableJson(data), received: 0 };
  };
  const pages = usePages(load, { ownIds: ownIdsOf });
  const { refresh, reload, showAdded, change } = pages;
  useEffect(() => void refresh(), [refresh]);
  useLeaveWithout(pages);

  // The actions keep their identity while the dependencies do; otherwise each render would hand
  // new ones to the memoized items and draw them all again.
  const actions = useMemo(() => {
    const write = (isNew: boolean, data: Draft) =>
      void NavigationService.navigate('PostOrCommentWrite', {
        postOrCommentWriteParams: {
          headerTitle: language.writeComment,
          forGroup: false,
          postHierarchy: 1,
          isNew,
          fileCanBeAttached: true,
          forActivity,
          isTask,
          // A new comment and an edited one refresh the list in different ways, so isNew must
          // match what was really written.
          onRefresh: () => void (isNew ? showAdded() : reload()),
          data: { ...data, objectId },
        },
      });
    // Without an answered comment repliesTo is undefined, and the draft starts a thread of its
    // own.
    return {
      /** An answer when there is a comment. */
      onPressAddComment: (answered?: ThreadComment) =>
        write(true, { ...nothing, repliesTo: answered?.id, userUnitId: userUnitID }),
      onPressEditComment(comment: ThreadComment) {
        const { pictures, file, videoEmbed } = mediaOf(comment);
        const { id: postId, hasHTMLContent } = comment;
        // The writer reads HTML: a plain "<" would end the text there.
        const commentBody = hasHTMLContent ? comment.commentBody : asStored(comment.commentBody);
        // The attachments are handed back split by kind, so that the writer starts with what the
        // comment already has; an absent video is given as null.
        write(false, { postId, commentBody, images: pictures, file, video: videoEmbed || null });
      },
      async onPressDeleteComment(comment: ThreadComment) {
        // The list changes only after a truthy result; when the server refuses, the comment stays
        // where it is.
        if (await perform(() => deleteComment(comment.id)))
          change((threads) => withoutComment(threads, comment));
      },
    };
  }, [objectId, forActivity, isTask, userUnitID, reload, showAdded, change]);
  return { pages, actions };
}

export type CommentActions = ReturnType<typeof useComments>['actions'];

/** Without its comments the screen has nothing to show. */
function useLeaveWithout({
  items,
  failure,
}: Pick<ReturnType<typeof usePages>, 'items' | 'failure'>) {
  const { leave } = useLeave();
  // A failure while items are loaded does not count, so a failed refresh leaves the list on the
  // screen.
  const hasNothing = failure !== undefined && !items;
  useEffect(() => {
    if (!hasNothing) return;
    store.dispatch(show(modals.info, { header: language.error, text: language.unexpectedError }));
    leave();
    // Once for each failure.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [hasNothing]);
}
