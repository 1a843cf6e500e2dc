/*
 * Tells the user that a participation notice went through, with a single button to go back.
 * Nothing has to be done on leaving, so runThenHide is called without a function.
 */
import { useLanguage } from '@/core/language';
import { DialogButton, runThenHide } from '@/core/modal';
import { PictureDialog } from './PictureDialog';

export default function ParticipationSuccessModal() {
  const { congrats, participationNotificationSuccessfully, backToTraining } = useLanguage();
  return (
    <PictureDialog
      title={congrats}
      picture={require('@assets/images/surveyPicture.png')}
      text={participationNotificationSuccessfully}
      buttons={<DialogButton label={backToTraining} onPress={() => runThenHide()} />}
    />
  );
}
