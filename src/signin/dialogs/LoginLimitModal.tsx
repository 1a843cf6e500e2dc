/*
 * Tells the user of too many wrong sign-ins; its one button signs out, runs the caller's func and
 * closes the dialog.
 */
import { useLanguage } from '@/core/language';
import { dialog, DialogText, runThenHide, useHeldDialog, type DataOf } from '@/core/modal';
import { logout } from '@/core/session/logout';
import { PartedText } from '@/core/ui/PartedText';
import { prepareCompany } from '../root/serviceAddresses';
import { Notice } from './Notice';

declare module '@/core/modal/kinds' {
  interface ModalData {
    loginLimit: { func: () => void };
  }
}

/**
 * The component can be used above its declaration because function declarations are hoisted.
 */
export default dialog(LoginLimitModal, { locked: true });

function LoginLimitModal({ data }: { data: DataOf<'loginLimit'> }) {
  const texts = useLanguage();
  useHeldDialog(true);
  // The order matters: prepareCompany waits for logout to finish, or logout would drop what it had
  // just prepared.
  const leave = () => {
    // The panels stay, and signing out has dropped what they need to know of the company.
    void logout().then(prepareCompany);
    // Doesn't wait for the sign-out, so the dialog reacts at once.
    runThenHide(data.func);
  };
  return (
    <Notice header={texts.error} button={texts.ok} onPress={leave} share={0.38}>
      <DialogText>
        <PartedText text={texts.tooManyWrongLoginMessage} />
      </DialogText>
      <DialogText>{texts.consultManager}</DialogText>
    </Notice>
  );
}
