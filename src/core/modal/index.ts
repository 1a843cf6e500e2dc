export * from '../store/modal';
export type { DataOf, DataOfKind, ModalData, ModalKind } from './kinds';
export { runThenHide } from './runThenHide';
export { DialogCard, DialogHeader, DialogText } from './DialogCard';
export { DialogBoundary } from './DialogBoundary';
export { DialogRow } from './DialogRow';
export { DialogButton } from './DialogButton';
export { ModalHeader } from './ModalHeader';
export { CloseButton } from './CloseButton';
