import { useAppSelector } from '@/core/store';
import { useLoad } from '@/core/ui/useLoad';
import { getGamification } from '@/net/gamification';

export function useGamification() {
  const userID = useAppSelector((state) => state.userInfo.user?.id ?? 0);
  return useLoad(() => getGamification(userID), userID);
}
