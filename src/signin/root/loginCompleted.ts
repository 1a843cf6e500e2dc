import { editionConfig } from '@/core/edition';
import { languageTypesFromUserCode, RTLLanguages, setLanguage } from '@/core/language';
import { verifyAndNavigateWhenCameWithSSO } from '@/core/links/signInTarget';
import { NavigationService } from '@/core/navigation';
import { heldScreens } from '@/core/navigation/held';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { changeDirection, changeLanguage, setTextTemplates } from '@/core/store/settings';
import type { LoginRecord } from '@/net/records';
import { acknowledgeLogin } from '@/net/system';
import { setCrashAttribute } from '@/platform/crashes';
import { setLayoutDirection } from '@/platform/direction';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { changeAppIcon, hasCompanyIcon } from '../appIcon';
import { brandedCompanyCode } from './knownCompany';

function openAbout(params: object): void {
  hideLaunchScreen();
  NavigationService.replace('App', { screen: 'OtherAbout', params });
}

/** Whoever came by a one-time password doesn't know the old one: the home leads them to another page. */
export const mustChangePassword = (user: LoginRecord): boolean =>
  Boolean(user.passwordExpired && !user.dontAskOldPass);

/** Takes the sign-in's place: there is nothing to go back to. */
export function openNewPassword(): void {
  hideLaunchScreen();
  NavigationService.replace('App', {
    screen: 'SettingsPassword',
    params: { closeHeaderLeft: true },
  });
}

function speakUsersLanguage(userLanguageCode: number): void {
  const id = languageTypesFromUserCode[userLanguageCode];
  if (id === undefined) return;
  editionConfig.languageChange = true;
  store.dispatch(changeLanguage(id));
  setLanguage(id);
}

/** The layout turns at the next start, which the about page brings about. */
function turnLayout(rightToLeft: boolean): void {
  setLayoutDirection(rightToLeft);
  store.dispatch(changeDirection(rightToLeft));
  openAbout({ closeHeaderLeft: true, willRestart: true });
}

async function completeFirstLogin(user: LoginRecord, linkedCompany?: string): Promise<void> {
  speakUsersLanguage(user.userLanguageCode);
  void acknowledgeLogin(true, user.userWebApiToken).catch(() => undefined);
  if (mustChangePassword(user)) return openNewPassword();
  // The about page loads its own; those of another company are not to show there.
  store.dispatch(setTextTemplates([]));
  store.dispatch(setFirstLogin(false));
  const language = languageTypesFromUserCode[user.userLanguageCode];
  const isRightToLeft = language !== undefined && RTLLanguages.includes(language);
  // Whoever comes by a link may take over the layout of the user before.
  if (isRightToLeft || store.getState().settings.languageIsRTL) return turnLayout(isRightToLeft);
  // The app may end with its old icon; otherwise it goes on here.
  if (!store.getState().settings.restarted && hasCompanyIcon(linkedCompany))
    await changeAppIcon(linkedCompany).catch(() => undefined);
  openAbout({ continueButtonEnabled: true });
  await getAwards();
}

/** A link may have opened the login above what the user has begun: they go on there. */
function enterApp(): void {
  const goesOn = heldScreens().length > 0 && NavigationService.getActiveScreen() === 'Login';
  if (goesOn && NavigationService.goBack()) void verifyAndNavigateWhenCameWithSSO();
  else NavigationService.replace('App', { screen: 'Home' });
}

/** The last step of every way in: from here the user is in the app. */
export async function loginCompleted(linkedCompany?: string): Promise<void> {
  const { loginInfo, settings, totalInfo } = store.getState();
  const { companyCode } = totalInfo;
  if (companyCode && companyCode !== brandedCompanyCode)
    setCrashAttribute('companyCode', companyCode);
  const user = loginInfo.data;
  if (!user) return;
  if (loginInfo.isFirstLogin && !editionConfig.languageChange) {
    await completeFirstLogin(user, linkedCompany);
  } else if (settings.restarted) {
    openAbout({ continueButtonEnabled: true });
  } else if (mustChangePassword(user)) {
    openNewPassword();
  } else {
    void acknowledgeLogin(false, user.userWebApiToken).catch(() => undefined);
    hideLaunchScreen();
    enterApp();
  }
}
