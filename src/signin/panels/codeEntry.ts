import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { loggedIn } from '@/core/session/start';
import { store } from '@/core/store';
import { westernDigits } from '@/core/text';
import { serverText } from '@/core/text/htmlWords';
import { StyleVariables } from '@/core/ui';
import { asFailure, type RequestFailure } from '@/net/failure';
import type { LoginRecord } from '@/net/records';
import { callRestAs } from '@/net/rest';
import { hideLoading, showLoading } from './loadingDialog';
import type { ChangeStatus, LoginStatus } from './loginStatus';

const wrongCodeLimit = 3;
const backDropOpacity = StyleVariables.loginBackdropOpacity;

/** A code that is on its way to the user, or with them. */
export interface SentCode {
  /** In milliseconds. */
  sentAt: number;
  wrongCodes: { current: number };
}

export const newlySent = (): SentCode => ({ sentAt: Date.now(), wrongCodes: { current: 0 } });

/** What a code is for, and how its servers are asked. */
export interface CodeWay {
  /** How long a code can be typed, in seconds. */
  seconds: number;
  /** The code that the panel opens for, unless it was sent just now. */
  sent?: () => SentCode;
  /** Whom the code signs in; nobody when it is wrong. */
  check: (code: string) => Promise<LoginRecord | undefined>;
  tellWrongCode: () => void;
  limitDialog: typeof modals.verificationCodeLimit | typeof modals.oneTimePasswordLimit;
  resend: () => Promise<unknown>;
  /** The server's own words for why it sent no new code. */
  refusalOf: (response: NonNullable<RequestFailure['response']>) => unknown;
  /** The panel where the code is typed, and the one to go to when nothing can be sent. */
  status: LoginStatus;
  statusWithoutNetwork: LoginStatus;
}

export interface CodePanel {
  changeStatus: ChangeStatus;
  loginCompleted: () => unknown;
  markWrong: () => void;
  /** Of the last code that was sent. */
  wrongCodes: SentCode['wrongCodes'];
  countdown: { start: () => void; stop: () => void };
}

/** Runs a step behind the loading dialog; without a network it can be tried again. */
async function attempt(step: () => Promise<void>): Promise<void> {
  showLoading();
  try {
    await step();
  } catch (reason) {
    const { sslPinError, noInternet } = asFailure(reason);
    const func = () => void attempt(step);
    if (sslPinError) store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
    else if (noInternet) store.dispatch(show(modals.connectionError, { func, backDropOpacity }));
    else store.dispatch(show(modals.error, { text: language.unexpectedError, backDropOpacity }));
  }
}

async function enter(user: LoginRecord, panel: CodePanel): Promise<void> {
  callRestAs(user);
  await loggedIn(user);
  void panel.loginCompleted();
  hideLoading();
}

function refuse(way: CodeWay, panel: CodePanel): void {
  panel.markWrong();
  panel.wrongCodes.current += 1;
  if (panel.wrongCodes.current < wrongCodeLimit) {
    way.tellWrongCode();
    return;
  }
  panel.countdown.stop();
  store.dispatch(
    show(way.limitDialog, {
      time: way.seconds,
      func: () => void sendNewCode(way, panel),
      func2: () => panel.changeStatus('normal'),
      backDropOpacity,
    }),
  );
}

/** Signs in with the code that was typed, or tells why not. */
export const checkCode = (code: string, way: CodeWay, panel: CodePanel): Promise<void> =>
  attempt(async () => {
    const user = await way.check(westernDigits(code.trim()));
    if (!user) return refuse(way, panel);
    panel.countdown.stop();
    // The code is spent: what is tried again from here on is only the rest.
    await attempt(() => enter(user, panel));
  });

function tellNotSent(reason: unknown, way: CodeWay, { changeStatus }: CodePanel): void {
  const { response, noInternet } = asFailure(reason);
  if (noInternet) {
    const func = () => changeStatus(way.statusWithoutNetwork);
    store.dispatch(show(modals.error, { text: language.internetError, func, backDropOpacity }));
    return;
  }
  const refusal = response && way.refusalOf(response);
  const text = serverText(refusal) ?? language.unexpectedError;
  store.dispatch(show(modals.error, { text, backDropOpacity }));
}

/** Time and tries begin anew with a new code, and only with one. */
async function sendNewCode(way: CodeWay, panel: CodePanel): Promise<void> {
  panel.countdown.stop();
  panel.wrongCodes.current = 0;
  try {
    await way.resend();
  } catch (reason) {
    tellNotSent(reason, way, panel);
    return;
  }
  panel.countdown.start();
  store.dispatch(show(modals.verificationCodeSent, { backDropOpacity }));
  panel.changeStatus(way.status);
}
