import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { complainComment } from '@/net/comments';

/** Tells the administrator about a group, a post or a comment; answers whether it was delivered. */
export async function complain(id: number, text: string): Promise<boolean> {
  let isDelivered = false;
  const send = async () => void (isDelivered = Boolean(await complainComment(id, text)));
  await perform(send, undefined, { isQuiet: true });
  if (!isDelivered) return false;
  const { complainDelivered: header, complainDeliveredInfo, ok: buttonText } = language;
  store.dispatch(show(modals.info, { header, text: complainDeliveredInfo, buttonText }));
  return true;
}
