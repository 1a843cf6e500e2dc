import { createElement } from 'react';
import { dialogOf } from '@/core/feature';
import { hideCongrats } from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import { Dimmed } from './Dimmed';

/** Shows the card of a finished activity, which is a dialog elsewhere. */
export default function CongratsOverlay() {
  const isShown = useAppSelector(({ modal }) => modal.showCongrats);
  const activity = useAppSelector(({ modal }) => modal.congratsData);
  if (!isShown || !activity) return null;
  return (
    <Dimmed onPress={() => store.dispatch(hideCongrats())}>
      {createElement(dialogOf(27, () => null), { data: activity })}
    </Dimmed>
  );
}
