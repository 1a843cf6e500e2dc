import { openDialogs, show, type DataOfKind, type ModalKind } from '@/core/modal';
import { untilNoDuty } from '@/core/navigation/arrivals';
import { store } from '@/core/store';

/** Resolves when the dialog that shows has gone, not while another only lies over it. */
function dialogLeft(): Promise<void> {
  const { request } = store.getState().modal;
  if (!request) return Promise.resolve();
  return new Promise((resolve) => {
    const stop = store.subscribe(() => {
      if (openDialogs(store.getState().modal).some((open) => open.request === request)) return;
      stop();
      resolve();
    });
  });
}

/** Shows a dialog and waits until the user is done with it. */
export async function showUntilLeft<K extends ModalKind>(
  kind: K,
  data: DataOfKind<K>,
): Promise<void> {
  await untilNoDuty();
  store.dispatch(show(kind, data));
  await dialogLeft();
}
