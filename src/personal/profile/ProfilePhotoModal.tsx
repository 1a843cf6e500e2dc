import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { language, useLanguage } from '@/core/language';
import { MenuDialog, modals, show, type DataOf } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { refusalOf, uploadFile } from '@/net/files';
import { mayHaveActed } from '@/net/repeats';
import { updateProfilePic } from '@/net/users';
import { CameraIcon } from './CameraIcon';
import { reloadUser } from './loadProfile';
import type { CurrentUserRecord } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    profilePhoto: {
      /** Whether the user is being loaded again. */
      func0: (isLoading: boolean) => void;
      func1: (loaded: { profile: CurrentUserRecord; loading: false }) => void;
    };
  }
}

async function changePhoto(source: 'photos' | 'camera', { func0, func1 }: DataOf<'profilePhoto'>) {
  const [photo] = await chooseFiles(source);
  if (!photo) return;
  let mayHaveArrived = false;
  const isChanged = await perform(
    async () => {
      const answer = await updateProfilePic(await uploadFile(photo));
      if (!answer.isSuccess) throw answer;
    },
    (reason) => {
      mayHaveArrived = mayHaveActed(reason);
      store.dispatch(show(modals.error, { text: refusalOf(reason) ?? language.unexpectedError }));
    },
  );
  if (!isChanged && !mayHaveArrived) return;
  func0(isChanged);
  try {
    func1({ profile: await reloadUser(), loading: false });
  } catch {
    func0(false);
  }
}

export default function ProfilePhotoModal({ data }: { data: DataOf<'profilePhoto'> }) {
  const { addPhoto, addPhotoFromCamera } = useLanguage();
  return (
    <MenuDialog
      entries={[
        { label: addPhoto, onPress: () => changePhoto('photos', data) },
        {
          label: addPhotoFromCamera,
          icon: <CameraIcon size={20} />,
          onPress: () => changePhoto('camera', data),
        },
      ]}
    />
  );
}
