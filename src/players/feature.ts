import type { Feature } from '@/core/feature';
import { DetachedVideo } from './detached/DetachedVideo';
import DownloadProgressModal from './downloads/DownloadProgressModal';
import VideoPlayerScreen from './downloads/VideoPlayerScreen';
import InactivityWarningModal from './pdf/InactivityWarningModal';
import Pdf from './pdf/Pdf';
import PdfNavigationBottomSheet from './pdf/PdfNavigationBottomSheet';
import CustomFullscreenVideo from './post/CustomFullscreenVideo';
import VideoSettingsModal from './video/VideoSettingsModal';
import ContentView from './web/ContentView';
import InteractiveWebView from './web/InteractiveWebView';
import FullscreenWebView from './web/FullscreenWebView';

export const feature: Feature = {
  dialogs: {
    downloadProgress: DownloadProgressModal,
    videoSettings: VideoSettingsModal,
    inactivityWarning: InactivityWarningModal,
    pdfNavigationBottomSheet: PdfNavigationBottomSheet,
  },
  parts: { ContentView, DetachedVideo },
  screens: {
    VideoPlayerScreen,
    InteractiveWebView,
    FullscreenWebView,
    CustomFullscreenVideo,
    Pdf,
  },
};
