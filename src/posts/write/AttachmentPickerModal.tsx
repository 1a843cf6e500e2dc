import { useLanguage } from '@/core/language';
import { MenuDialog, modals, show, type DataOf } from '@/core/modal';
import { canAddVideoLinks } from '@/core/rules/switches';
import { store } from '@/core/store';
import { selectFile, selectImage, selectImageFromCamera } from './uploads';
import type { AttachmentRecord } from '@/net/records';
import type { EmbedCode } from '@/net/comments';

declare module '@/core/modal/kinds' {
  interface ModalData {
    attachmentPicker: {
      /** Those that the text has by now, also one that was added as a file. */
      numberOfAddedImages: number;
      canAttachingImage: boolean;
      postContainsAFile: boolean;
      /** The text can have no file. */
      hideFile: boolean;
      /** Takes a video. */
      func0: (video: EmbedCode) => void;
      /** Takes each picture when it is uploaded. */
      func1: (picture: { fileUrl: string; id: string }) => void;
      /** Takes the uploaded file. */
      func2: (file: AttachmentRecord) => void;
    };
  }
}

/** What can be attached to a post or comment. */
export default function AttachmentPickerModal({ data }: { data: DataOf<'attachmentPicker'> }) {
  const { addPhoto, addPhotoFromCamera, addVideoLink, addFile } = useLanguage();
  const { canAttachingImage, postContainsAFile, hideFile, func0 } = data;
  const disabled = !canAttachingImage;
  return (
    <MenuDialog
      entries={[
        { label: addPhoto, disabled, onPress: () => selectImage(data) },
        { label: addPhotoFromCamera, disabled, onPress: () => selectImageFromCamera(data) },
        canAddVideoLinks() && {
          label: addVideoLink,
          onPress: () => store.dispatch(show(modals.addVideoLink, { func0 })),
        },
        !hideFile && {
          label: addFile,
          disabled: postContainsAFile,
          onPress: () => selectFile(data),
        },
      ]}
    />
  );
}
