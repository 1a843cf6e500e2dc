import type { Feature } from '@/core/feature';
import CompanyCodeInfoModal from './CompanyCodeInfoModal';
import { ConnectionErrorModal } from './ConnectionErrorModal';
import { ContactUsForm } from '../help/ContactUsForm';
import { HelpModal } from '../help/HelpModal';
import * as limits from './limits';
import LoginLimitModal from './LoginLimitModal';
import * as notices from './notices';
import PasswordCriteriaModal from './PasswordCriteriaModal';

export const signinDialogs: Feature['dialogs'] = {
  3: notices.VerificationCodeSentModal,
  4: limits.VerificationCodeLimitModal,
  6: notices.OneTimePasswordSentModal,
  8: limits.OneTimePasswordLimitModal,
  9: ConnectionErrorModal,
  10: CompanyCodeInfoModal,
  11: limits.CompanyCodeLimitModal,
  13: notices.NewPasswordBlockedModal,
  14: PasswordCriteriaModal,
  28: LoginLimitModal,
  49: notices.NewPasswordLinkSentModal,
  52: notices.ForgotPasswordSuccessModal,
  63: HelpModal,
  64: ContactUsForm,
};
