import { NavigationContext } from '@react-navigation/native';
import {
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { onPresenceChange } from '@/platform/appPresence';
import { useSounding } from '../sounding';
import type { VideoHost } from './host';
import { UnitVideo } from './UnitVideo';

/** The player stays the same from video to video, and with it the full screen. */
export function usePlayer(host: VideoHost) {
  // The floating window stands on no screen that another could cover.
  const screen = use(NavigationContext);
  const [player] = useState(() => new UnitVideo(host, () => screen?.isFocused() ?? true));
  const state = useSyncExternalStore(player.subscribe, player.read);
  useLayoutEffect(() => player.follow(host));

  const prepare = useEffectEvent(() => player.prepare(host.unit));
  useEffect(() => prepare(), [host.unit.id]);
  useEffect(() => {
    if (host.menuOpenings > 0) player.pauseForMenu();
  }, [player, host.menuOpenings]);
  const { setDetachVideoData } = host;
  useEffect(() => {
    setDetachVideoData?.(player.take);
    return () => setDetachVideoData?.(null);
  }, [player, setDetachVideoData]);
  const plays = state.stage === 'started' && !state.paused;
  useSounding(plays, () => player.onPausedOutside(true));
  useEffect(() => {
    const stopListening = onPresenceChange((isPresent) =>
      isPresent ? player.returnToApp() : player.leaveApp(),
    );
    return () => {
      stopListening();
      player.close();
    };
  }, [player]);
  return { player, state };
}
