/*
 * Shows the reactions to a wall post and its number of comments, and lets the user like it.
 * useReaction works with its own field names, so read translates from the post and keep translates
 * back.
 */
import { useLanguage } from '@/core/language';
import { getAwards } from '@/core/session/awards';
import type { WallPost } from '@/net/records';
import { ReactionBar, useReaction } from '@/posts';

interface Props {
  post: WallPost;
  comments: number;
  /** Nothing for those who may not. */
  onComment?: () => void;
}

/** How many like the post and comment on it. */
export function PostBar({ post, comments, onComment }: Props) {
  const { comments: label } = useLanguage();
  const { reaction, turn } = useReaction({
    objectID: post.ObjectID,
    record: post,
    read: () => ({
      userHasLiked: post.UserHasLiked,
      userHasDisliked: post.UserHasDisliked,
      numberOfLikes: post.NumberOfLikes,
      numberOfDislikes: post.NumberOfDislikes,
    }),
    // Writes into the post object itself, so others who hold the same record read the new counts;
    // a copy would leave them with the old ones.
    keep: (next) =>
      void Object.assign(post, {
        UserHasLiked: next.userHasLiked,
        UserHasDisliked: next.userHasDisliked,
        NumberOfLikes: next.numberOfLikes,
        NumberOfDislikes: next.numberOfDislikes,
      }),
  });
  const like = async () => {
    // Awards are fetched after turn has given a truthy result, and not otherwise.
    if (await turn()) void getAwards();
  };
  return (
    <ReactionBar
      reaction={reaction}
      canLike={post.UserCanLike}
      onLike={() => void like()}
      likersOf={post.ObjectID}
      answers={{ count: comments, label, onPress: onComment }}
    />
  );
}
