import { getMenuItems, getProfileInfo2, getUser } from '@/net/users';
import { getAndSaveFcmToken } from '@/net/pushToken';
import { routeOpeningPush } from '../links/tappedPushes';
import { keepUser, nameUserInLog } from '@/net/accounts';
import { catchUpOn, loadOnce } from '@/net/loadedOnce';
import {
  getAnnouncementsForActivities,
  getCompulsoryAnnouncements,
  getTextTemplates,
} from '@/net/notifications';
import { getSystemCustomization, getSystemParameters } from '@/net/system';
import type { LoginRecord } from '@/net/records';
import { endLink } from '@/platform/links';
import { editionConfig } from '../edition';
import { configureInitialLanguage } from './initialLanguage';
import { NavigationService } from '../navigation';
import { untilUnoccupied } from '../navigation/arrivals';
import { store } from '../store';
import { setActivityAnnouncements } from '../store/activityAnnouncement';
import { setCustomizationAfterLogin } from '../store/customization';
import { setAfterLoginCustomizatinApiWorked } from '../store/generalDontPersist';
import { setTextTemplates } from '../store/settings';
import { setSystemParameters } from '../store/systemParameters';
import { setUserInfo } from '../store/userInfo';
import { atMost, getEncryptedPhotoURL, setEncryptionValues } from '../text';
import { getSplashAndAboutLogos } from './customerLogos';
import { initNotificationBadge, loadNotifications } from './notificationBadge';
import { sessionOwner } from '../store/owner';
import { getImageBaseUrl } from './webBase';

/** How long the user is kept waiting for what the app can also do without. */
export const serverTimeout = 8_000;

async function loadSwitches(isWanted: () => boolean): Promise<void> {
  const switches = await getSystemCustomization();
  if (isWanted()) store.dispatch(setCustomizationAfterLogin(switches));
}

async function loadSystemVariables(isWanted: () => boolean): Promise<void> {
  const variables = await getSystemParameters();
  await setEncryptionValues();
  if (isWanted()) store.dispatch(setSystemParameters(variables));
}

async function startSession(): Promise<void> {
  const owner = sessionOwner();
  const isHere = () => owner === sessionOwner();
  // Whichever link opened the app has its session now, or finds this one.
  endLink();
  // The first award may come before the first screen.
  editionConfig.imageBaseUrl = getImageBaseUrl();
  // A phone sends only a few calls at once: first what the user waits for.
  const asked = loadOnce('switches', loadSwitches);
  const notified = loadOnce('notifications', loadNotifications);
  void loadOnce('menuItems', getMenuItems);
  void getAndSaveFcmToken();
  void loadOnce('variables', loadSystemVariables);
  void getSplashAndAboutLogos();
  const user = store.getState().loginInfo.data;
  if (user) await nameUserInLog(user).catch(() => undefined);
  await asked;
  // The user may have left meanwhile.
  if (!isHere()) return;
  store.dispatch(setAfterLoginCustomizatinApiWorked());
  // A list from before the tap would show the push as unread again.
  void notified.then(() => {
    if (isHere()) return routeOpeningPush();
  });
}

/** What every session begins with, fresh or resumed. A slow server is not waited for to the end. */
export const alreadyLoggedInAndStarting = (): Promise<void> =>
  atMost(serverTimeout, startSession());

/** A fresh sign-in becomes a session. */
export async function loggedIn(user?: LoginRecord): Promise<void> {
  if (user) await keepUser(user);
  await Promise.all([
    // Which page comes first depends on it.
    user && atMost(serverTimeout, configureInitialLanguage()),
    alreadyLoggedInAndStarting(),
  ]);
}

async function loadUser(userID: number, isWanted: () => boolean): Promise<void> {
  // The switches tell by which route the server gives a user.
  if (store.getState().customization.afterLoginCustomization.length === 0)
    await catchUpOn('switches');
  if (!isWanted()) return;
  const reply = await getUser(userID);
  const profile = await getProfileInfo2(userID);
  const PhotoURL = await getEncryptedPhotoURL(reply.user);
  if (!isWanted()) return;
  const { userAttributes, courseStats, yearlyCourseStats, isAdmin, formCode, isManager } = profile;
  store.dispatch(
    setUserInfo({
      user: {
        ...reply.user,
        PhotoURL,
        userAttributes,
        courseStats,
        yearlyCourseStats,
        isAdmin,
        formCode,
        isManager,
      },
      badges: reply.badges,
    }),
  );
}

/** What the first screen after a sign-in needs. One after the other: its own calls go first. */
export async function handleNessessoryProcessAfterLogin(): Promise<void> {
  editionConfig.imageBaseUrl = getImageBaseUrl();
  const userID = store.getState().loginInfo.data?.userID;
  if (userID === undefined) return;
  const owner = sessionOwner();
  const user = loadOnce('user', (isWanted) => loadUser(userID, isWanted));
  const templates = loadOnce('textTemplates', async (isWanted) => {
    await user;
    if (isWanted()) store.dispatch(setTextTemplates((await getTextTemplates()).data));
  });
  await loadOnce('activityAnnouncements', async (isWanted) => {
    await templates;
    if (isWanted())
      store.dispatch(setActivityAnnouncements((await getAnnouncementsForActivities()).data));
  });
  if (owner === sessionOwner()) await initNotificationBadge();
}

/** Who must set a new password does so before anything else. */
export function passwordChangeControl(): void {
  const user = store.getState().loginInfo.data;
  if (user?.dontAskOldPass)
    void NavigationService.navigate('CreatePassword', { closeHeaderLeft: true });
  else if (user?.passwordExpired)
    void NavigationService.navigate('SettingsPassword', { closeHeaderLeft: true });
}

/** Opens the announcement that must be read first, if there is one. */
export async function fireAnnouncements(): Promise<void> {
  const owner = sessionOwner();
  const queue = await getCompulsoryAnnouncements().catch(() => null);
  const item = queue?.[0];
  if (!item) return;
  // The server is asked once a sign-in: what it has told must not be lost.
  await untilUnoccupied();
  if (owner === sessionOwner()) void NavigationService.navigate('CompulsoryAnnouncement', { item });
}
