/*
 * Sends the picker's choice and reports the outcome through the store instead of the screen, which
 * may be closed by then. The mode provides both the request and the words for success.
 */
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { serverText } from '@/core/text/htmlWords';
import { StyleVariables } from '@/core/ui';
import { asFailure } from '@/net/failure';
import { modeOf, type Target } from './modes';
import type { PickerParams } from './params';

/** Recommends, requests or invites; the outcome is told wherever the user is by then. */
export async function sendToChosen(params: PickerParams, chosen: readonly Target[]): Promise<void> {
  const mode = modeOf(params);
  const { forInviteToGroup, forRequestForEmployees } = params;
  const explain = (reason: unknown) => {
    // Only an invitation quotes the server's own words. When there are none, the general error
    // text takes their place.
    const words = forInviteToGroup && serverText(asFailure(reason).response?.data);
    store.dispatch(show(modals.error, { text: words || language.unexpectedError }));
  };
  const isRecommending = !forInviteToGroup && !forRequestForEmployees;
  const sending = perform(() => mode.send(params, chosen), explain, { isQuiet: isRecommending });
  if (isRecommending) void getAwards();
  // A falsy result ends it here, so the success window opens only after the request went through.
  if (!(await sending)) return;
  const { backdropOpacity: backDropOpacity } = StyleVariables;
  const told = { backDropOpacity, buttonText: language.ok, ...mode.done(params) };
  store.dispatch(show(forInviteToGroup ? modals.info : modals.result, told));
}
