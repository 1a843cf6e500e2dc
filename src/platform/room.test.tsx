import { act, render, screen } from '@testing-library/react';
import { Dimensions, Keyboard, Platform, Text, type KeyboardEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

// The tests run as a browser; this is the phones' form.
const { KeyboardRoom, SystemRoom }: typeof import('./room') = jest.requireActual('./room.tsx');

const listeners = new Map<string, (event: Partial<KeyboardEvent>) => void>();
Object.assign(Keyboard, {
  addListener(name: string, listener: () => void) {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) };
  },
  scheduleLayoutAnimation() {},
});

/** Android's buttons are 48 high; it measures the keyboard from their upper edge. */
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: jest.fn(),
}));
jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 24, bottom: 48, left: 0, right: 0 });

const padding = (text: string) => {
  let sum = 0;
  for (let box = screen.getByText(text).parentElement; box; box = box.parentElement)
    sum += parseFloat(getComputedStyle(box).paddingBottom) || 0;
  return sum;
};

/** The keyboard as an event tells of it; an iPad's may lie partly below the screen. */
const keyboard = (height: number, below = 0) => {
  const screenY = Dimensions.get('window').height - height + below;
  return { endCoordinates: { screenX: 0, screenY, width: 390, height } };
};

test.each([
  ['android', 'keyboardDidShow', 'keyboardDidHide', keyboard(252), { resting: 48, typing: 300 }],
  ['ios', 'keyboardWillShow', 'keyboardWillHide', keyboard(300), { resting: 0, typing: 300 }],
  ['ios', 'keyboardWillShow', 'keyboardWillHide', keyboard(400, 345), { resting: 0, typing: 55 }],
] as const)('on %s nothing lies beneath the keyboard', (system, show, hide, event, expected) => {
  jest.replaceProperty(Platform, 'OS', system as 'web');
  render(
    <SystemRoom>
      <KeyboardRoom>
        <Text>field</Text>
      </KeyboardRoom>
    </SystemRoom>,
  );
  expect(padding('field')).toBe(expected.resting);
  act(() => listeners.get(show)!(event));
  expect(padding('field')).toBe(expected.typing);
  act(() => listeners.get(hide)!({}));
  expect(padding('field')).toBe(expected.resting);
});
