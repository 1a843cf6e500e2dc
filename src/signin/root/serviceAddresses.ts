import { isBranding, serviceConfig } from '@/core/edition';
import { wantsReCaptcha } from '@/core/session/companySwitches';
import { store } from '@/core/store';
import { setCustomization, setReCaptchaSiteKey } from '@/core/store/customization';
import { setCompanyCode } from '@/core/store/totalInfo';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { checkCompany, getApiUrl, getCustomizationBeforeLogin } from '@/net/accounts';
import { setRestBaseUrl } from '@/net/rest';
import { getSoapBaseUrl, setSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';
import { knownSoapAddress } from './knownCompany';

function enterSoapAddress(address: string): void {
  setSoapBaseUrl(address);
  store.dispatch(setSoapServiceUrl(address));
}

/** Another company may have been chosen while a slow server was still to answer. */
const isStillAt = (soapAddress: string) => getSoapBaseUrl() === soapAddress;

/** Asks where the REST service is; until the answer, and without one, the last address serves. */
async function findRestAddress(soapAddress: string): Promise<void> {
  const { restApiUrl } = store.getState().url;
  if (restApiUrl) setRestBaseUrl(restApiUrl);
  const address = await getApiUrl().catch(() => undefined);
  if (!address || !isStillAt(soapAddress)) return;
  store.dispatch(setApiUrl(address));
  setRestBaseUrl(address);
}

async function loadSwitches(soapAddress: string): Promise<void> {
  const switches = await getCustomizationBeforeLogin().catch(() => undefined);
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

/** Goes to the customer that a link names. */
export async function enterCompanyOfLink(companyCode?: string): Promise<void> {
  if (isBranding) {
    enterSoapAddress(serviceConfig.custom_soap_url);
  } else if (companyCode) {
    setSoapBaseUrl(serviceConfig.art_url);
    const { CompanyServiceURL } = await checkCompany(companyCode);
    enterSoapAddress(CompanyServiceURL);
    store.dispatch(setCompanyCode(companyCode));
  } else {
    return;
  }
  store.dispatch(setApiUrl(await getApiUrl()));
}
