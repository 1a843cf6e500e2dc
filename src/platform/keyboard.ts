import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, Platform, type KeyboardEvent } from 'react-native';

/** With keys attached, an iPad shows only the upper edge of its keyboard but tells its whole height. */
function heightOf({ endCoordinates: { height, screenY } }: KeyboardEvent): number {
  if (Platform.OS !== 'ios') return height;
  return Math.max(0, Math.min(height, Dimensions.get('window').height - screenY));
}

/**
 * How far the keyboard reaches up, 0 while it is away: on Android from the upper edge of the
 * system's buttons, on iPhones from the end of the screen.
 */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    // Only iOS tells before it moves; what makes room then moves along with it.
    const [shown, hidden] =
      Platform.OS === 'ios'
        ? (['keyboardWillShow', 'keyboardWillHide'] as const)
        : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      Keyboard.addListener(shown, (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(heightOf(event));
      }),
      Keyboard.addListener(hidden, (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(0);
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return height;
}
