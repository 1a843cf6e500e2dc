import type { Feature } from '@/core/feature';
import DetachVideoPlayer from './detached/DetachVideoPlayer';
import VideoSettingsModal from './video/VideoSettingsModal';
import InteractiveWebView from './web/InteractiveWebView';
import FullscreenWebView from './web/FullscreenWebView';

export const feature: Feature = {
  dialogs: { 47: VideoSettingsModal },
  parts: { DetachVideoPlayer },
  screens: {
    InteractiveWebView,
    FullscreenWebView,
  },
};
