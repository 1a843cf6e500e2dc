import { useRef, useState } from 'react';
import { getAwards } from '@/core/session/awards';
import { likeComment, undoLikeComment } from '@/net/comments';
import type { WallPost } from '@/net/records';

type Reaction = Pick<
  WallPost,
  'UserHasLiked' | 'UserHasDisliked' | 'NumberOfLikes' | 'NumberOfDislikes'
>;

/** A like takes the place of a dislike. */
export function turned(before: Reaction): Reaction {
  const { UserHasLiked, UserHasDisliked, NumberOfLikes = 0, NumberOfDislikes = 0 } = before;
  if (UserHasLiked)
    return { ...before, UserHasLiked: false, NumberOfLikes: Math.max(0, NumberOfLikes - 1) };
  return {
    UserHasLiked: true,
    UserHasDisliked: false,
    NumberOfLikes: NumberOfLikes + 1,
    NumberOfDislikes: UserHasDisliked ? Math.max(0, NumberOfDislikes - 1) : NumberOfDislikes,
  };
}

const reactionOf = (post: WallPost): Reaction => ({
  UserHasLiked: post.UserHasLiked,
  UserHasDisliked: post.UserHasDisliked,
  NumberOfLikes: post.NumberOfLikes,
  NumberOfDislikes: post.NumberOfDislikes,
});

/** The heart turns at once, and back when the server refuses. */
export function useReaction(post: WallPost) {
  const [shown, setShown] = useState({ post, reaction: reactionOf(post) });
  const isSending = useRef(false);
  // The server has sent the post again.
  const reaction = shown.post === post ? shown.reaction : reactionOf(post);

  const put = (next: Reaction) => {
    // A card that is drawn again begins with what its record says.
    Object.assign(post, next);
    setShown({ post, reaction: next });
  };
  const turn = async () => {
    if (isSending.current) return;
    isSending.current = true;
    put(turned(reaction));
    try {
      await (reaction.UserHasLiked ? undoLikeComment : likeComment)(post.ObjectID);
      void getAwards();
    } catch {
      put(reaction);
    }
    isSending.current = false;
  };
  return { ...reaction, turn };
}
