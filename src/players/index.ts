export type { TakeVideo, VideoHost } from './video/host';

export { default as UnitVideoPlayer } from './video/UnitVideoPlayer';

export { AttachmentRow } from './downloads/AttachmentRow';
export { DownloadsTab } from './downloads/DownloadsTab';
export { downloandOpenFile } from './downloads/openFiles';
export { startUnitDownload } from './downloads/startUnitDownload';
export { PostVideoPlayer } from './post/PostVideoPlayer';
