import { useLanguage } from '@/core/language';
import { MenuDialog, modals, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';

/** Answers whether it is added. */
type AddLink = (address: string) => Promise<boolean>;

declare module '@/core/modal/kinds' {
  interface ModalData {
    addResource: { addFile: () => void; addLink: AddLink; hideFile?: boolean };
  }
}

/** Asks whether a file or a link is to be added. */
export default function AddResourceModal({ data }: { data: DataOf<'addResource'> }) {
  const { addFile, addLink } = useLanguage();
  return (
    <MenuDialog
      entries={[
        // It stays for whoever cancels their choice of a file.
        !data.hideFile && { label: addFile, onPress: data.addFile },
        {
          label: addLink,
          onPress: () => store.dispatch(show(modals.addLink, { addLink: data.addLink })),
        },
      ]}
    />
  );
}
