import { isBranding, serviceConfig } from '@/core/edition';
import { store } from '@/core/store';
import { setCustomization, setReCaptchaSiteKey } from '@/core/store/customization';
import { setCompanyCode } from '@/core/store/totalInfo';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { checkCompany, getApiUrl, getCustomizationBeforeLogin } from '@/net/accounts';
import { setRestBaseUrl } from '@/net/rest';
import { setSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';

/** The customer's SOAP service, when it is known which customer this is. */
export const knownSoapAddress = (): string | null =>
  isBranding ? serviceConfig.custom_soap_url : store.getState().url.soapServiceUrl;

function enterSoapAddress(address: string): void {
  setSoapBaseUrl(address);
  store.dispatch(setSoapServiceUrl(address));
}

/** Asks where the REST service is; without an answer the last address still serves. */
async function findRestAddress(): Promise<void> {
  let address = store.getState().url.restApiUrl;
  try {
    address = await getApiUrl();
    store.dispatch(setApiUrl(address));
  } catch {
    // Offline, or the service is being renewed.
  }
  if (address) setRestBaseUrl(address);
}

async function loadSwitches(): Promise<void> {
  try {
    store.dispatch(setCustomization(await getCustomizationBeforeLogin()));
  } catch {
    // The stored ones stay.
  }
  const needsReCaptcha = store.getState().customization.data[161] === 1;
  store.dispatch(setReCaptchaSiteKey(needsReCaptcha ? await getReCaptchaSiteKey() : null));
}

/** Gets the known customer's addresses and switches ready. Resolves when REST calls can be made. */
export async function prepareCompany(): Promise<void> {
  const address = knownSoapAddress();
  if (address) enterSoapAddress(address);
  const restReady = findRestAddress();
  void restReady.then(loadSwitches);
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
