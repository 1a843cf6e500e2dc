import { store } from '.';
import { ownerOf } from './loginInfo';
import type { RootState } from './reducer';

/** Whose session this is. */
export function sessionOwner(): string | undefined {
  const user = store.getState().loginInfo.data;
  return user ? ownerOf(user) : undefined;
}

/** Known from the sign-in on, also while the user's record is missing. */
export const ownUserID = ({ userInfo, loginInfo }: RootState): number | undefined =>
  userInfo.user?.id ?? loginInfo.data?.userID;

/** Whoever must set a new password does nothing else before. */
export function mustSetPassword(): boolean {
  const user = store.getState().loginInfo.data;
  return Boolean(user?.dontAskOldPass || user?.passwordExpired);
}
