import { act, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { Text } from '../ui';

// The tests run as a browser; this is the phones' form.
jest.replaceProperty(Platform, 'OS', 'android');
const { Overlay }: typeof import('./Overlay') = jest.requireActual('./Overlay');

test.each([0.5, 0])('the window goes with its dialog, dimmed by %d', async (backdropOpacity) => {
  jest.useFakeTimers();
  const appearance = { backdropOpacity, frame: 'sheet', locked: false } as const;
  const overlay = (shown: boolean) => (
    <Overlay
      shown={shown}
      layers={[{ key: 1, appearance, content: shown && <Text>Pages</Text> }]}
      onBackKey={jest.fn()}
      onBackdropPress={jest.fn()}
    />
  );
  const { rerender } = render(overlay(true));
  await act(async () => jest.advanceTimersByTime(1000));
  screen.getByTestId('backdrop');
  rerender(overlay(false));
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.queryByTestId('backdrop')).toBeNull();
});
