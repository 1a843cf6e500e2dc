export type { VideoHost } from './video/host';
export type { FullscreenWebViewParams } from './web/FullscreenWebView';

export { default as UnitVideoPlayer } from './video/UnitVideoPlayer';
