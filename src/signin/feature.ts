import type { Feature } from '@/core/feature';
import BrowseWebView from './BrowseWebView';
import CreatePassword from './newPassword/CreatePassword';
import { signinDialogs } from './dialogs';
import { SignIn } from './SignIn';
import { SilentReCaptcha } from './SilentReCaptcha';

/** The login screen itself comes with the entry: every start shows it. */
export const feature: Feature = {
  screens: { BrowseWebView, CreatePassword },
  dialogs: signinDialogs,
  parts: { SignIn, SilentReCaptcha },
};
