import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { serverText } from '@/core/text/htmlWords';
import { asFailure } from '@/net/failure';
import { activityAddParticipantWithManager } from '@/net/participants';

const refusedWithReason = 409;

function explain(reason: unknown): void {
  const { response } = asFailure(reason);
  const text = response?.status === refusedWithReason && serverText(response.data);
  store.dispatch(
    text
      ? show(modals.lockedInfo, { header: language.error, text })
      : show(modals.error, { text: language.unexpectedError }),
  );
}

/** Puts people into an activity, and tells how that went. */
export async function assign(activityId: number, userIds: readonly number[]): Promise<void> {
  const send = async () => {
    const reply = await activityAddParticipantWithManager(activityId, userIds);
    if (!reply.isSuccess) throw reply.error;
    if (reply.data !== 'OK') throw new Error('Nobody was assigned.');
  };
  if (await perform(send, explain))
    store.dispatch(
      show(modals.lockedInfo, { header: language.info, text: language.theOperationWasSuccessful }),
    );
}
