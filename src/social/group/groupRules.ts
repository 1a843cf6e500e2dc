import { actuatedNormalize } from '@/core/ui';
import type { SocialgroupDetail } from '@/net/records';

const member = 1;

/** Whether the user may write, answer and manage in the group. */
export const canMakeOperation = (
  group: Pick<SocialgroupDetail, 'UserStatus' | 'OnlyManagersCanMakeOperation' | 'IsUserManager'>,
): boolean =>
  group.UserStatus === member &&
  (!group.OnlyManagersCanMakeOperation || Boolean(group.IsUserManager));

export interface Scrolled {
  offset: number;
  /** Of what is seen, and of all there is. */
  height: number;
  contentHeight: number;
}

const coverRoom = actuatedNormalize(130);

/**
 * Whether the cover stands above the wall. It folds further down than it unfolds, so that its own
 * folding, which moves the wall, doesn't unfold it again.
 */
export function showsCover(isShown: boolean, { offset, height, contentHeight }: Scrolled): boolean {
  if (offset < coverRoom + 50) return true;
  const isFarDown = offset > 2 * coverRoom + 100;
  return isFarDown && height + coverRoom + 100 < contentHeight ? false : isShown;
}
