import type { KeyboardEvent } from 'react';
import { Platform, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { customTouchableProps } from './sizes';

const pressedBySpace = ['radio', 'checkbox', 'switch', 'tab'];

/** In a browser Space presses only buttons by itself, and scrolls the page on anything else. */
const forKeys = Platform.OS === 'web' && {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const { key, target, currentTarget, repeat } = event;
    if (key !== ' ' || target !== currentTarget) return;
    if (!pressedBySpace.includes(currentTarget.getAttribute('role') ?? '')) return;
    event.preventDefault();
    if (!repeat) currentTarget.click();
  },
};

/** Whatever can be pressed. Give an accessibilityLabel where the content holds no text. */
export function Touchable(props: TouchableOpacityProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...customTouchableProps}
      {...forKeys}
      {...props}
    />
  );
}
