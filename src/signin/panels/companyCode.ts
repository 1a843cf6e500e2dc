import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { signsInBySaml } from '@/core/rules/companySwitches';
import { store } from '@/core/store';
import { addToEnteredCompanyCodes } from '@/core/store/companyCode';
import { setCompanyCode } from '@/core/store/totalInfo';
import { StyleVariables } from '@/core/ui';
import { checkCompany, notFound } from '@/net/accounts';
import { asFailure } from '@/net/failure';
import { setRestToken } from '@/net/rest';
import { keyValue } from '@/platform/keyValue';
import { changeAppIcon, clearAppIcon, hasCompanyIcon } from '../appIcon';
import {
  enterSoapAddress,
  findRestAddress,
  forgetRestAddress,
  loadCompanySwitches,
} from '../root/serviceAddresses';
import { hideLoading, showLoading } from './loadingDialog';
import type { ChangeStatus } from './loginStatus';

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
  if (address !== store.getState().url.soapServiceUrl) forgetRestAddress();
  enterSoapAddress(address);
  // Whoever tried to sign in at the last company has shown a token there.
  setRestToken(undefined);
  store.dispatch(addToEnteredCompanyCodes(code));
  store.dispatch(setCompanyCode(code));
  // Without an answer the sign-in goes on: the address comes with the user too.
  await findRestAddress();
  if (await loadCompanySwitches()) checkSSOControl(code, changeStatus);
  else changeStatus('normal');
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
  let address: string;
  try {
    address = (await checkCompany(code)).CompanyServiceURL;
  } catch (reason) {
    tellFailure(reason, panel);
    return;
  }
  await enterCompany(code, address, panel.changeStatus);
  hideLoading();
}
