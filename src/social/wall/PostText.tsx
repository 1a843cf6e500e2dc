/*
 * Draws what a wall post says, with a picture, a name and a link where there are any.
 * relatedObjectOf decides the form: if it gives a line, that goes to ShowMoreText, otherwise the
 * post's Description goes to RichText. Either gets press when onOpenPost is passed; without it,
 * taps do nothing and the Description isn't folded.
 */
import { StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { Colors, designWidth, Text, useThemeColors, useWindow } from '@/core/ui';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import { Picture } from '@/platform/picture';
import { RichText, ShowMoreText } from '@/posts';
import { logPress, relatedObjectOf } from './relatedObject';

interface Props {
  post: WallPost;
  socialGroup: SocialgroupDetail;
  /** Where the post is shown by itself there is no more of it. */
  onOpenPost?: () => void;
}

/** What a post says, or what it recommends. A tap opens that, or the post by itself. */
export function PostText({ post, socialGroup, onOpenPost }: Props) {
  const { transparentText } = useThemeColors();
  // A column of 400 gives a text width of 360.
  const textWidth = useWindow().column * 0.9;
  const { line, picture, name, open } = relatedObjectOf(post);
  // Stands below the hooks, because React needs them called in the same order on each render.
  // Without a Description nothing is drawn, not even a link or a related line.
  if (!post.Description) return null;
  // The press is logged whichever way it leads. What the post relates to goes first, and
  // onOpenPost is called when there is nothing to open.
  const press = () => {
    logPress(post, socialGroup);
    if (open) void open(post);
    else onOpenPost?.();
  };
  return (
    <View style={styles.row}>
      {picture && (
        <View style={styles.picture}>
          <Picture uri={editionConfig.imageBaseUrl + picture} onError={() => undefined} />
        </View>
      )}
      <View style={styles.texts}>
        {line ? (
          <ShowMoreText text={line} onPressDetail={onOpenPost && press} />
        ) : (
          <RichText
            text={post.Description}
            form={post.HasHTMLContent ? 'html' : 'plain'}
            folds={!post.HasHTMLContent && Boolean(onOpenPost)}
            onPress={onOpenPost && press}
            width={textWidth}
          />
        )}
        {name && <Text style={{ color: transparentText }}>({name})</Text>}
        {post.WallPostLinkURL && (
          <RichText text={post.WallPostLinkURL} form="plain" width={textWidth} />
        )}
      </View>
    </View>
  );
}

const pictureSize = designWidth / 12;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  picture: {
    backgroundColor: Colors.thirdColor,
    borderRadius: 4,
    height: pictureSize,
    overflow: 'hidden',
    width: pictureSize,
  },
  texts: { flex: 1, gap: 4, minWidth: 0 },
});
