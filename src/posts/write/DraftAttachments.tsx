import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ReactNode } from 'react';
import { useLanguage } from '@/core/language';
import { handlePostImageUrls } from '@/core/text';
import { Colors } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import type { AttachmentRecord } from '@/net/records';
import { Picture } from '@/platform/picture';
import { AttachmentRow } from '@/players';
import { EmbedWebView } from '../media/EmbedWebView';
import type { DraftPicture } from './params';

const addressOf = (picture: DraftPicture): string =>
  handlePostImageUrls([picture])[0]?.url || picture.FileUrl || picture.fileUrl || '';

interface FrameProps {
  label: string;
  closeColor: string;
  onRemove: () => void;
  children: ReactNode;
}

function Frame({ label, closeColor, onRemove, children }: FrameProps) {
  const { height } = useWindowDimensions();
  const { delete: remove } = useLanguage();
  return (
    <View style={[styles.frame, { height: height / 2.75 }]}>
      {children}
      <IconButton
        label={`${remove}: ${label}`}
        icon={require('@assets/images/closeIcon.png')}
        size={14}
        color={closeColor}
        hitSlop={8}
        onPress={onRemove}
        style={styles.close}
      />
    </View>
  );
}

interface Props {
  images: readonly DraftPicture[];
  /** Embed code. */
  preview?: string | null;
  file?: AttachmentRecord | null;
  onRemoveImage: (image: DraftPicture) => void;
  onRemoveVideo: () => void;
  onRemoveFile: () => void;
}

/** What will go with the text, each with a button that takes it away. */
export function DraftAttachments(props: Props) {
  const { images, preview, file, onRemoveImage, onRemoveVideo, onRemoveFile } = props;
  const { video } = useLanguage();
  return (
    <View style={styles.column}>
      {images.map((image, index) => (
        <Frame
          key={`${image.id ?? image.ID ?? index}`}
          label={`${index + 1} / ${images.length}`}
          closeColor="white"
          onRemove={() => onRemoveImage(image)}
        >
          {addressOf(image) !== '' && (
            <Picture uri={addressOf(image)} fit="contain" onError={() => undefined} />
          )}
        </Frame>
      ))}
      {preview && (
        <Frame label={video} closeColor={Colors.lightGray} onRemove={onRemoveVideo}>
          <EmbedWebView videoEmbed={preview} />
        </Frame>
      )}
      {file && <AttachmentRow item={file} type="delete" rightFunction={onRemoveFile} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  frame: {
    backgroundColor: '#00000040',
    borderRadius: 6,
    overflow: 'hidden',
    width: '100%',
  },
  close: {
    alignItems: 'center',
    backgroundColor: '#00000080',
    borderRadius: 18,
    end: 8,
    height: 36,
    justifyContent: 'center',
    position: 'absolute',
    top: 8,
    width: 36,
  },
});
