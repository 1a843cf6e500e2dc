import { useLanguage } from '@/core/language';
import { dialog, DialogText } from '@/core/modal';
import { PartedText } from '@/core/ui/PartedText';
import { Notice } from './Notice';

export function VerificationCodeSentModal() {
  const texts = useLanguage();
  return (
    <Notice header={texts.login} button={texts.ok} share={0.55}>
      <DialogText>
        <PartedText text={texts.verificationCodeMessage1} />
      </DialogText>
      <DialogText>{texts.verificationCodeMessage2}</DialogText>
    </Notice>
  );
}

export function OneTimePasswordSentModal() {
  const texts = useLanguage();
  return (
    <Notice header={texts.ssoHeader} button={texts.ok} share={0.55}>
      <DialogText>
        <PartedText text={texts.ssoCodeMessage1} />
      </DialogText>
      <DialogText>{texts.verificationCodeMessage2}</DialogText>
    </Notice>
  );
}

export function NewPasswordLinkSentModal() {
  const texts = useLanguage();
  return (
    <Notice header={texts.createNewPassword} button={texts.continue} share={0.55}>
      <DialogText>{texts.newPasswordLinkMessage}</DialogText>
      <DialogText>{texts.verificationCodeMessage2}</DialogText>
    </Notice>
  );
}

export function ForgotPasswordSuccessModal() {
  const texts = useLanguage();
  return (
    <Notice header={texts.createNewPassword} button={texts.ok}>
      <DialogText>{texts.forgotPasswordSuccsessMessage}</DialogText>
    </Notice>
  );
}

export const NewPasswordBlockedModal = dialog(NewPasswordBlocked, { locked: true });

function NewPasswordBlocked() {
  const texts = useLanguage();
  return (
    <Notice header={texts.error} button={texts.ok}>
      <DialogText>{texts.blockNewPasswordMessage}</DialogText>
    </Notice>
  );
}
