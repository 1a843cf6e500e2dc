import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { HostedVideoInfo } from '@/net/hostedVideo';
import { Video, type VideoProps } from '@/platform/video';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import CustomFullscreenVideo from './CustomFullscreenVideo';
import { useSounding } from '../sounding';
import { PostVideoPlayer } from './PostVideoPlayer';

jest.mock('@/platform/video', () => ({ Video: jest.fn(() => null) }));

const seek = jest.fn();
// Fills the ref as the real component would, so that seeks end up in one shared mock, whichever
// screen asks for them.
jest.mocked(Video).mockImplementation(({ ref }: VideoProps) => {
  if (ref && typeof ref === 'object') ref.current = { seek, position: () => 0 };
  return <></>;
});
/**
 * Reads the latest props at each call; props kept from before an act would hold old callbacks.
 */
const video = () => jest.mocked(Video).mock.lastCall![0];
const toggle = () => screen.getByRole('switch', { name: language.video });

function open(info: Partial<HostedVideoInfo>) {
  const Post = () => <PostVideoPlayer videoInfo={{ Subtitles: [], ...info }} />;
  registerFeatures([{ screens: { PostDetail: Post, CustomFullscreenVideo } }]);
  openScreen('PostDetail');
}

test('a video goes on across the whole screen and comes back where it was left', async () => {
  open({ VideoUri: 'https://v.test/a.mp4' });
  // Nothing may be loaded before the user starts it.
  expect(Video).not.toHaveBeenCalled();
  await press(language.startNow);
  expect(video()).toMatchObject({ paused: false, source: { uri: 'https://v.test/a.mp4' } });
  act(() => video().onLoad(90));
  act(() => video().onProgress(42.5));
  // The pause comes from outside the player's own controls, and the full screen must play all the
  // same.
  act(() => video().onPausedOutside(true));
  screen.getByText('00:42');

  await press('Full screen');
  expect(video().paused).toBe(false);
  act(() => video().onLoad(90));
  // The start position is applied once the video has loaded.
  expect(seek.mock.lastCall).toEqual([42.5]);
  act(() => video().onProgress(80));
  await act(async () => void NavigationService.goBack());
  // The post takes over the 80 seconds but stays paused.
  expect([seek.mock.lastCall, toggle().getAttribute('aria-checked')]).toEqual([[80], 'false']);
});

test('after its end it stands at its start, and can be played again', async () => {
  open({ VideoUri: 'https://v.test/a.mp4' });
  await press(language.startNow);
  act(() => video().onProgress(30));
  act(() => video().onEnd());
  expect([seek.mock.lastCall, video().paused]).toEqual([[0], true]);
  act(() => void fireEvent.click(toggle()));
  expect(video().paused).toBe(false);
});

test('a video that cannot be had can be tried again', async () => {
  // Without an address there is nothing to play, so the overlay offers another try.
  open({});
  await press(language.startNow);
  screen.getByRole('button', { name: language.tryAgain });
});

test('it pauses the video that sounds elsewhere, and is paused by the next', async () => {
  const pauseCourse = jest.fn();
  // Takes the part of a video elsewhere on the screen.
  const { rerender } = renderHook(({ plays }) => useSounding(plays, pauseCourse), {
    initialProps: { plays: true },
  });
  open({ VideoUri: 'https://v.test/a.mp4' });
  await press(language.startNow);
  expect(pauseCourse).toHaveBeenCalledTimes(1);
  rerender({ plays: false });
  expect(video().paused).toBe(false);
  // Starting the other one again pauses the post's video.
  rerender({ plays: true });
  expect(video().paused).toBe(true);
});
