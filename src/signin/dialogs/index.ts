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
  verificationCodeSent: notices.VerificationCodeSentModal,
  verificationCodeLimit: limits.VerificationCodeLimitModal,
  oneTimePasswordSent: notices.OneTimePasswordSentModal,
  oneTimePasswordLimit: limits.OneTimePasswordLimitModal,
  connectionError: ConnectionErrorModal,
  companyCodeInfo: CompanyCodeInfoModal,
  companyCodeLimit: limits.CompanyCodeLimitModal,
  newPasswordBlocked: notices.NewPasswordBlockedModal,
  passwordCriteria: PasswordCriteriaModal,
  loginLimit: LoginLimitModal,
  newPasswordLinkSent: notices.NewPasswordLinkSentModal,
  forgotPasswordSuccess: notices.ForgotPasswordSuccessModal,
  help: HelpModal,
  contactUsForm: ContactUsForm,
};
