/*
 * Drives useSequentialPlay together with useSelection, under fake timers, through the calls that a
 * player and a completion report make. A unit gives way to the next when it has both ended and
 * been released, and then a pause runs out. The tests withhold, reorder or cancel one of these and
 * look at which unit is selected and whether it starts by itself.
 */
import { act, renderHook } from '@testing-library/react';
import type { UnitRecord } from '@/net/records';
import { useSelection } from '../slot/useSelection';
import { useSequentialPlay } from './useSequentialPlay';

/**
 * Reports name the unitID (101 for unit 1), while selection and play compare the id, so the two
 * must differ for a mix-up to show.
 */
const unit = (id: number, contentFormat: number) =>
  ({ id, unitID: id + 100, unitType: 0, course: { contentFormat } }) as UnitRecord;
const units = [unit(1, 2), unit(2, 4), unit(3, 5), unit(4, 2)];

const leaveFullscreen = jest.fn();

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function watch(first: number) {
  const { result } = renderHook(() => {
    const selection = useSelection({});
    return { selection, play: useSequentialPlay({ units, selection, leaveFullscreen }) };
  });
  const now = () => result.current;
  act(() => now().selection.select(units[first - 1]!));
  // Sets from to the selected unit, without which there is no next one. The selection has to be
  // rendered first, because the handler reads it.
  act(() => now().play.video.handleSequentialUnits!());
  return {
    now,
    shown: () => [now().selection.unit?.id, now().play.video.autoStart],
    ends: () =>
      act(() => {
        // Takes back any earlier release, so only a released() after ends() counts.
        now().play.hold(now().selection.unit!.unitID);
        now().play.video.handleAutoStartNextUnitTriggerForSequentialPlay!();
      }),
    released: () => act(() => now().play.moveOn(now().selection.unit!.unitID)),
    wait: () => act(() => jest.advanceTimersByTime(500)),
  };
}

test('a podcast after a video starts by itself, a document is only selected', () => {
  const { now, shown, ends, released, wait } = watch(1);
  expect(now().play.video.hasSequentialNextUnit).toBe(true);
  ends();
  wait();
  expect(shown()).toEqual([1, false]);
  released();
  expect(shown()).toEqual([1, false]);
  wait();
  expect(shown()).toEqual([2, true]);

  // Needed again for the podcast, because goOn replaced the whole play state and from went with
  // it.
  act(() => now().play.video.handleSequentialUnits!());
  expect(now().play.video.hasSequentialNextUnit).toBe(false);
  released();
  ends();
  wait();
  expect(shown()).toEqual([2, true]);
  expect(leaveFullscreen).not.toHaveBeenCalled();
  released();
  wait();
  expect(leaveFullscreen).toHaveBeenCalled();
  expect(shown()).toEqual([3, false]);
});

// The timer is already running here; each of the three calls reaches forget, which clears it.
test.each<[string, (play: ReturnType<typeof useSequentialPlay>) => void]>([
  ['a tap', ({ cancel }) => cancel()],
  ['a survey', ({ surveyOpens }) => surveyOpens(101)],
  ['a replay', ({ video }) => video.handleSequentialUnits!()],
])('%s stops it in the last moment', (_, stop) => {
  const { now, shown, ends, released, wait } = watch(1);
  ends();
  released();
  act(() => stop(now().play));
  wait();
  expect(shown()).toEqual([1, false]);
});

// endWaits drops the older release but notes the end, so the next moveOn completes the pair
// without a second end.
test('an end that is delivered late leads to the next unit then, not by an older report', () => {
  const { now, shown, released, wait } = watch(1);
  released();
  act(() => now().play.video.endWaits!());
  wait();
  expect(shown()).toEqual([1, false]);
  act(() => now().play.hold(101));
  released();
  wait();
  expect(shown()).toEqual([2, true]);
});

test('what follows from the report of the unit before leaves the selected one alone', () => {
  const { now, shown, ends, released, wait } = watch(2);
  act(() => now().play.surveyOpens(101));
  expect(now().play.video.unitHasSurvey).toBe(false);
  ends();
  act(() => now().play.moveOn(101));
  wait();
  expect(shown()).toEqual([2, false]);
  released();
  wait();
  expect(shown()).toEqual([3, false]);
});

test('a report from the middle of a video moves nothing, nor does the end of the last', () => {
  const { shown, ends, released, wait } = watch(4);
  released();
  wait();
  ends();
  released();
  wait();
  expect(shown()).toEqual([4, false]);
});
