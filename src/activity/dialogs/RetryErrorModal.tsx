/*
 * Reports a failure and offers another try. Each way out hands one of the opener's two functions
 * to runThenHide: trying again passes func2, while the cancel button and the header's close action
 * pass func1.
 */
import { useLanguage } from '@/core/language';
import { dialog, DialogButton, runThenHide, useHeldDialog, type DataOf } from '@/core/modal';
import { PictureDialog } from './PictureDialog';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** `func1` leaves what has failed, `func2` tries it again; both close the dialog. */
    retryError: { func1: () => void; func2: () => void; text?: string };
  }
}

/** Who opened it waits for an answer. */
export default dialog(RetryErrorModal, { locked: true });

function RetryErrorModal({ data }: { data: DataOf<'retryError'> }) {
  const { anErrorOccurred, anErrorOccurredMessage, tryAgain, cancel } = useLanguage();
  // An empty text counts like a missing one and gives way to the general error message.
  const { func1, func2, text } = data;
  useHeldDialog(true);
  // Shared by the header and the cancel button, so that the waiting opener gets the same answer
  // whichever of them is used.
  const leave = () => runThenHide(func1);
  return (
    <PictureDialog
      title={anErrorOccurred}
      picture={require('@assets/images/errorPicture.png')}
      text={text || anErrorOccurredMessage}
      closeFunction={leave}
      buttons={
        <>
          <DialogButton label={tryAgain} onPress={() => runThenHide(func2)} />
          <DialogButton label={cancel} look="plain" onPress={leave} />
        </>
      }
    />
  );
}
