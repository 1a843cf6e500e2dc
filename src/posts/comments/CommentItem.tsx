/*
 * Draws one comment of a thread: author line, text, media, reactions and, under a top-level
 * comment, its answers. Answers are drawn by the same component, which tells them apart by
 * hasParent and then uses a narrower layout without a list of its own. Everything that changes a
 * comment goes through the actions passed down from the list; the only state kept here is whether
 * the answers are unfolded.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import {
  actuatedNormalize,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { AddedView, useUnfolded } from '@/core/ui/added';
import { PartBoundary } from '@/core/ui/PartBoundary';
import type { ThreadComment } from '@/net/records';
import { AuthorLine } from '../AuthorLine';
import { PostMedia } from '../media/PostMedia';
import { ReactionBar } from '../reactions/ReactionBar';
import { useCommentReaction } from '../reactions/useReaction';
import { ShowMoreText } from '../text/ShowMoreText';
import { CommentHtml } from './CommentHtml';
import { mediaOf } from './mediaOf';
import { isOwn, openCommentMenu } from './openCommentMenu';
import type { CommentActions } from './useComments';

interface Props {
  item: ThreadComment;
  actions: CommentActions;
  forActivity?: boolean;
  /** Comments on a task are neither liked nor answered. */
  isTask?: boolean;
}

/** A comment with its answers, or one of these. */
export const CommentItem = memo(function CommentItem(props: Props) {
  // The props are kept whole because Reactions and Answers receive them by spreading.
  const { item, actions, forActivity, isTask } = props;
  const { hasParent = false, commentBody, users: author } = item;
  const { questionSeperator: borderColor } = useThemeColors();
  const { width } = useWindow();
  // Both callbacks are bound to this comment, so the menu and the single-comment screen can call
  // them without arguments.
  const handlers = {
    onDelete: () => void actions.onPressDeleteComment(item),
    onEdit: () => actions.onPressEditComment(item),
  };
  // The right to complain sent by the server is narrowed here: it is dropped for the user's own
  // comment. The item is copied for that and not changed.
  const openMenu = () => {
    const userCanComplain = item.userCanComplain && !isOwn(author?.id);
    openCommentMenu({ ...item, userCanComplain }, handlers);
  };
  // The callbacks travel as route parameters, so the opened screen acts on this list and not on a
  // copy of it.
  const openAlone = () =>
    void NavigationService.navigate('CommentsComment', {
      item,
      forActivity,
      onPressDeleteComment: handlers.onDelete,
      onPressEditComment: handlers.onEdit,
    });
  // Media get their width in numbers: in a window 400 wide, 360 for a thread, which is what its
  // two 5% paddings leave, and 288 for an answer, which is indented further. A plain comment with
  // an empty body gets no text block, as it may consist of media alone.
  return (
    <AddedView id={item.id} style={[hasParent ? styles.answer : styles.thread, { borderColor }]}>
      <AuthorLine author={author} postedOn={item.postedOn} onOptions={openMenu} />
      {item.hasHTMLContent ? (
        <CommentHtml text={commentBody} forActivity={forActivity} onPress={openAlone} />
      ) : (
        commentBody !== '' && <ShowMoreText text={commentBody} onPressDetail={openAlone} />
      )}
      <PostMedia {...mediaOf(item)} width={width * (hasParent ? 0.72 : 0.9)} />
      {!isTask && <Reactions {...props} />}
      {!isTask && !hasParent && <Answers {...props} />}
    </AddedView>
  );
});

function Reactions({ item, actions }: Props) {
  const { comments: label } = useLanguage();
  const { reaction, turn } = useCommentReaction(item);
  // A comment nobody answered has no subcomments at all, hence the fallback to 0. An answer shows
  // no such count, because its bar gets undefined instead.
  const count = item.subcomments?.length ?? 0;
  const answers = { count, label, onPress: () => actions.onPressAddComment(item) };
  return (
    <ReactionBar
      reaction={reaction}
      onLike={() => void turn()}
      answers={item.hasParent ? undefined : answers}
    />
  );
}

/** The first one, until the user wants all. */
function Answers({ item: { subcomments = [] }, ...others }: Props) {
  const { seeOtherReplies } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Hands over the ids of the folded answers, which are all but the first: for answers 11, 12 and
  // 13 these are 12 and 13.
  const [showsAll, setShowsAll] = useUnfolded(
    false,
    subcomments.slice(1).map(({ id }) => id),
  );
  // Three answers give 2 hidden ones. Without answers the result is -1, which is why the button
  // below asks for more than 0.
  const hidden = showsAll ? 0 : subcomments.length - 1;
  // Each answer has its own boundary. The answers carry hasParent, so they render no Answers
  // themselves and the nesting ends after one level.
  return (
    <>
      {subcomments.slice(0, showsAll ? undefined : 1).map((answer) => (
        <PartBoundary small key={answer.id} data={answer}>
          <CommentItem item={answer} {...others} />
        </PartBoundary>
      ))}
      {hidden > 0 && (
        <Touchable hitSlop={8} onPress={() => setShowsAll(true)} style={styles.more}>
          <Text style={[styles.moreText, { color }]}>
            {hidden} {seeOtherReplies}
          </Text>
        </Touchable>
      )}
    </>
  );
}

/**
 * Border colours are missing here because they come from the theme at render time. The "more"
 * button has the same 10% indent as the answers it stands under.
 */
const styles = StyleSheet.create({
  thread: {
    borderBottomWidth: 1,
    gap: 12,
    paddingHorizontal: '5%',
    paddingVertical: 16,
  },
  answer: {
    borderStartWidth: 2,
    gap: 10,
    marginStart: '10%',
    paddingStart: 10,
  },
  more: { marginStart: '10%' },
  moreText: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16) },
});
