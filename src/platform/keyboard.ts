import { useEffect, useState } from 'react';
import { Animated, Keyboard } from 'react-native';

/** Whether the keyboard on the screen shows, and the room that it takes at the bottom. */
export function useKeyboard() {
  const [isShown, setIsShown] = useState(false);
  const [padding] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = (toValue: number, duration: number) => {
      setIsShown(toValue > 0);
      Animated.timing(padding, { toValue, duration, useNativeDriver: false }).start();
    };
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => move(event.endCoordinates.height, 600)),
      Keyboard.addListener('keyboardDidHide', () => move(0, 500)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [padding]);
  return { isShown, padding };
}
