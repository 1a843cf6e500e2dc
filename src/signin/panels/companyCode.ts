import { serviceConfig } from '@/core/edition';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { signsInBySaml, wantsReCaptcha } from '@/core/session/companySwitches';
import { store } from '@/core/store';
import { addToEnteredCompanyCodes } from '@/core/store/companyCode';
import { setCustomization, setReCaptchaSiteKey } from '@/core/store/customization';
import { setCompanyCode } from '@/core/store/totalInfo';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { StyleVariables } from '@/core/ui';
import { checkCompany, getApiUrl, getCustomizationBeforeLogin, notFound } from '@/net/accounts';
import { asFailure } from '@/net/failure';
import { setRestBaseUrl } from '@/net/rest';
import { setSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';
import { keyValue } from '@/platform/keyValue';
import { changeAppIcon, clearAppIcon, hasCompanyIcon } from '../appIcon';
import { hideLoading, showLoading } from './loading';
import type { ChangeStatus } from './status';

const wrongCodeLimit = 3;
/** Since the app was started, whichever panel they were typed into. A right code forgives none. */
let wrongCodes = 0;

export interface CompanyPanel {
  changeStatus: ChangeStatus;
  clearCurrentIconState: () => void;
  markWrong: () => void;
  /** Empties the field and takes its mark away. */
  clear: () => void;
  /** Tries again with what the field then holds. */
  retry: () => void;
}

async function getRestUrl(): Promise<void> {
  try {
    const address = await getApiUrl();
    store.dispatch(setApiUrl(address));
    setRestBaseUrl(address);
  } catch {
    // A time-out has closed the loading dialog, but the sign-in goes on without this address.
    showLoading();
  }
}

/** Leads on to the way in that the company has chosen, under its icon. */
function checkSSOControl(code: string, changeStatus: ChangeStatus) {
  const status = signsInBySaml() ? 'saml' : 'normal';
  changeStatus(status);
  void keyValue
    .setItem('LOGIN_STATUS', status)
    .then(() =>
      hasCompanyIcon(code) ? changeAppIcon(code) : clearAppIcon({ keepSpecialDay: true }),
    )
    .catch(() => undefined);
}

async function enterCompany(code: string, address: string, changeStatus: ChangeStatus) {
  setSoapBaseUrl(address);
  store.dispatch(addToEnteredCompanyCodes(code));
  store.dispatch(setCompanyCode(code));
  store.dispatch(setSoapServiceUrl(address));
  await getRestUrl();
  try {
    store.dispatch(setCustomization(await getCustomizationBeforeLogin()));
    checkSSOControl(code, changeStatus);
    if (wantsReCaptcha())
      void getReCaptchaSiteKey().then((key) => store.dispatch(setReCaptchaSiteKey(key)));
  } catch {
    changeStatus('normal');
  }
}

const backDropOpacity = StyleVariables.loginBackdropOpacity;

function refuseCode(panel: CompanyPanel): void {
  wrongCodes += 1;
  if (wrongCodes < wrongCodeLimit) {
    panel.markWrong();
    store.dispatch(
      show(modals.threePartError, { text: language.wrongCompanyCode, backDropOpacity }),
    );
    return;
  }
  wrongCodes = 0;
  panel.clear();
  store.dispatch(show(modals.companyCodeLimit, { backDropOpacity }));
}

function tellFailure(reason: unknown, panel: CompanyPanel): void {
  const { sslPinError, noInternet } = asFailure(reason);
  if (sslPinError) store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
  else if (reason === notFound) refuseCode(panel);
  else if (noInternet)
    store.dispatch(show(modals.connectionError, { func: panel.retry, backDropOpacity }));
  else store.dispatch(show(modals.error, { text: language.unexpectedError, backDropOpacity }));
}

/** Finds the company's own servers by its code, and how its people sign in. */
export async function resolveCompany(code: string, panel: CompanyPanel): Promise<void> {
  panel.clearCurrentIconState();
  showLoading();
  setSoapBaseUrl(serviceConfig.art_url);
  let address: string;
  try {
    address = (await checkCompany(code)).CompanyServiceURL;
  } catch (reason) {
    // Whoever gives up here goes on at the company that was chosen before.
    const { soapServiceUrl } = store.getState().url;
    if (soapServiceUrl) setSoapBaseUrl(soapServiceUrl);
    tellFailure(reason, panel);
    return;
  }
  await enterCompany(code, address, panel.changeStatus);
  hideLoading();
}
