import { isBranding } from '@/core/edition';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { resetReCaptchaVisibility } from '@/core/store/customization';
import { setCameFromLoginScreen } from '@/core/store/objectLists';
import { setCompanyCode } from '@/core/store/totalInfo';
import { removeServiceUrls } from '@/core/store/url';
import { setEncryptionValues } from '@/core/text';
import { gaSendView } from '@/net/push';
import { onPinError } from '@/platform/pinning';
import { adviseOnDevice, remindOfNotifications } from './advisories';
import { brandedCompanyCode } from './knownCompany';
import { keepIconUpToDate } from './launcherIcon';
import { checkSslPinning } from './pinProbe';
import { checkLogin, signInByLink } from './session';
import { checkNewVersion } from './updateCheck';
import type { LinkParameters, LoginView } from './view';

export { loginCompleted } from './loginCompleted';
export { signInByLink };

/** What happens behind the first screen when it opens. */
export async function openLogin(view: LoginView, link: LinkParameters): Promise<void> {
  gaSendView('Login');
  await setEncryptionValues().catch(() => undefined);
  store.dispatch(setCameFromLoginScreen(true));
  store.dispatch(resetReCaptchaVisibility());
  if (isBranding) store.dispatch(setCompanyCode(brandedCompanyCode));
  await checkLogin(view, link);
  await adviseOnDevice();
  checkNewVersion();
  await remindOfNotifications();
  if (link.token) await signInByLink(view, link);
  await keepIconUpToDate(link);
}

/** A server whose certificate isn't trusted sends the user back to the start. */
export function watchCertificates(view: LoginView): () => void {
  const refuse = () => {
    // A newer version may trust the new certificate.
    checkNewVersion();
    store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
    if (store.getState().loginInfo.isFirstLogin) store.dispatch(removeServiceUrls());
    view.setPage('boarding');
    if (!isBranding) view.setStartStatus('company');
  };
  const probe = () => void checkSslPinning(refuse);
  let { url } = store.getState();
  probe();
  const stopProbing = store.subscribe(() => {
    if (store.getState().url === url) return;
    ({ url } = store.getState());
    probe();
  });
  const stopListening = onPinError(refuse);
  return () => {
    stopProbing();
    stopListening();
  };
}
