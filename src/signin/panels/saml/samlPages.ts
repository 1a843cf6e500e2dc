import { buildConfig } from '@/core/edition';
import { getImageBaseUrl } from '@/core/session/webBase';
import type { LoginRecord } from '@/net/records';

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

/** Fails when the end page names nobody. */
export function readUser(text: string): LoginRecord {
  const users: unknown = JSON.parse(text);
  const user: unknown = Array.isArray(users) ? users[0] : undefined;
  if (typeof user !== 'object' || user === null) throw new Error('Nobody has signed in.');
  return user as LoginRecord;
}
