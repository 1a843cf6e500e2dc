/*
 * Builds the label and the actions by which a card's recommendation is cancelled or ignored,
 * depending on the tab. Both actions open a confirmation first, and the request is sent only from
 * its callback. The list is refreshed afterwards through the function that the caller supplies.
 */
import { recommendsTypes, type RecommendsTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { multipleRecommendedRemove, removeRecommended } from '@/net/recommendations';
import type { RecommendationRecord } from '@/net/records';

const confirm = (text: string, buttonText: string, func: () => void) =>
  store.dispatch(show(modals.confirm, { text, buttonText, func }));

const idsOf = ({ RecommendedObjectList }: RecommendationRecord) =>
  RecommendedObjectList.map(({ RecommendationID }) => RecommendationID);

/** The recommendation of a card can be taken back, or need not be seen again. */
export function removalOf(
  record: RecommendationRecord,
  tab: RecommendsTypes,
  refresh: () => Promise<unknown>,
) {
  const isMine = tab === recommendsTypes.myRecommends;
  const { toCancel, ignore, recommendedCancelSure, recommendedIgnoreSure } = language;
  const label = isMine ? toCancel : ignore;
  const send = (request: () => Promise<unknown>) => perform(request, undefined, { isQuiet: true });
  // Refreshes only if perform reports success, since a single removal that failed has changed
  // nothing in the list.
  const remove = (id: number) =>
    void send(() => removeRecommended(id, isMine)).then((isDone) => isDone && refresh());
  const ids = idsOf(record);
  // Two or more recipients have their own ids sent in one request. With fewer, the id of the
  // record itself is used.
  const removeAll = () =>
    ids.length > 1
      ? // Some recommendations may be gone although it failed.
        void send(() => multipleRecommendedRemove(ids)).then(refresh)
      : remove(record.RecommendationID);
  return {
    label,
    removeWhole: () =>
      confirm(isMine ? recommendedCancelSure : recommendedIgnoreSure, label, removeAll),
    // Takes back the recommendation to one recipient, so it uses the words for cancelling whatever
    // the tab.
    removeOne: (id: number) => confirm(recommendedCancelSure, toCancel, () => remove(id)),
  };
}
