import type { Feature } from '@/core/feature';
import { signinDialogs } from './dialogs';
import Login from './Login';

export const feature: Feature = {
  screens: {
    // Every start shows it: it comes with the app.
    Login: async () => ({ default: Login }),
    BrowseWebView: () => import('./BrowseWebView'),
    CreatePassword: () => import('./CreatePassword'),
  },
  dialogs: signinDialogs,
};
