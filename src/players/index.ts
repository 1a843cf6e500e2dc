export type { TakeVideo, VideoHost } from './video/host';

export { default as UnitVideoPlayer } from './video/UnitVideoPlayer';
