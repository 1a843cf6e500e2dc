/*
 * Offers two choices for an item and runs the caller's function for the one pressed. Both go
 * through runThenHide, which also closes the dialog.
 */
import { useLanguage } from '@/core/language';
import { MenuDialog, runThenHide, type DataOf } from '@/core/modal';

declare module '@/core/modal/kinds' {
  // Interfaces of one name merge, and TypeScript demands the same type wherever a property is
  // declared twice. A change here must be made in kinds.ts too.
  interface ModalData {
    editOrDelete: { changeFunc: () => void; deleteFunc: (text: string) => void };
  }
}

export default function EditOrDeleteModal({ data }: { data: DataOf<'editOrDelete'> }) {
  const { adjust, delete: remove } = useLanguage();
  return (
    <MenuDialog
      entries={[
        { label: adjust, onPress: () => runThenHide(data.changeFunc) },
        { label: remove, onPress: () => runThenHide(() => data.deleteFunc('')) },
      ]}
    />
  );
}
