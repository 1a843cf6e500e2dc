import { useIsFocused } from '@react-navigation/native';
import { useContext, useLayoutEffect } from 'react';
import { Platform, type ScrollViewProps } from 'react-native';
import { RoomMakers } from './room';

/**
 * For the list of a page with fields. On an iPhone only the list can find the line that is being
 * written and bring it above the keyboard; what lies below the list stays beneath the keyboard, which
 * a pull on the page takes away.
 */
export function useKeyboardInsets(): ScrollViewProps {
  const setMakers = useContext(RoomMakers);
  const isInFront = useIsFocused();
  const makesRoom = Platform.OS === 'ios' && isInFront;
  useLayoutEffect(() => {
    if (!makesRoom) return;
    setMakers((count) => count + 1);
    return () => setMakers((count) => count - 1);
  }, [makesRoom, setMakers]);
  return { automaticallyAdjustKeyboardInsets: makesRoom, keyboardDismissMode: 'interactive' };
}
