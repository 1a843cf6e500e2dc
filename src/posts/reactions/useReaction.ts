import { useEffect, useRef, useState } from 'react';
import { turnLike } from '@/net/likes';
import type { CommentRecord } from '@/net/records';

export type Reaction = Pick<
  CommentRecord,
  'userHasLiked' | 'userHasDisliked' | 'numberOfLikes' | 'numberOfDislikes'
>;

/** A like takes the place of a dislike. */
function liked(before: Reaction, isLiked: boolean): Reaction {
  const { userHasLiked, userHasDisliked, numberOfLikes, numberOfDislikes } = before;
  if (Boolean(userHasLiked) === isLiked) return before;
  if (!isLiked)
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
  /** Another object when the server has sent it again. */
  record: object;
  read: () => Reaction;
  /** Into the record: a card that is drawn again begins with what it says. */
  keep: (reaction: Reaction) => void;
}

/** The heart turns at once, and back when the server refuses. */
export function useReaction(source: Liked) {
  const { objectID, record, read } = source;
  const [shown, setShown] = useState(() => ({ record, reaction: read() }));
  const latest = useRef(source);
  useEffect(() => {
    latest.current = source;
  });
  const reaction = shown.record === record ? shown.reaction : read();

  const showAs = (isLiked: boolean) => {
    // The list may have been loaded anew since the press.
    const { current } = latest;
    const next = liked(current.read(), isLiked);
    current.keep(next);
    setShown({ record: current.record, reaction: next });
  };
  /** Answers whether the user likes it now and didn't before. */
  const turn = async (): Promise<boolean> => {
    const isWanted = !reaction.userHasLiked;
    showAs(isWanted);
    const isLiked = await turnLike(objectID, isWanted);
    showAs(isLiked);
    return isWanted && isLiked;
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
