import { Platform } from 'react-native';
import { deleteUserAccount } from '@/net/accounts';
import { holdPushes } from '../links/tappedPushes';
import { onInvalidToken, setRestToken } from '@/net/rest';
import { deleteWebToken } from '@/net/system';
import { clearCookies } from '@/platform/cookies';
import { setLayoutDirection } from '@/platform/direction';
import { keyValue } from '@/platform/keyValue';
import { editionConfig } from '../edition';
import { RTLLanguages } from '../language';
import { handleDefaultAppLanguageWhenLogout } from '../language/deviceLanguage';
import { NavigationService } from '../navigation';
import { mayEndSession, untilSessionMayEnd } from '../navigation/arrivals';
import { store } from '../store';
import { setReCaptchaSiteKey } from '../store/customization';
import { clearDetachVideo } from '../store/detachVideo';
import { userLoggedOut } from '../store/reducer';
import { setNotCompletedData } from '../store/screenTimeLog';
import { changeDirection, setRestartedState } from '../store/settings';
import { delayedPromise } from '../text';
import { deleteSplashAndAboutLogos } from './customerLogos';
import { setBadgeForNotifications } from './notificationBadge';
import { sessionOwner } from '../store/owner';
import { restartWithState } from './restart';

/** Time for the new direction to be stored before the app starts with it. */
const restartDelay = 1200;

/** Signs off at the servers, which may not answer any more. */
function tellServers(): void {
  const user = store.getState().loginInfo.data;
  if (!user) return;
  void deleteUserAccount(user).catch(() => undefined);
  void deleteWebToken().catch(() => undefined);
}

/** Leaves nothing of the user behind, whoever signs in next. */
export function forgetUser(): void {
  store.dispatch(setReCaptchaSiteKey(null));
  store.dispatch(setNotCompletedData({ startTime: null, routeName: null }));
  tellServers();
  setRestToken(undefined);
  editionConfig.tempLoginInfo = undefined;
  holdPushes();
  setBadgeForNotifications([]);
  handleDefaultAppLanguageWhenLogout();
  store.dispatch(userLoggedOut());
  void clearCookies().catch(() => undefined);
}

export const endedSessionNote = 'sessionHasEnded';
/** Whoever didn't ask to leave is told why, once the app has started anew. */
let wasEnded = false;
export const sessionWasEnded = () => wasEnded;

function restartSoon(): void {
  setTimeout(async () => {
    if (wasEnded) await keyValue.setItem(endedSessionNote, 'yes').catch(() => undefined);
    await restartWithState();
  }, restartDelay);
}

/** What was watched is the user's own: it is on its way before they are gone. */
async function closeFloatingVideo(): Promise<void> {
  while (!store.getState().detachVideo.readyForLogout) {
    store.dispatch(clearDetachVideo());
    await delayedPromise(50);
  }
}

/** Closes what the user has open beneath the login screen, while it can still report as theirs. */
export async function closeForNextUser(): Promise<void> {
  NavigationService.closeCovered();
  await delayedPromise(50);
  await closeFloatingVideo();
}

async function signOut(): Promise<void> {
  const wasSignedIn = store.getState().loginInfo.data !== null;
  await closeFloatingVideo();
  await deleteSplashAndAboutLogos();
  forgetUser();
  const { language, languageIsRTL } = store.getState().settings;
  const isRightToLeft = RTLLanguages.includes(language);
  if (isRightToLeft !== languageIsRTL) {
    setLayoutDirection(isRightToLeft);
    store.dispatch(changeDirection(isRightToLeft));
    store.dispatch(setRestartedState(false));
    restartSoon();
    return;
  }
  // After too many wrong passwords the panels are already there.
  if (!wasSignedIn) return;
  const showLogin = () => NavigationService.replace('Auth', { screen: 'Login' });
  if (Platform.OS === 'ios') setTimeout(showLogin, 500);
  else showLogin();
}

let leaving: Promise<void> | undefined;

export const logout = (): Promise<void> =>
  (leaving ??= signOut().finally(() => {
    leaving = undefined;
  }));

/** The user's next session is another one. */
function currentSession(): string | undefined {
  const owner = sessionOwner();
  return owner && `${owner} ${store.getState().loginInfo.data?.userToken}`;
}

let ending: string | undefined;

async function endSession(session: string): Promise<void> {
  ending = session;
  // What somebody has written would go with the screens: they can still take it along.
  await untilSessionMayEnd();
  if (ending === session) ending = undefined;
  // Meanwhile they may have signed in anew, by a link or on another page.
  if (leaving || session !== currentSession()) return;
  wasEnded = true;
  await logout();
  restartSoon();
}

// The server no longer knows this session: several calls may learn it at once.
onInvalidToken(async () => {
  const session = currentSession();
  if (leaving || !session) return leaving;
  if (session === ending) return;
  const end = endSession(session);
  // Whoever waits for the refused call learns of it where they are.
  if (mayEndSession()) await end;
});
