import { useLanguage } from '@/core/language';
import { DialogButton, runThenHide, useHeldDialog, type DataOf } from '@/core/modal';
import { PictureDialog } from './PictureDialog';

/** Who opened it waits for an answer. */
export default function RetryErrorModal({ data }: { data: DataOf<'retryError'> }) {
  const { anErrorOccurred, anErrorOccurredMessage, tryAgain, cancel } = useLanguage();
  const { func1, func2, text } = data;
  useHeldDialog(true);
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
