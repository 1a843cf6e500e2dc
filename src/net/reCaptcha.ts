import { store } from '@/core/store';
import { setReCaptchaToken, triggerReGenerateReCaptchaToken } from '@/core/store/customization';
import { asFailure } from './failure';

/*
 * Some requests need a token that shows that a person is there. It serves once, for two minutes:
 * the one at hand may have run out while the phone slept, or not have come yet.
 */

/** What the REST services answer, in this spelling, when they want another token. */
const reCaptchaError = 'Google RecaptCha Error';

/** The SOAP services say so in ways of their own; their calls reject with this. */
export const reCaptchaRefused = new Error('The reCAPTCHA token was refused.');

/** Whether a request was refused for the token's sake: nobody has looked at the rest of it. */
export function refusesReCaptcha(reason: unknown): boolean {
  const { response } = asFailure(reason);
  return (
    reason === reCaptchaRefused || (response?.status === 403 && response.data === reCaptchaError)
  );
}

/** Gets a fresh token, also while no panel is there that keeps one. */
let askReCaptcha: (() => Promise<string>) | undefined;
export const setReCaptchaSource = (source: typeof askReCaptcha) => {
  askReCaptcha = source;
};

function takeToken(): string | null {
  const { reCaptchaToken } = store.getState().customization;
  if (reCaptchaToken) store.dispatch(setReCaptchaToken(null));
  return reCaptchaToken;
}

/** Sends with the token at hand, and once more with a fresh one when that is refused. */
export async function withReCaptcha<T>(send: (token: string | null) => Promise<T>): Promise<T> {
  try {
    return await send(takeToken());
  } catch (reason) {
    if (!refusesReCaptcha(reason) || !askReCaptcha) throw reason;
    return await send(await askReCaptcha());
  } finally {
    store.dispatch(triggerReGenerateReCaptchaToken(true));
  }
}
