import { openAddress } from '@/platform/opener';
import { outsideSchemes } from '../text/outsideSchemes';

/** The app sends its users to the stores for its own updates. */
const storeSchemes = ['market', 'itms-apps'];
const known = [...outsideSchemes, ...storeSchemes];
/** These reach into the page, the phone's files or the inside of other apps. */
const neverApps =
  'javascript vbscript data blob file filesystem content intent android-app about view-source'.split(
    ' ',
  );

/** The address in plain form; nothing when it may not be opened. */
function outsideAddress(address: string, mayBeApp: boolean): string | undefined {
  // Systems skip control characters wherever they stand, so "java\nscript:" must not hide here.
  const plain = address.replace(/[\u0000-\u001f\u007f-\u009f]/g, '').trim();
  const [, scheme = '', rest = ''] = /^([a-z][a-z0-9+.-]*):(.+)$/i.exec(plain) ?? [];
  const lower = scheme.toLowerCase();
  const isAllowed = mayBeApp ? lower && !neverApps.includes(lower) : known.includes(lower);
  if (!isAllowed) return undefined;
  if (lower.startsWith('http') && !/^\/\/[^/\\]/.test(rest)) return undefined;
  return `${lower}:${rest.replace(/\s/g, encodeURIComponent)}`;
}

/**
 * Opens an address outside the app; answers whether it opened. Every address that the app didn't
 * write itself goes this way.
 */
export async function openOutside(address: string): Promise<boolean> {
  const allowed = outsideAddress(address, false);
  return allowed !== undefined && openAddress(allowed);
}

/** Opens another application, which may have a scheme of its own. */
export async function openApplication(address: string): Promise<boolean> {
  const allowed = outsideAddress(address, true);
  return allowed !== undefined && openAddress(allowed);
}
