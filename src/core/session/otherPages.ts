import { onOtherPage, tellOtherPages } from '@/platform/otherPages';
import { restartApp } from '@/platform/restart';
import { persistence, store } from '../store';
import { sessionOwner } from './owner';

const nobody = '';

/**
 * The pages of a browser share what is stored. When somebody signs in or out on one of them, the
 * others start anew with that: they would go on with a session that has ended, and store its data
 * among those of the next user.
 */
export function followOtherPages(): void {
  let owner = sessionOwner();
  store.subscribe(() => {
    if (owner === sessionOwner()) return;
    owner = sessionOwner();
    void persistence.flush().then(() => tellOtherPages(owner ?? nobody));
  });
  onOtherPage((theirs) => {
    if (theirs === (sessionOwner() ?? nobody)) return;
    persistence.letGo();
    void restartApp();
  });
}
