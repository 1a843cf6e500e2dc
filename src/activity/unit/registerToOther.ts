import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { registerToActivity } from '@/net/activities';
import type { OtherActivity } from '@/net/units';
import { askToResume, registeredActivity } from '../registration/reply';

/** Has begun it before and may go on where they stopped; classes take place at set times. */
const canResume = (offer: OtherActivity): boolean =>
  offer.activityStatus === 0 && !needsMore(offer);

/** Somebody has to agree, or to be there at a set time. */
export const needsMore = ({
  isApprovedActivity,
  hasInClassUnit,
  hasVirtualClassUnit,
}: OtherActivity): boolean => Boolean(isApprovedActivity || hasInClassUnit || hasVirtualClassUnit);

interface Options {
  recommendationID?: number | string | null;
  /** Gets the id of the activity that the user is in now. */
  onRegistered: (activityId: number) => unknown;
}

async function register(offer: OtherActivity, options: Options, reset?: false): Promise<void> {
  const { recommendationID, onRegistered } = options;
  await perform(
    async () => {
      const { data } = await registerToActivity(offer.id, recommendationID, reset);
      const activityId = registeredActivity(data);
      if (data.isSuccess && !isCatalogModeOpen()) void getAwards();
      if (activityId !== undefined) return onRegistered(activityId);
      const { info: header, waitConfirmFromAdminister: text } = language;
      store.dispatch(show(modals.info, { header, text }));
    },
    () => void store.dispatch(show(modals.error, { text: language.unexpectedError })),
  );
}

/** Gets the user into another activity with the same content. */
export function registerToOther(offer: OtherActivity, options: Options): void {
  if (isCatalogModeOpen() && canResume(offer))
    askToResume((reset) => void register(offer, options, reset));
  else void register(offer, options);
}
