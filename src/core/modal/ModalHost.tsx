import { useState } from 'react';
import { useBackKey } from '@/platform/back';
import { store, useAppSelector } from '../store';
import { hide } from '../store/modal';
import { appearanceOf } from './appearance';
import { DialogBoundary } from './DialogBoundary';
import { dismiss } from './dismiss';
import { Overlay } from './Overlay';
import { renderModelContent } from './content';

/** Draws the one dialog that the store asks for, above everything else. */
export function ModalHost() {
  const modal = useAppSelector((state) => state.modal);

  // The overlay fades out with the look of the dialog it showed. Each request gets a dialog of its
  // own, also after one of the same kind, so that no timer or text of the old one lives on.
  const [last, setLast] = useState({ modal, dialog: 0 });
  if (modal.show && modal !== last.modal) {
    const isNew = modal.request !== last.modal.request;
    setLast({ modal, dialog: last.dialog + (isNew ? 1 : 0) });
  }

  useBackKey(() => dismiss('backKey'), modal.show);

  return (
    <Overlay
      shown={modal.show}
      appearance={appearanceOf(last.modal.modalType, last.modal.data)}
      onBackKey={() => dismiss('backKey')}
      onBackdropPress={() => dismiss('backdrop')}
    >
      {modal.show && (
        <DialogBoundary key={last.dialog} close={() => store.dispatch(hide())}>
          {renderModelContent(modal.modalType, modal.data)}
        </DialogBoundary>
      )}
    </Overlay>
  );
}
