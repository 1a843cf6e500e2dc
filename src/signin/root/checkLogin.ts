import { editionConfig } from '@/core/edition';
import { language, textsReady } from '@/core/language';
import { configureInitialLanguage } from '@/core/session/initialLanguage';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { mayCloseAll } from '@/core/navigation/arrivals';
import { closeForNextUser, endedSessionNote, forgetUser } from '@/core/session/logout';
import { ownerOf } from '@/core/store/loginInfo';
import { sessionOwner } from '@/core/store/owner';
import { screenTimeLogSendCheck } from '@/core/session/screenTime';
import { alreadyLoggedInAndStarting, loggedIn, serverTimeout } from '@/core/session/start';
import { store } from '@/core/store';
import { clearSSOParameters } from '@/core/store/parametersCameFromSSO';
import { atMost } from '@/core/text';
import { StyleVariables } from '@/core/ui';
import { checkSSO } from '@/net/accounts';
import type { LoginRecord } from '@/net/records';
import { asFailure } from '@/net/failure';
import { callRestAs, renewSession } from '@/net/rest';
import { getDeviceId, systemNumber } from '@/platform/deviceId';
import { keyValue } from '@/platform/keyValue';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { endLink } from '@/platform/links';
import { changeAppIcon } from '../appIcon';
import { hideLoading } from '../panels/loadingDialog';
import { keepLinkTarget } from './linkTarget';
import { loginCompleted, mustChangePassword, openNewPassword } from './loginCompleted';
import { knownSoapAddress } from './knownCompany';
import { findCompanyOfLink, prepareCompany } from './serviceAddresses';
import type { LinkParameters, LoginView } from './view';

/** The servers tell a user's devices apart. */
async function learnDevice(): Promise<void> {
  editionConfig.mobileUUID = await getDeviceId();
  editionConfig.osType = systemNumber;
}

async function reconnect(user: LoginRecord): Promise<void> {
  const prepared = prepareCompany();
  // The token of the last time may still do; the client renews it when a server refuses it.
  await renewSession().catch(() => undefined);
  await prepared;
  if (sessionOwner() !== ownerOf(user)) return;
  screenTimeLogSendCheck();
  await configureInitialLanguage();
}

async function resumeSession(user: LoginRecord, hasToken: boolean): Promise<void> {
  callRestAs({ ...user, webApiURL: store.getState().url.restApiUrl ?? user.webApiURL });
  // The addresses of the last time serve at once.
  const connected = atMost(serverTimeout, reconnect(user));
  if (mustChangePassword(user)) return openNewPassword();
  // The stored home shows while the servers are asked; a first sign-in has none yet.
  if (hasToken || store.getState().loginInfo.isFirstLogin) {
    await connected;
    if (sessionOwner() === ownerOf(user)) await alreadyLoggedInAndStarting();
  } else void alreadyLoggedInAndStarting();
  if (!hasToken) await loginCompleted();
  hideLoading();
}

const tell = (text: string) =>
  store.dispatch(
    show(modals.error, { text, backDropOpacity: StyleVariables.loginBackdropOpacity }),
  );

/**
 * Whether the last session has ended without its user's doing. Only the next start may tell: the note
 * is nobody else's.
 */
async function takeEndNote(): Promise<boolean> {
  const note = await keyValue.getItem(endedSessionNote);
  if (note) await keyValue.removeItem(endedSessionNote);
  return Boolean(note);
}

/** Goes on where the user was, or shows the ways in. */
export async function checkLogin(view: LoginView, link: LinkParameters = {}): Promise<void> {
  const hasEnded = takeEndNote().catch(() => false);
  await learnDevice().catch(() => undefined);
  // The way in by a link has its own picture, and advice that waits for an answer comes before its end.
  if (link.token) hideLaunchScreen();
  const user = store.getState().loginInfo.data;
  try {
    if (user) return await resumeSession(user, Boolean(link.token));
  } catch {
    // Better the ways in than a screen that waits for ever.
  }
  store.dispatch(clearSSOParameters());
  keepLinkTarget(link);
  if (!user && knownSoapAddress()) void prepareCompany();
  hideLaunchScreen();
  if (link.token) return;
  // The page stays: a quick user may already be at the panels.
  view.setLoading(false);
  if (user || !(await hasEnded)) return;
  await textsReady;
  tell(language.sessionHasEnded);
}

/** Some mail programs turn the "+" of a token into a blank. */
const parsedToken = (token: string) => token.replaceAll(' ', '+');

/** On phones, what the user was doing is still open beneath. Answers whether it is. */
function goBack(): boolean {
  const isBack = NavigationService.goBack();
  if (isBack) store.dispatch(clearSSOParameters());
  return isBack;
}

let links = 0;

/** Signs in the user that a link speaks of. Until then nothing of the session changes. */
export async function signInByLink(view: LoginView, link: LinkParameters): Promise<void> {
  const mine = ++links;
  // Whoever opens another link wants that one.
  const isLatest = () => mine === links;
  view.setLoading(true);
  try {
    await learnDevice();
    const company = await findCompanyOfLink(link.companyCode);
    const user = await checkSSO(parsedToken(link.token ?? ''), company.soapAddress);
    if (!isLatest()) return;
    const isAnother = () => ![undefined, ownerOf(user)].includes(sessionOwner());
    const isAgreed = !isAnother() || (await mayCloseAll());
    if (!isLatest()) return;
    if (!isAgreed) {
      // It would sign in after all when the app next restarts itself.
      endLink();
      return void goBack();
    }
    if (isAnother()) await closeForNextUser();
    if (!isLatest()) return;
    if (isAnother()) forgetUser();
    company.enter();
    keepLinkTarget(link);
    await loggedIn(user);
    if (!isLatest()) return;
    void loginCompleted(link.companyCode);
    void changeAppIcon(link.companyCode).catch(() => undefined);
  } catch (reason) {
    if (!isLatest()) return;
    // Without an answer it is tried again at the next start.
    if (!asFailure(reason).noInternet) endLink();
    if (!sessionOwner() || !goBack()) {
      view.setPage('boarding');
      await checkLogin(view);
    }
    tell(language.unexpectedError);
  }
}
