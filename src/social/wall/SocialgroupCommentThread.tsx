/*
 * Shows a comment on a post and, once unfolded, the answers to it, each drawn by
 * SocialgroupComment. The two levels differ in their parent: for the comment it is the post, for
 * an answer it is the comment. Answers are given no onAnswer, so a thread goes no deeper than one
 * level.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useWindow } from '@/core/ui';
import { useUnfolded } from '@/core/ui/added';
import { PartBoundary } from '@/core/ui/PartBoundary';
import type { SocialgroupDetail, WallComment, WallPost } from '@/net/records';
import { FoldingLabel } from './FoldingLabel';
import { SocialgroupComment } from './SocialgroupComment';
import type { WallActions } from './useWallActions';
import { writeComment } from './openWriter';

interface Props {
  item: WallComment;
  post: WallPost;
  socialGroup: SocialgroupDetail;
  canMakeOperation: boolean;
  actions: WallActions;
}

/** A comment on a post, with its answers folded below it. */
export function SocialgroupCommentThread({ item, post, ...others }: Props) {
  const { seeCommentReplies } = useLanguage();
  const { comments: answers } = item;
  // The comments stand in a box of their post.
  const width = useWindow().width * 0.9 - 24;
  // Starts folded. Without a list of answers there is no label either, while an empty list gives
  // one that begins with (0).
  const [isOpen, setOpen] = useUnfolded(
    false,
    answers?.map(({ id }) => id),
  );
  // Passing item along with the post tells the writer which comment is being answered.
  const answer = () => writeComment(others.socialGroup, others.actions.showOwn, post, item);
  // Answers appear in the reverse of their stored order. toReversed makes a copy; reverse would
  // turn item.comments itself around on each render. In a window 400 wide, the comment gets 360 -
  // 24 = 336 and an answer 336 - 24 = 312.
  return (
    <View style={styles.thread}>
      <SocialgroupComment
        {...others}
        item={item}
        parent={{ parentId: post.Id, objectId: post.ObjectID }}
        onAnswer={others.canMakeOperation && post.UserCanComment ? answer : undefined}
        width={width}
      />
      {answers && (
        <FoldingLabel
          label={`(${answers.length}) ${seeCommentReplies}`}
          isOpen={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
      )}
      {isOpen && answers && (
        <View style={styles.answers}>
          {answers.toReversed().map((one) => (
            <PartBoundary small key={one.id} data={one}>
              <SocialgroupComment
                {...others}
                item={one}
                parent={{ parentId: item.id, objectId: item.objectID }}
                width={width - indent}
              />
            </PartBoundary>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Serves both as the margin of the answers and as what is taken off their width, so that text and
 * media end at the same edge as the comment above.
 */
const indent = 24;

const styles = StyleSheet.create({
  thread: { gap: 8 },
  answers: { gap: 12, marginStart: indent },
});
