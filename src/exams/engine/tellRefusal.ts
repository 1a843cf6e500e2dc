/*
 * Shows an error when the exam queue reports a refused exam, but waits until open dialogs are
 * gone.
 */
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { allDialogsLeft } from '@/core/navigation/arrivals';
import { store } from '@/core/store';
import { sessionOwner } from '@/core/store/owner';
import { examRefused } from '@/net/examQueue';

/** Whoever thought that an exam was done learns that it isn't. */
async function tell(): Promise<void> {
  // The wait can outlast the session; a different owner gets no message.
  const owner = sessionOwner();
  await allDialogsLeft();
  if (owner === sessionOwner())
    store.dispatch(show(modals.error, { text: language.examNotAccepted }));
}

export const tellRefusedExams = () => examRefused.subscribe(() => void tell());
