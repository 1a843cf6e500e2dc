import { hide } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { openUnit } from './openUnit';

const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const screen = { getActivityDetail: jest.fn() };
const activity: ActivityRecord = { id: 1, title: 'Course', completionStatus: 1, successStatus: 1 };

beforeEach(() => {
  jest.useFakeTimers();
  navigate.mockClear();
  store.dispatch(hide());
});
afterEach(() => jest.useRealTimers());

test.each([
  ['an exam', 1, false, false, 'ExamDetail', false],
  ['a task', 4, false, true, 'TaskDetail', false],
  ['a locked task', 4, true, false, undefined, true],
  ['a locked task from the menu', 4, true, true, undefined, false],
  ['another locked unit', 0, true, true, 'UnitDetail', true],
] as const)('%s', (_, unitType, isLocked, fromMenu, route, tellsAtOnce) => {
  const unit = { id: 5, unitType, isLocked, lockReasonText: 'Tomorrow' } as UnitRecord;
  openUnit(unit, { activity, screen, fromMenu });
  expect(navigate.mock.calls[0]?.[0]).toBe(route);
  expect(store.getState().modal.show).toBe(tellsAtOnce);
  jest.advanceTimersByTime(300);
  expect(store.getState().modal.data).toEqual(
    isLocked ? expect.objectContaining({ text: 'Tomorrow' }) : null,
  );
});

test('a completed activity is not congratulated after a visit to one of its units', () => {
  openUnit({ id: 5, unitType: 0 } as UnitRecord, { activity, screen });
  expect(store.getState().activity.congrats[1]).toBe(true);
});
