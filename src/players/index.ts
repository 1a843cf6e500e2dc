import type { Feature } from '@/core/feature';
import { deferred } from '@/core/ui/deferred';

export type { VideoHost } from './video/host';
export type { FullscreenWebViewParams } from './web/FullscreenWebView';

/** Plays a video or podcast unit in the activity's slot. */
export const UnitVideoPlayer = deferred(() => import('./video/UnitVideoPlayer'));

export const feature: Feature = {
  dialogs: { 47: () => import('./video/VideoSettingsModal') },
  screens: {
    InteractiveWebView: () => import('./web/InteractiveWebView'),
    FullscreenWebView: () => import('./web/FullscreenWebView'),
  },
};
