import type { ComponentType } from 'react';
import type { Feature } from '@/core/feature';
import { ConnectionErrorModal } from './ConnectionErrorModal';

const notices = () => import('./notices');
const limits = () => import('./limits');

/** One of several dialogs that share a file. */
const pick =
  <Name extends string, Module extends Record<Name, ComponentType<never>>>(
    load: () => Promise<Module>,
    name: Name,
  ) =>
  async () => ({ default: (await load())[name] });

export const signinDialogs: Feature['dialogs'] = {
  3: pick(notices, 'VerificationCodeSentModal'),
  4: pick(limits, 'VerificationCodeLimitModal'),
  6: pick(notices, 'OneTimePasswordSentModal'),
  8: pick(limits, 'OneTimePasswordLimitModal'),
  // Comes with the app: without a connection there is nothing to load it from.
  9: async () => ({ default: ConnectionErrorModal }),
  10: () => import('./CompanyCodeInfoModal'),
  11: pick(limits, 'CompanyCodeLimitModal'),
  13: pick(notices, 'NewPasswordBlockedModal'),
  14: () => import('./PasswordCriteriaModal'),
  28: () => import('./LoginLimitModal'),
  49: pick(notices, 'NewPasswordLinkSentModal'),
  52: pick(notices, 'ForgotPasswordSuccessModal'),
};
