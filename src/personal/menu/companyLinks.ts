import type { MobileMenuEntry } from '@/net/notifications';

export interface CompanyLink {
  name: string;
  address: string;
}

const linkKinds = [4, 12];
const portalKind = 13;

const isActive = ({ menuStatus, menuSSO }: MobileMenuEntry) => menuStatus && menuSSO;

const linkOf = (name?: string, address?: string): CompanyLink[] =>
  name && address ? [{ name, address }] : [];

/** The rows that the company adds to the menu: its links, then those of its portal. */
export function companyLinks(entries: readonly MobileMenuEntry[]): CompanyLink[] {
  const links = entries.filter(({ menuValue = 0 }) => linkKinds.includes(menuValue));
  // Only the first portal counts, even if it is turned off.
  const portal = entries.find(({ menuValue }) => menuValue === portalKind);
  return [
    ...links.filter(isActive).flatMap((entry) => linkOf(entry.menuName, entry.menuSSOLink)),
    ...(portal && isActive(portal)
      ? portal.menuSSOLinks.flatMap(({ name, link }) => linkOf(name, link))
      : []),
  ];
}
