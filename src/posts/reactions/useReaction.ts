import { useRef, useState } from 'react';
import { likeComment, undoLikeComment } from '@/net/comments';
import type { CommentRecord } from '@/net/records';

export type Reaction = Pick<
  CommentRecord,
  'userHasLiked' | 'userHasDisliked' | 'numberOfLikes' | 'numberOfDislikes'
>;

/** A like takes the place of a dislike. */
function turned(before: Reaction): Reaction {
  const { userHasLiked, userHasDisliked, numberOfLikes, numberOfDislikes } = before;
  if (userHasLiked)
    return { ...before, userHasLiked: false, numberOfLikes: Math.max(0, numberOfLikes - 1) };
  return {
    userHasLiked: true,
    userHasDisliked: false,
    numberOfLikes: numberOfLikes + 1,
    numberOfDislikes: userHasDisliked ? Math.max(0, numberOfDislikes - 1) : numberOfDislikes,
  };
}

interface Liked {
  objectID: number;
  /** Another one: the server has sent it again. */
  record: object;
  read: () => Reaction;
  /** Into the record: a card that is drawn again begins with what it says. */
  keep: (reaction: Reaction) => void;
}

/** The heart turns at once, and back when the server refuses. */
export function useReaction({ objectID, record, read, keep }: Liked) {
  const [shown, setShown] = useState(() => ({ record, reaction: read() }));
  const isSending = useRef(false);
  const reaction = shown.record === record ? shown.reaction : read();

  const put = (next: Reaction) => {
    keep(next);
    setShown({ record, reaction: next });
  };
  /** Answers whether the server has taken it. */
  const turn = async (): Promise<boolean> => {
    if (isSending.current) return false;
    isSending.current = true;
    put(turned(reaction));
    try {
      await (reaction.userHasLiked ? undoLikeComment : likeComment)(objectID);
      return true;
    } catch {
      put(reaction);
      return false;
    } finally {
      isSending.current = false;
    }
  };
  return { reaction, turn };
}

/** The same for a comment, of an activity or on a wall. */
export const useCommentReaction = (comment: Reaction & { id: number }) =>
  useReaction({
    objectID: comment.id,
    record: comment,
    read: () => ({
      userHasLiked: comment.userHasLiked,
      userHasDisliked: comment.userHasDisliked,
      numberOfLikes: comment.numberOfLikes,
      numberOfDislikes: comment.numberOfDislikes,
    }),
    keep: (reaction) => void Object.assign(comment, reaction),
  });
