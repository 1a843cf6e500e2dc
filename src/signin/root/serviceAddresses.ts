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
import { setRestBaseUrl } from '@/net/rest';
import { getSoapBaseUrl, setSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';
import { knownSoapAddress } from './knownCompany';

export function enterSoapAddress(address: string): void {
  setSoapBaseUrl(address);
  store.dispatch(setSoapServiceUrl(address));
}

export function enterRestAddress(address: string): void {
  store.dispatch(setApiUrl(address));
  store.dispatch(setRecaptchaDomain(getDomainFromUrl(address)));
  setRestBaseUrl(address);
}

/** Another company may have been chosen while a slow server was still to answer. */
const isStillAt = (soapAddress: string) => getSoapBaseUrl() === soapAddress;

/** Asks where the REST service is; until the answer, and without one, the last address serves. */
async function findRestAddress(soapAddress: string): Promise<void> {
  const { restApiUrl } = store.getState().url;
  if (restApiUrl) setRestBaseUrl(restApiUrl);
  const address = await getApiUrl(soapAddress).catch(() => undefined);
  if (address && isStillAt(soapAddress)) enterRestAddress(address);
}

async function loadSwitches(soapAddress: string): Promise<void> {
  const switches = await getCustomizationBeforeLogin(soapAddress).catch(() => undefined);
  if (!isStillAt(soapAddress)) return;
  if (switches) store.dispatch(setCustomization(switches));
  const siteKey = wantsReCaptcha() ? await getReCaptchaSiteKey() : null;
  if (isStillAt(soapAddress)) store.dispatch(setReCaptchaSiteKey(siteKey));
}

/** Gets the known customer's addresses and switches ready. Resolves when REST calls can be made. */
export async function prepareCompany(): Promise<void> {
  const address = knownSoapAddress();
  if (!address) return;
  enterSoapAddress(address);
  const restReady = findRestAddress(address);
  void restReady.then(() => loadSwitches(address));
  await restReady;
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
