import { chooseFiles } from '@/core/chooseFiles';
import { language, useLanguage } from '@/core/language';
import { DialogButton, DialogCard, modals, runThenHide, show, type DataOf } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { refusalOf, uploadFile } from '@/net/files';
import { updateProfilePic } from '@/net/users';
import { CameraIcon } from './CameraIcon';
import './kinds';
import { reloadUser } from './loadProfile';

async function changePhoto(source: 'photos' | 'camera', { func0, func1 }: DataOf<'profilePhoto'>) {
  const [photo] = await chooseFiles(source);
  if (!photo) return;
  const isChanged = await perform(
    async () => {
      const answer = await updateProfilePic(await uploadFile(photo));
      if (answer?.isSuccess !== true) throw answer;
    },
    (reason) =>
      void store.dispatch(
        show(modals.error, { text: refusalOf(reason) ?? language.unexpectedError }),
      ),
  );
  if (!isChanged) return;
  func0(true);
  try {
    func1({ profile: await reloadUser(), loading: false });
  } catch {
    func0(false);
  }
}

export default function ProfilePhotoModal({ data }: { data: DataOf<'profilePhoto'> }) {
  const { addPhoto, addPhotoFromCamera, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton
            label={addPhoto}
            look="outlined"
            onPress={() => void changePhoto('photos', data)}
          />
          <DialogButton
            label={addPhotoFromCamera}
            look="outlined"
            icon={<CameraIcon size={20} />}
            onPress={() => void changePhoto('camera', data)}
          />
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
