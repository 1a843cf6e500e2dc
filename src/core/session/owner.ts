import type { LoginRecord } from '@/net/records';
import { store } from '../store';

/** Names a user everywhere: two companies may give the same id. */
export const ownerOf = ({ companyUniqueName, userID }: LoginRecord): string =>
  `${companyUniqueName}/${userID}`;

/** Whose session this is. */
export function sessionOwner(): string | undefined {
  const user = store.getState().loginInfo.data;
  return user ? ownerOf(user) : undefined;
}

/** Whoever must set a new password does nothing else before. */
export function mustSetPassword(): boolean {
  const user = store.getState().loginInfo.data;
  return Boolean(user?.dontAskOldPass || user?.passwordExpired);
}
