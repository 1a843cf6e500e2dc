import { editionConfig } from '../edition';
import { onceClear } from '../navigation/arrivals';
import { openOutside } from './openOutside';
import { portalTargets } from './portalTargets';

/** The path of a link to the customer's own portal; nothing for any other link. */
function portalPath(link: string): string | undefined {
  const base = editionConfig.imageBaseUrl.replace(/\/*$/, '/').toLowerCase();
  const address = link.trim();
  if (base === '/' || !address.toLowerCase().startsWith(base)) return undefined;
  // A link can hold the portal's name a second time, where it was joined to another.
  const [, path] = /^(?:[^?#]*?\/)?main\b(.*?)(?:main|$)/i.exec(address.slice(base.length)) ?? [];
  return path?.trim().replace(/^\//, '');
}

/** Follows a link that stands in a text from the server or from a user. */
export function handleLinkAndNavigate(link?: string | null): void {
  if (!link) return;
  const path = portalPath(link);
  for (const { matches, open } of path === undefined ? [] : portalTargets) {
    const found = matches.exec(path!);
    if (!found) continue;
    return void onceClear(() => open(found[1] ?? '', path!));
  }
  void openOutside(link);
}
