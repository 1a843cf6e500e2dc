import { StyleSheet, View } from 'react-native';
import type { PostPicture } from '@/core/text';
import { actuatedNormalize } from '@/core/ui';
import type { HostedVideoInfo } from '@/net/hostedVideo';
import type { AttachmentRecord } from '@/net/records';
import { AttachmentRow, PostVideoPlayer } from '@/players';
import { EmbedWebView, useIsEmbedded } from './EmbedWebView';
import { PostPictures } from './PostPictures';

interface Props {
  pictures?: readonly PostPicture[];
  videoInfo?: HostedVideoInfo;
  /** Embed code. */
  videoEmbed?: string | null;
  file?: AttachmentRecord;
  width?: number;
  /** The post is open on a screen of its own, so that its video pauses here. */
  clickedDetail?: boolean;
}

/** What is attached to a post or comment; each part stands without the others. */
export function PostMedia(props: Props) {
  const { pictures = [], videoInfo, videoEmbed, file, width, clickedDetail } = props;
  const isEmbedded = useIsEmbedded(videoEmbed);
  return (
    <>
      {pictures.length > 0 && <PostPictures pictures={pictures} width={width} />}
      {videoInfo && (
        <View style={styles.hosted}>
          <PostVideoPlayer videoInfo={videoInfo} clickedDetail={clickedDetail} />
        </View>
      )}
      {videoEmbed && isEmbedded && (
        <View style={styles.embedded}>
          <EmbedWebView videoEmbed={videoEmbed} />
        </View>
      )}
      {file && <AttachmentRow item={file} />}
    </>
  );
}

const styles = StyleSheet.create({
  hosted: { aspectRatio: 1.77, width: '100%' },
  embedded: { height: actuatedNormalize(200), width: '100%' },
});
