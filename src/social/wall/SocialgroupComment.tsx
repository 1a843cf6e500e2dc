/*
 * Draws one comment with its author, text, media and reactions, and serves for answers too. The
 * caller decides what can be done: canMakeOperation brings the menu, and onAnswer brings the count
 * of answers with its button. Deleting and editing leave item as it is and pass the news on
 * through actions.refreshPosts.
 */
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { perform } from '@/core/session/ask';
import { AddedView } from '@/core/ui/added';
import { deleteComment } from '@/net/comments';
import type { SocialgroupDetail, WallComment } from '@/net/records';
import {
  AuthorLine,
  isOwn,
  openCommentMenu,
  PostMedia,
  ReactionBar,
  RichText,
  useCommentReaction,
  wallMediaOf,
} from '@/posts';
import type { WallActions } from './useWallActions';
import { editComment } from './openWriter';

interface Props {
  item: WallComment;
  socialGroup: SocialgroupDetail;
  canMakeOperation: boolean;
  actions: WallActions;
  /** What it was written on. */
  parent: { parentId: number; objectId: number };
  /** Nothing for those who may not, and for answers. */
  onAnswer?: () => void;
  /**
   * Room for text and media; the thread passes a smaller one for answers, which are indented.
   */
  width: number;
}

/** A comment on a wall, or an answer to one. */
export function SocialgroupComment(props: Props) {
  const { item, socialGroup, canMakeOperation, actions, parent, onAnswer, width } = props;
  const { answer: label } = useLanguage();
  const { reaction, turn } = useCommentReaction(item);

  const remove = async () => {
    // The posts are refreshed after a truthy result, so a delete that failed leaves the wall as it
    // was.
    if (await perform(() => deleteComment(item.id), undefined, { isQuiet: true }))
      actions.refreshPosts();
  };
  const openMenu = () => {
    // Users aren't offered a complaint about their own comment, even if the record allows it. In
    // the call below, this value comes after the spread of item and so replaces the one from the
    // record.
    const userCanComplain = item.userCanComplain && !isOwn(item.user?.id);
    openCommentMenu(
      { ...item, userCanComplain },
      {
        onDelete: () => void remove(),
        onEdit: () => editComment(socialGroup, actions.refreshPosts, item, parent),
      },
    );
  };
  // A comment without a list of answers counts as 0. The number is passed on with onAnswer alone,
  // so an answer shows none.
  const count = item.comments?.length ?? 0;
  return (
    <AddedView id={item.id} style={styles.comment}>
      <AuthorLine
        author={item.user}
        properties={item.userproperties}
        postedOn={item.postedOn}
        onOptions={canMakeOperation ? openMenu : undefined}
      />
      <RichText
        text={item.commentBody}
        form={item.hasHTMLContent ? 'html' : 'plain'}
        folds={!item.hasHTMLContent}
        width={width}
      />
      <PostMedia {...wallMediaOf(item)} width={width} />
      <ReactionBar
        reaction={reaction}
        canLike={item.userCanLike}
        onLike={() => void turn()}
        likersOf={item.id}
        answers={onAnswer && { count, label, onPress: onAnswer }}
      />
    </AddedView>
  );
}

const styles = StyleSheet.create({ comment: { gap: 8 } });
