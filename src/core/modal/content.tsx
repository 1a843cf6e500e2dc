import { createElement, type ComponentType, type ReactNode } from 'react';
import { dialogs, type Dialogs } from '../feature';
import type { ModalKind } from './kinds';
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
  1: LoadingModal,
  2: ErrorModal,
  5: ThreePartErrorModal,
  7: ThreePartErrorModal,
  15: InfoModal,
  16: DetailedErrorModal,
  30: ResultModal,
  31: ConfirmModal,
  43: InfoModal,
  46: ForcedUpdateModal,
  53: ImageGalleryModal,
  57: ResumeOrRestartModal,
  61: PermissionDeniedModal,
};

/** The dialog of a kind; nothing for a number that no dialog has. */
export function renderModelContent(kind?: ModalKind | null, data?: object | null): ReactNode {
  const dialog = (kind && (shared[kind] ?? dialogs[kind])) as
    ComponentType<{ data: object }> | undefined;
  return dialog ? createElement(dialog, { data: data ?? {} }) : null;
}
