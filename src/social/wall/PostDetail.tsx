/*
 * Shows one wall post in full, with its author, text and media, and a prompt for writing a
 * comment. What it shows arrives in the route params, together with callbacks that do the
 * deleting, editing and writing. PostText is given no onOpenPost, so here its text neither folds
 * nor opens the post again. When the page unmounts, it reports so through
 * clickedPostDetailFalseFunction.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import type { PostPicture } from '@/core/text';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import type { HostedVideoInfo } from '@/net/hostedVideo';
import type { AttachmentRecord, SocialgroupDetail, WallPost } from '@/net/records';
import { AuthorLine, openCommentMenu, WholeMedia, WritePrompt } from '@/posts';
import { PostText } from './PostText';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    PostDetail: {
      item: WallPost;
      image: readonly PostPicture[];
      videoInfo?: HostedVideoInfo;
      /** Embed code. */
      videoEmbed?: string | null;
      file?: AttachmentRecord;
      /**
       * The prompt for a comment needs both this and CanAddWallPost of the group; if either is
       * false, it isn't drawn.
       */
      canMakeOperation: boolean;
      socialGroup: SocialgroupDetail;
      onPressDeleteComment: () => void;
      onPressEditComment: () => void;
      /** Opens the writer for a comment. */
      goToPostScreen: () => void;
      /** The card on the wall is the only one again. */
      clickedPostDetailFalseFunction: () => void;
    };
  }
}

/** One post of a wall by itself, all of it. */
export default function PostDetail() {
  const params = useParams('PostDetail');
  const { item, image, videoInfo, videoEmbed, file, canMakeOperation, socialGroup } = params;
  const { postDetail, writeComment } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({ title: postDetail });
  // Only the arrow leaves.
  useScreenBackKey(() => true);
  // Takes the callback from the latest params when the page unmounts. Were it a dependency of the
  // effect instead, a new callback would run the cleanup while the page is still open.
  const close = useEffectEvent(() => params.clickedPostDetailFalseFunction());
  useEffect(() => () => close(), []);

  // The post's fields begin with capitals and openCommentMenu takes them in lower case, so each is
  // renamed here; a WallComment can be spread in as it is.
  const openMenu = () =>
    openCommentMenu(
      {
        id: item.Id,
        userCanEdit: item.UserCanEdit,
        userCanDelete: item.UserCanDelete,
        userCanComplain: item.UserCanComplain,
      },
      { onDelete: params.onPressDeleteComment, onEdit: params.onPressEditComment },
    );
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.page}>
        <AuthorLine author={item.Owner} postedOn={item.PostedOn} onOptions={openMenu} />
        <PostText post={item} socialGroup={socialGroup} />
        <WholeMedia pictures={image} videoInfo={videoInfo} videoEmbed={videoEmbed} file={file} />
      </ScrollView>
      {canMakeOperation && socialGroup.CanAddWallPost && (
        <WritePrompt label={`${writeComment}...`} onPress={params.goToPostScreen} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: 12, paddingHorizontal: '5%', paddingVertical: 16 },
});
