import { isBranding, serviceConfig } from '@/core/edition';
import { wantsReCaptcha } from '@/core/rules/companySwitches';
import { store } from '@/core/store';
import {
  setCustomization,
  setRecaptchaDomain,
  setReCaptchaSiteKey,
} from '@/core/store/customization';
import { setCompanyCode } from '@/core/store/totalInfo';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { getDomainFromUrl } from '@/core/text';
import { checkCompany, getApiUrl, getCustomizationBeforeLogin } from '@/net/accounts';
import { loadOnce } from '@/net/loadedOnce';
import { setRestBaseUrl } from '@/net/rest';
import { getSoapBaseUrl, setSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';
import { knownSoapAddress } from './knownCompany';

export function enterSoapAddress(address: string): void {
  setSoapBaseUrl(address);
  store.dispatch(setSoapServiceUrl(address));
}

function enterRestAddress(address: string): void {
  store.dispatch(setApiUrl(address));
  store.dispatch(setRecaptchaDomain(getDomainFromUrl(address)));
  setRestBaseUrl(address);
}

/** Another company may be chosen while a slow server is still to answer. */
const loadOfCompany: typeof loadOnce = (name, load) => loadOnce(name, load, getSoapBaseUrl);

/** Asks where the REST service is; until the answer, and without one, the last address serves. */
export async function findRestAddress(): Promise<void> {
  const { restApiUrl } = store.getState().url;
  if (restApiUrl) setRestBaseUrl(restApiUrl);
  await loadOfCompany('restAddress', async (isWanted) => {
    const address = await getApiUrl();
    if (!address) throw new Error('No address came.');
    if (isWanted()) enterRestAddress(address);
  });
}

/** Another company's address must not serve for want of an answer. */
export function forgetRestAddress(): void {
  store.dispatch(setApiUrl(null));
  setRestBaseUrl(serviceConfig.art_url);
}

async function loadSiteKey(isWanted: () => boolean): Promise<void> {
  if (!wantsReCaptcha()) return void store.dispatch(setReCaptchaSiteKey(null));
  const siteKey = await getReCaptchaSiteKey();
  if (!siteKey) throw new Error('No site key came.');
  if (isWanted()) store.dispatch(setReCaptchaSiteKey(siteKey));
}

/** Answers whether they came. */
export const loadCompanySwitches = (): Promise<boolean> =>
  loadOfCompany('companySwitches', async (isWanted) => {
    const switches = await getCustomizationBeforeLogin();
    if (!isWanted()) return;
    store.dispatch(setCustomization(switches));
    void loadOfCompany('siteKey', loadSiteKey);
  });

/** Gets the known customer's addresses and switches ready. Resolves when REST calls can be made. */
export async function prepareCompany(): Promise<void> {
  const address = knownSoapAddress();
  if (!address) return;
  enterSoapAddress(address);
  const found = findRestAddress();
  // A quick user is at the panels already, and the switches tell which one is theirs.
  void loadCompanySwitches();
  await found;
}

/** Where a link leads: the app itself stays where it is until somebody is signed in there. */
export interface LinkedCompany {
  soapAddress: string;
  enter: () => void;
}

export async function findCompanyOfLink(companyCode?: string): Promise<LinkedCompany> {
  if (!isBranding && !companyCode) return { soapAddress: getSoapBaseUrl(), enter() {} };
  const soapAddress = isBranding
    ? serviceConfig.custom_soap_url
    : (await checkCompany(companyCode!)).CompanyServiceURL;
  const restAddress = await getApiUrl(soapAddress);
  return {
    soapAddress,
    enter() {
      enterSoapAddress(soapAddress);
      enterRestAddress(restAddress);
      if (!isBranding) store.dispatch(setCompanyCode(companyCode!));
    },
  };
}
