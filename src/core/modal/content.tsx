import { createElement, type ComponentType, type ReactNode } from 'react';
import { dialogs, type Dialogs } from '../feature';
import { modals, type ModalKind, type ModalName } from './kinds';
import { ImageGalleryModal } from './dialogs/ImageGalleryModal';
import { ConfirmModal } from './dialogs/ConfirmModal';
import { DetailedErrorModal } from './dialogs/DetailedErrorModal';
import { ErrorModal } from './dialogs/ErrorModal';
import { ForcedUpdateModal, InfoModal } from './dialogs/InfoModal';
import { LoadingModal } from './dialogs/LoadingModal';
import { PermissionDeniedModal } from './dialogs/PermissionDeniedModal';
import { ResultModal } from './dialogs/ResultModal';
import { ResumeOrRestartModal } from './dialogs/ResumeOrRestartModal';
import { ThreePartErrorModal } from './dialogs/ThreePartErrorModal';

const shared: Dialogs = {
  loading: LoadingModal,
  error: ErrorModal,
  threePartError: ThreePartErrorModal,
  oneTimePasswordError: ThreePartErrorModal,
  info: InfoModal,
  detailedError: DetailedErrorModal,
  result: ResultModal,
  confirm: ConfirmModal,
  lockedInfo: InfoModal,
  forcedUpdate: ForcedUpdateModal,
  imageGallery: ImageGalleryModal,
  resumeOrRestart: ResumeOrRestartModal,
  permissionDenied: PermissionDeniedModal,
};

const names = Object.keys(modals) as ModalName[];

/** The dialog of a kind; nothing for a number that no dialog has. */
export function renderModelContent(kind?: ModalKind | null, data?: object | null): ReactNode {
  const name = names.find((each) => modals[each] === kind);
  const dialog = (name && (shared[name] ?? dialogs[name])) as
    ComponentType<{ data: object }> | undefined;
  return dialog ? createElement(dialog, { data: data ?? {} }) : null;
}
