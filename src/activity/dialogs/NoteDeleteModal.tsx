import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, type DataOf } from '@/core/modal';

export default function NoteDeleteModal({ data }: { data: DataOf<'noteDelete'> }) {
  const { noteDelete, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton label={noteDelete} onPress={data.deleteNote} />
          <DialogButton label={cancel} look="plain" onPress={data.clearFocusedNote} />
        </>
      }
    />
  );
}
