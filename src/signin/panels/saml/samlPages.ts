import { buildConfig } from '@/core/edition';
import { getImageBaseUrl } from '@/core/session/webBase';

/** Where the company's own sign-in begins. */
export const samlStart = () => `${getImageBaseUrl()}aspx/saml2/index.aspx?m=1`;

function hostOf(address: string): string | undefined {
  try {
    return new URL(address).host;
  } catch {
    return undefined;
  }
}

/** The page that says who has signed in. Only the customer's own servers can know that. */
export const isEndPage = (address: string, samlUrl: string): boolean =>
  address.includes('login_saml') &&
  hostOf(address) === new URL(samlUrl).host &&
  (address.startsWith('https:') || samlUrl.startsWith('http:'));

export const isIdentityPage = (address: string): boolean =>
  buildConfig.samlLoginPage !== '' && address.includes(buildConfig.samlLoginPage);
