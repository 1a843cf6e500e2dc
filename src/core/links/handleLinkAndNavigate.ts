import { openOutside } from './openOutside';

/** Follows a link that stands in a text from the server or from a user. */
export function handleLinkAndNavigate(link?: string | null): void {
  if (link) void openOutside(link);
}
