/*
 * Checks what the player shows and passes on for a given state, with its hook, video component and
 * orientation lock mocked, so that nothing loads or plays. The tests hand a state and host to one
 * helper, then look for controls by their accessible names, act on them, or read what the mocks
 * were called with. Those mocks are shared, so their calls are cleared before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { language } from '@/core/language';
import { lockPortrait } from '@/platform/orientation';
import { drawPart } from '@/testing/openScreen';
import { Video } from '@/platform/video';
import type { VideoHost } from './host';
import UnitVideoPlayer from './UnitVideoPlayer';
import { usePlayer } from './usePlayer';
import { unprepared, type VideoState } from './videoState';

jest.mock('./usePlayer');
jest.mock('@/platform/video', () => ({ Video: jest.fn(() => null) }));
jest.mock('@/platform/orientation', () => ({ lockPortrait: jest.fn(async () => undefined) }));

const onFullScreen = jest.fn();
// Clearing forgets the calls but keeps the implementations, so Video still draws null.
beforeEach(() => jest.clearAllMocks());

/**
 * A test names only what differs from an unprepared video in full screen, as later spreads win.
 * The casts hide missing fields from the type checker.
 */
function draw(state: Partial<VideoState>, more: Partial<VideoHost> = {}) {
  const playing = { player: {}, state: { ...unprepared, ...state } };
  jest.mocked(usePlayer).mockReturnValue(playing as ReturnType<typeof usePlayer>);
  const host = { unit: { id: 1 }, isFullscreen: true, onFullScreen, ...more } as VideoHost;
  return drawPart(<UnitVideoPlayer {...host} />);
}
const wayOut = () => screen.queryByRole('button', { name: language.back });
const ended = { stage: 'ended', hasPlayed: true } as const;

test.each<[string, Partial<VideoState>, Partial<VideoHost>]>([
  ['before the start', {}, {}],
  ['while the video loads', { stage: 'started' }, {}],
  ['when it has failed', { hasFailed: true }, {}],
  ['at its end', ended, {}],
  ['while the next one is waited for', ended, { hasSequentialNextUnit: true }],
])('full screen can be left %s', (_, state, host) => {
  draw(state, host);
  fireEvent.click(wayOut()!);
  // Exactly one call, with false: a second one would fail too.
  expect(onFullScreen.mock.calls).toEqual([[false]]);
  expect(lockPortrait).toHaveBeenCalled();
});

test.each<[string, Partial<VideoState>, Partial<VideoHost>]>([
  ['a playing video', { stage: 'started', hasPlayed: true }, {}],
  ['one that is not in full screen', ended, { isFullscreen: false }],
])('no way out lies over %s', (_, state, host) => {
  draw(state, host);
  expect(wayOut()).toBeNull();
});

test('an ended video can be started over when the next one does not come', () => {
  // Must come before drawing, or the player's timer would be a real one that the test can't run.
  jest.useFakeTimers();
  draw(ended, { hasSequentialNextUnit: true });
  const startOver = () => screen.queryByRole('button', { name: language.startOver });
  expect(startOver()).toBeNull();
  act(() => jest.runOnlyPendingTimers());
  expect(startOver()).not.toBeNull();
  jest.useRealTimers();
});

test("a browser's click after a touch presses none of the controls that the touch brings up", () => {
  draw({ stage: 'started', hasPlayed: true }, { isFullscreen: false });
  const picture = screen.getByRole('button', { name: language.video }).parentElement!;
  const controls = () => screen.queryByRole('switch', { name: language.video });
  const finger = { identifier: 0, force: 1, pageX: 5, pageY: 5 };
  // The finger lifts where it came down, so this is a tap. Controls shown already at its end could
  // receive the click that follows.
  fireEvent.touchStart(picture, { touches: [finger], changedTouches: [finger] });
  fireEvent.touchEnd(picture, { touches: [], changedTouches: [finger] });
  expect(controls()).toBeNull();
  fireEvent.click(picture);
  expect(controls()).not.toBeNull();
});

test.each([false, true])('a survey between two videos (%s) lets the player go', (unitHasSurvey) => {
  const source = { uri: 'a', isStream: false, title: '' };
  draw({ ...ended, source, playsOutside: true, isBetween: true }, { unitHasSurvey });
  // Video draws nothing, so its last props are the only trace of what it was told. With a survey,
  // the state's true isBetween must arrive as false.
  const { isBetween, lockScreen } = jest.mocked(Video).mock.lastCall![0];
  expect([isBetween, lockScreen?.canSeek]).toEqual(
    unitHasSurvey ? [false, undefined] : [true, true],
  );
});

test('full screen ends with the player', () => {
  const { unmount } = draw(ended);
  expect(onFullScreen).not.toHaveBeenCalled();
  unmount();
  expect(onFullScreen.mock.calls).toEqual([[false]]);
});
