import { getCongratzAwardNotification } from '@/net/users';
import { showAwards } from '../modal';
import { untilFree } from '../navigation/arrivals';
import { store } from '../store';
import { sessionOwner } from '../store/owner';

/** Shows what the user has just earned. Called after whatever can earn an award. */
export async function getAwards(): Promise<void> {
  try {
    const owner = sessionOwner();
    const { data } = await getCongratzAwardNotification();
    if (data.length === 0) return;
    await untilFree();
    if (owner === sessionOwner()) store.dispatch(showAwards({ data }));
  } catch {
    // They are shown after the next success.
  }
}
