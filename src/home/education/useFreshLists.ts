import { useEffect, useState } from 'react';
import { store, useAppSelector } from '@/core/store';
import { setDetachSourceScreenMustBeRefresh } from '@/core/store/detachVideo';
import { useLateDelivery } from '@/core/ui/useLateDelivery';

/** The floating video, or what waited for the network, has saved progress: what is shown loads again. */
export function useReloadAfterProgress(reload: () => unknown): void {
  const isDue = useAppSelector((state) => state.detachVideo.sourceScreenWillBeRefresh);
  useEffect(() => {
    if (!isDue) return;
    store.dispatch(setDetachSourceScreenMustBeRefresh(false));
    void reload();
  }, [isDue, reload]);
  useLateDelivery(reload);
}

/** Only a load that the user asked for shows that it is under way. */
export function usePull(reload: () => Promise<void>) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    await reload();
    setRefreshing(false);
  };
  return { refreshing, onRefresh: () => void onRefresh() };
}
