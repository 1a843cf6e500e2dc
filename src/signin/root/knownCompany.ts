import { isBranding, serviceConfig } from '@/core/edition';
import { signsInBySaml } from '@/core/rules/companySwitches';
import { store } from '@/core/store';
import type { LoginStatus } from '../panels/loginStatus';

/** What editions with a service of their own store in place of a code. */
export const brandedCompanyCode = 'saveas';

/** The customer's SOAP service, when it is known which customer this is. */
export const knownSoapAddress = (): string | null =>
  isBranding ? serviceConfig.custom_soap_url : store.getState().url.soapServiceUrl;

/** The panel that the login button leads to. */
export function firstStatus(): LoginStatus {
  if (!knownSoapAddress()) return 'company';
  return signsInBySaml() ? 'saml' : 'normal';
}
