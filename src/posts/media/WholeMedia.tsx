/*
 * Stacks the attachments of a post or comment in a fixed order: pictures, embedded video, hosted
 * video, file, leaving out what isn't there. No picture is held back behind a cover, and each gets
 * the full list for the gallery.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PostPicture } from '@/core/text';
import type { HostedVideoInfo } from '@/net/hostedVideo';
import type { AttachmentRecord } from '@/net/records';
import { AttachmentRow, PostVideoPlayer } from '@/players';
import { EmbedWebView, useIsEmbedded } from './EmbedWebView';
import { detailHeight, PostImage } from './PostImage';
import { usePictures } from './usePictures';

interface Props {
  pictures: readonly PostPicture[];
  videoInfo?: HostedVideoInfo;
  /** Embed code. */
  videoEmbed?: string | null;
  file?: AttachmentRecord;
}

/** What is attached to a post or comment that is shown by itself: large, and all of it. */
export function WholeMedia({ pictures, videoInfo, videoEmbed, file }: Props) {
  // A window 900 high gives 400. The embedded player takes exactly this height, while a picture
  // takes it at most.
  const height = detailHeight(useWindowDimensions());
  const images = usePictures(pictures);
  // Called for every post, as hooks must be; a missing embed code simply gives false.
  const isEmbedded = useIsEmbedded(videoEmbed);
  return (
    <>
      {images.map((item) => (
        <PostImage key={item.url || item.order} forDetailScreen item={item} images={images} />
      ))}
      {videoEmbed && isEmbedded && (
        <View style={{ height }}>
          <EmbedWebView videoEmbed={videoEmbed} />
        </View>
      )}
      {videoInfo && (
        <View style={styles.hosted}>
          <PostVideoPlayer videoInfo={videoInfo} />
        </View>
      )}
      {file && <AttachmentRow item={file} />}
    </>
  );
}

const styles = StyleSheet.create({ hosted: { aspectRatio: 1.77, width: '100%' } });
