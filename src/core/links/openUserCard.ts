import { getUserCardInfo } from '@/net/socialgroups';
import { modals, show } from '../modal';
import { ask } from '../session/ask';
import { areUserCardsOpen } from '../rules/switches';
import { store } from '../store';

const saysNothing = () => undefined;

/** Shows who somebody is, where the company lets people see that of each other. */
export async function openUserCard(userId: number, isAlwaysOpen = false): Promise<void> {
  if (!isAlwaysOpen && !areUserCardsOpen()) return;
  const question = () => getUserCardInfo(userId).catch(() => null);
  const userInfo = await ask(question, { onMissing: saysNothing });
  if (userInfo) store.dispatch(show(modals.userCard, { userInfo }));
}
