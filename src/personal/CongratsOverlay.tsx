import { createElement } from 'react';
import { dialogs } from '@/core/feature';
import { DialogBoundary, hideCongrats } from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import { useBackKey } from '@/platform/back';
import { Dimmed } from './Dimmed';

/** Shows the card of a finished activity, which is a dialog elsewhere. */
export default function CongratsOverlay() {
  const isShown = useAppSelector(({ modal }) => modal.showCongrats);
  const activity = useAppSelector(({ modal }) => modal.congratsData);
  const card = dialogs.activityCongrats;
  const close = () => void store.dispatch(hideCongrats());
  // The card hides the whole screen: nobody would see that one being left.
  useBackKey(() => {
    close();
    return true;
  }, isShown);
  if (!isShown || !activity || !card) return null;
  return (
    <DialogBoundary close={close}>
      <Dimmed onPress={close}>{createElement(card, { data: activity })}</Dimmed>
    </DialogBoundary>
  );
}
