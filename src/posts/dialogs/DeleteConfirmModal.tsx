/*
 * Asks before something is deleted and deletes nothing itself: whoever opens it passes the
 * deletion in as a function without arguments, which confirming hands to runThenHide, while
 * cancelling only dispatches hide and leaves the function uncalled.
 */
import { useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogText,
  hide,
  runThenHide,
  type DataOf,
} from '@/core/modal';
import { store } from '@/core/store';

declare module '@/core/modal/kinds' {
  interface ModalData {
    deleteConfirm: { func: () => void };
  }
}

export default function DeleteConfirmModal({ data }: { data: DataOf<'deleteConfirm'> }) {
  const language = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton label={language.delete} onPress={() => runThenHide(data.func)} />
          <DialogButton
            look="plain"
            label={language.cancel}
            onPress={() => store.dispatch(hide())}
          />
        </>
      }
    >
      <DialogHeader>{language.warning}</DialogHeader>
      <DialogText>{language.deleteInfo}</DialogText>
    </DialogCard>
  );
}
