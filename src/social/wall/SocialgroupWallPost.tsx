/*
 * Draws one post of the wall with its author, text, media, bar and comments, and connects each tap
 * to the wall's shared `actions`. Opening the post navigates to its detail screen with callbacks
 * already bound to this post, while the options button shows a modal through the store. Both ways
 * lead to the same `editPost` and `deletePost`, so a change there affects the card's menu and the
 * detail screen alike. The comments fold separately, below the bar.
 */
import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { fontFamily, Text, useThemeColors } from '@/core/ui';
import { AddedView, useUnfolded } from '@/core/ui/added';
import { PartBoundary } from '@/core/ui/PartBoundary';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import { AuthorLine, complain, isOwn, PostMedia, useHostedVideo } from '@/posts';
import { FoldingLabel } from './FoldingLabel';
import { withAnswers } from './loadPosts';
import { PostBar } from './PostBar';
import { filesOf } from './postFiles';
import { PostText } from './PostText';
import { SocialgroupCommentThread } from './SocialgroupCommentThread';
import type { WallActions } from './useWallActions';
import { writeComment } from './openWriter';

interface Props {
  item: WallPost;
  socialGroup: SocialgroupDetail;
  canMakeOperation: boolean;
  /**
   * Memoized in useWallActions, so it keeps its identity while the group and the paging functions
   * do. The `memo` around the card needs that: a fresh object on each render would draw every card
   * again.
   */
  actions: WallActions;
}

/** A post on the wall of a group. */
export const SocialgroupWallPost = memo(function SocialgroupWallPost(props: Props) {
  const { item, socialGroup, canMakeOperation, actions } = props;
  const { questionSeperator: borderBottomColor } = useThemeColors();
  // True from the tap that opens the detail screen until that screen calls
  // `clickedPostDetailFalseFunction`; PostMedia is told of it.
  const [clickedDetail, setClickedDetail] = useState(false);
  const videoInfo = useHostedVideo(item.WallPostQalvID);
  // A picture that was attached as the post's file is already among `images`, so `file` is set
  // only for something that isn't a picture.
  const { images, file } = filesOf(item);
  const videoEmbed = item.WallPostEmbedCode;
  // Passes no comment, so the writer opens for a comment on the post itself, not for an answer.
  const comment = () => writeComment(socialGroup, actions.showOwn, item);

  const openPost = () => {
    setClickedDetail(true);
    void NavigationService.navigate('PostDetail', {
      item,
      image: images,
      videoInfo,
      videoEmbed,
      file,
      canMakeOperation,
      socialGroup,
      // The detail screen needs no arguments for these callbacks: they close over this `item` and
      // these `actions`.
      onPressDeleteComment: () => actions.deletePost(item),
      onPressEditComment: () => editPost(item, actions),
      goToPostScreen: comment,
      clickedPostDetailFalseFunction: () => setClickedDetail(false),
    });
  };
  return (
    <AddedView id={item.ObjectID} style={[styles.card, { borderBottomColor }]}>
      {item.IsPinned && <PinnedBadge />}
      <AuthorLine
        author={item.Owner}
        postedOn={item.PostedOn}
        onOptions={canMakeOperation ? () => openPostMenu(item, socialGroup, actions) : undefined}
      />
      <PostText post={item} socialGroup={socialGroup} onOpenPost={openPost} />
      <PostMedia
        pictures={images}
        videoInfo={videoInfo}
        videoEmbed={videoEmbed}
        file={file}
        clickedDetail={clickedDetail}
      />
      <PostBar
        post={item}
        comments={item.Comments.length}
        onComment={canMakeOperation ? comment : undefined}
      />
      <Comments {...props} />
    </AddedView>
  );
});

/**
 * Giving the post makes the writer open for a change, and the wall reloads once it is sent. The
 * menu is hidden after the writer was asked for.
 */
function editPost(post: WallPost, actions: WallActions): void {
  actions.goToPostScreen(post);
  store.dispatch(hide());
}

/**
 * The modal gets its handlers by position, `func` to `func5`, so their order must match what it
 * expects. Flags of the record decide what the user may do; complaining also requires that the
 * post is somebody else's.
 */
function openPostMenu(post: WallPost, { Id }: SocialgroupDetail, actions: WallActions): void {
  store.dispatch(
    show(modals.postActions, {
      id: post.Id,
      func: () => actions.deletePost(post),
      func2: () => editPost(post, actions),
      func3: complain,
      // Pinning takes the group's `Id` and the post's `Id`, whereas deleting goes by the post's
      // `ObjectID`.
      func4: () => actions.pin(Id, post.Id),
      func5: () => actions.unpin(Id, post.Id),
      userCanEdit: post.UserCanEdit,
      userCanDelete: post.UserCanDelete,
      userCanPin: post.CanPin,
      userIsPinned: post.IsPinned,
      userCanComplain: post.UserCanComplain && !isOwn(post.Owner?.id),
    }),
  );
}

function PinnedBadge() {
  const { pinned } = useLanguage();
  return (
    <View style={styles.badge}>
      <Image source={require('@assets/images/flagIcon.png')} tintColor="white" style={styles.pin} />
      <Text style={styles.pinned}>{pinned}</Text>
    </View>
  );
}

function Comments({ item: post, ...others }: Props) {
  const { seeOtherReplies } = useLanguage();
  const { postSubCommentBg: backgroundColor } = useThemeColors();
  const { Comments: comments } = post;
  // Gets the ids of answers at any depth too, not just of the top comments: comment 1 with answer
  // 2, followed by comment 3, gives [1, 2, 3].
  const [isOpen, setOpen] = useUnfolded(
    true,
    withAnswers(comments).map(({ id }) => id),
  );
  // Must stay below the hooks: returning earlier would change their number once a post gets its
  // first comment.
  if (!comments.length) return null;
  // The label counts top comments only, without their answers. They are drawn in reverse with
  // `toReversed`, which copies; reversing in place would flip the record's own list on each
  // render.
  return (
    <>
      <FoldingLabel
        label={`(${comments.length}) ${seeOtherReplies}`}
        isOpen={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <View style={[styles.comments, { backgroundColor }]}>
          {comments.toReversed().map((comment) => (
            <PartBoundary small key={comment.id} data={comment}>
              <SocialgroupCommentThread item={comment} post={post} {...others} />
            </PartBoundary>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    borderBottomWidth: 1,
    gap: 12,
    paddingHorizontal: '5%',
    paddingVertical: 16,
  },
  badge: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: '#ff4757',
    borderRadius: 5,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  pin: { height: 14, width: 14 },
  pinned: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: 14 },
  comments: { borderRadius: 12, gap: 16, padding: 12 },
});
