import { getCongratzAwardNotification } from '@/net/users';
import { showAwards } from '../modal';
import { store } from '../store';

/** Shows what the user has just earned. Called after whatever can earn an award. */
export async function getAwards(): Promise<void> {
  try {
    const { data } = await getCongratzAwardNotification();
    if (data.length > 0) store.dispatch(showAwards({ data }));
  } catch {
    // They are shown after the next success.
  }
}
