import { useLanguage } from '@/core/language';
import { DialogButton, type DataOf } from '@/core/modal';
import { PictureDialog } from './PictureDialog';

/** Who opened it goes on from its answers, so it never closes by itself. */
export default function RetryErrorModal({ data }: { data: DataOf<'retryError'> }) {
  const { anErrorOccurred, anErrorOccurredMessage, tryAgain, cancel } = useLanguage();
  const { func1, func2, text } = data;
  return (
    <PictureDialog
      title={anErrorOccurred}
      picture={require('@assets/images/errorPicture.png')}
      text={text || anErrorOccurredMessage}
      closeFunction={func1}
      buttons={
        <>
          <DialogButton label={tryAgain} onPress={func2} />
          <DialogButton label={cancel} look="plain" onPress={func1} />
        </>
      }
    />
  );
}
