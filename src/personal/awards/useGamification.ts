/*
 * Loads the own user's gamification data through `useLoad`; without an own id it asks for user 0.
 */
import { useAppSelector } from '@/core/store';
import { ownUserID } from '@/core/store/owner';
import { useLoad } from '@/core/ui/useLoad';
import { getGamification } from '@/net/gamification';

export function useGamification() {
  const userID = useAppSelector(ownUserID) ?? 0;
  return useLoad(() => getGamification(userID), userID);
}
