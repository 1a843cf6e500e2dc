import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { AppState, Platform, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/store';
import { setDetachClosedInPipMode, setDetachVideo } from '@/core/store/detachVideo';
import { DetachedVideo } from './DetachedVideo';
import type DetachVideoPlayer from './DetachVideoPlayer';

let mockPlayer: ComponentProps<typeof DetachVideoPlayer>;
jest.mock('./DetachVideoPlayer', () => ({
  __esModule: true,
  default: (props: typeof mockPlayer) => {
    mockPlayer = props;
    return 'player';
  },
}));
jest.mock('@/platform/floatingPicture', () => ({
  FloatingPicture: ({ children }: { children: React.ReactNode }) => (
    <div role="img">{children}</div>
  ),
}));

test('a video that ends in the window of the system leaves its picture until the user is back', () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android' as never);
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => undefined } as never;
  });
  render(
    <Provider store={store}>
      <DetachedVideo />
    </Provider>,
  );
  const unit = { id: 2, unitID: 3, activity: 1, unitType: 0 as const };
  act(
    () =>
      void store.dispatch(
        setDetachVideo({ activity: { id: 1, title: '' }, unit, unitsArray: [unit] }),
      ),
  );
  act(() => mockPlayer.handlePipMode(true, false));
  act(() => void store.dispatch(setDetachClosedInPipMode(true)));
  act(() => mockPlayer.handlePipMode(false, true));
  expect(screen.queryByText('player')).toBeNull();
  expect(screen.getByRole('img')).toBeTruthy();

  for (const listener of listeners) listener('active');
  act(() => jest.advanceTimersByTime(100));
  expect(screen.queryByRole('img')).toBeNull();
});
