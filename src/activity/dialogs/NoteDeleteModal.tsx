/*
 * Asks whether a note is to be deleted and offers deletion or cancelling. The buttons get the
 * opener's two handlers as they are, so closing the dialog is left to those handlers.
 */
import { useLanguage } from '@/core/language';
import { dialog, DialogButton, DialogCard, type DataOf } from '@/core/modal';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** Both close the dialog. */
    noteDelete: { deleteNote: () => void; clearFocusedNote: () => void };
  }
}

/**
 * The function below can be wrapped before it is written only because function declarations are
 * hoisted; as a const it would not be initialised yet at this point.
 */
export default dialog(NoteDeleteModal, {
  locked: true,
  // Only a press on the backdrop runs the handler; for another value of by nothing is called.
  onDismiss: (data, by) => by === 'backdrop' && data.clearFocusedNote(),
});

function NoteDeleteModal({ data }: { data: DataOf<'noteDelete'> }) {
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
