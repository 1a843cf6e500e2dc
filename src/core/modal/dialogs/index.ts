import type { Dialogs } from '../../feature';
import { ConfirmModal } from './ConfirmModal';
import { DetailedErrorModal } from './DetailedErrorModal';
import { ErrorModal } from './ErrorModal';
import { ImageGalleryModal } from './ImageGalleryModal';
import { ForcedUpdateModal, InfoModal, LockedInfoModal } from './InfoModal';
import { LoadingModal } from './LoadingModal';
import { PermissionDeniedModal } from './PermissionDeniedModal';
import { ResultModal } from './ResultModal';
import { ResumeOrRestartModal } from './ResumeOrRestartModal';
import { ThreePartErrorModal } from './ThreePartErrorModal';

/** Those that every feature may show. */
export const sharedDialogs: Dialogs = {
  loading: LoadingModal,
  error: ErrorModal,
  threePartError: ThreePartErrorModal,
  oneTimePasswordError: ThreePartErrorModal,
  info: InfoModal,
  detailedError: DetailedErrorModal,
  result: ResultModal,
  confirm: ConfirmModal,
  lockedInfo: LockedInfoModal,
  forcedUpdate: ForcedUpdateModal,
  imageGallery: ImageGalleryModal,
  resumeOrRestart: ResumeOrRestartModal,
  permissionDenied: PermissionDeniedModal,
};
