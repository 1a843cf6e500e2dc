import type { MobileMenuEntry } from '@/net/notifications';
import { recordsOf, textOf } from '@/net/recordsOf';

export interface CompanyLink {
  name: string;
  address: string;
}

const linkKinds = [4, 12];
const portalKind = 13;

const isActive = ({ menuStatus, menuSSO }: MobileMenuEntry) => Boolean(menuStatus && menuSSO);

function linkOf(name: unknown, address: unknown): CompanyLink[] {
  const [text, target] = [textOf(name), textOf(address)];
  return text && target ? [{ name: text, address: target }] : [];
}

/** The rows that the company adds to the menu: its links, then those of its portal. */
export function companyLinks(menu: readonly MobileMenuEntry[] | null | undefined): CompanyLink[] {
  const entries = recordsOf(menu);
  const links = entries.filter(({ menuValue }) => linkKinds.includes(Number(menuValue)));
  // Only the first portal counts, even if it is turned off.
  const portal = entries.find(({ menuValue }) => Number(menuValue) === portalKind);
  return [
    ...links.filter(isActive).flatMap((entry) => linkOf(entry.menuName, entry.menuSSOLink)),
    ...(portal && isActive(portal)
      ? recordsOf(portal.menuSSOLinks).flatMap(({ name, link }) => linkOf(name, link))
      : []),
  ];
}
