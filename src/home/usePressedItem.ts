import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { MainScreenListType } from '@/core/enumerations';
import { sendClickUserLog } from '@/net/usageLogs';
import { onPresenceChange } from '@/platform/appPresence';
import { clickLogOf, type PressedItemInfo } from './pressedItem';
import { refreshPressed } from './refreshSections';

/** Reports what is pressed, and loads anew what that may have changed when the user is back. */
export function usePressedItem() {
  const pressed = useRef<PressedItemInfo>(undefined);

  const press = useCallback((info: PressedItemInfo) => {
    const log = clickLogOf(info);
    if (log) sendClickUserLog(log);
    // Banners stay as they are.
    const canChange = info.listType !== MainScreenListType.showcaseAnnouncements;
    pressed.current = canChange ? info : undefined;
  }, []);

  /** Answers whether anything had been pressed. */
  const refreshAfterPress = useCallback((): boolean => {
    const info = pressed.current;
    pressed.current = undefined;
    if (info) void refreshPressed(info);
    return info !== undefined;
  }, []);

  // A link may have led out of the app.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    return onPresenceChange((isPresent) => isPresent && refreshAfterPress());
  }, [isFocused, refreshAfterPress]);

  return { press, refreshAfterPress };
}
