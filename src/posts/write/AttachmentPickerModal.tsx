import { useLanguage } from '@/core/language';
import { MenuDialog, modals, show, type DataOf } from '@/core/modal';
import { canAddVideoLinks } from '@/core/rules/switches';
import { store } from '@/core/store';
import { selectFile, selectImage, selectImageFromCamera } from './uploads';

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
