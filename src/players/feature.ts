import type { Feature } from '@/core/feature';
import VideoSettingsModal from './video/VideoSettingsModal';
import InteractiveWebView from './web/InteractiveWebView';
import FullscreenWebView from './web/FullscreenWebView';

export const feature: Feature = {
  dialogs: { 47: VideoSettingsModal },
  screens: {
    InteractiveWebView,
    FullscreenWebView,
  },
};
