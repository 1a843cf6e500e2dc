import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { complainComment } from '@/net/comments';

/** Tells the administrator about a group, a post or a comment, from the dialog that asked why. */
export async function complain(id: number, text: string): Promise<void> {
  let isDelivered = false;
  const send = async () => void (isDelivered = Boolean(await complainComment(id, text)));
  await perform(send, undefined, { isQuiet: true });
  if (!isDelivered) return;
  const { complainDelivered: header, complainDeliveredInfo, ok: buttonText } = language;
  store.dispatch(show(modals.info, { header, text: complainDeliveredInfo, buttonText }));
}
