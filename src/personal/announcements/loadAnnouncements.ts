import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import { setAnnouncements } from '@/core/store/settings';
import { delayedPromise } from '@/core/text/waiting';
import { getAnnouncements } from '@/net/notifications';

const repeats = 3;
const pause = 1000;

const startLoad = latestOnly();

/** A busy server sends a text in place of the list: it is asked again, while somebody waits. */
export async function loadAnnouncements(isAwaited: () => boolean): Promise<void> {
  const isLatest = startLoad();
  for (let left = repeats; ; left--) {
    const reply = await getAnnouncements();
    if (!isLatest()) return;
    if (reply.data) {
      store.dispatch(setAnnouncements(reply.data));
      return;
    }
    if (left === 0) throw reply;
    await delayedPromise(pause);
    if (!isAwaited() || !isLatest()) return;
  }
}
