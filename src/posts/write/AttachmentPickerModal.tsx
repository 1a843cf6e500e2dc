import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, hide, modals, show, type DataOf } from '@/core/modal';
import { canAddVideoLinks } from '@/core/session/switches';
import { store } from '@/core/store';
import { selectFile, selectImage, selectImageFromCamera } from './uploads';

/** What can be attached to a post or comment. */
export default function AttachmentPickerModal({ data }: { data: DataOf<'attachmentPicker'> }) {
  const { addPhoto, addPhotoFromCamera, addVideoLink, addFile, cancel } = useLanguage();
  const { canAttachingImage, postContainsAFile, hideFile, func0 } = data;
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton
            label={addPhoto}
            disabled={!canAttachingImage}
            onPress={() => void selectImage(data)}
          />
          <DialogButton
            label={addPhotoFromCamera}
            disabled={!canAttachingImage}
            onPress={() => void selectImageFromCamera(data)}
          />
          {canAddVideoLinks() && (
            <DialogButton
              label={addVideoLink}
              onPress={() => store.dispatch(show(modals.addVideoLink, { func0 }))}
            />
          )}
          {!hideFile && (
            <DialogButton
              label={addFile}
              disabled={postContainsAFile}
              onPress={() => void selectFile(data)}
            />
          )}
          <DialogButton label={cancel} look="plain" onPress={() => store.dispatch(hide())} />
        </>
      }
    />
  );
}
