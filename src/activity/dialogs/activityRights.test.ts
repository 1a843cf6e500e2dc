/*
 * Checks both rights against the real store: each case first dispatches the switches it needs, and
 * for assigning also the user, and then calls the function.
 */
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { setUserInfo } from '@/core/store/userInfo';
import { canUserRecommendActivity, showAssignCourseToMyTeamButton } from './activityRights';

/**
 * Turns on the listed codes alone. The cases rely on the dispatch replacing earlier switches: 88
 * by itself must fail although the case before it turned on 321 as well.
 */
const turnOn = (...codes: number[]) =>
  store.dispatch(setCustomizationAfterLogin(codes.map((code) => ({ code, value: '1' }))));
const mayBe = { canRecommendActivity: true };

// Recommending takes both switches and the activity's own flag; the other three cases each lack
// one of them.
test.each([
  [[88, 321], mayBe, true],
  [[88], mayBe, false],
  [[321], mayBe, false],
  [[88, 321], {}, false],
])('with the switches %p, %p can be recommended: %p', (codes, activity, result) => {
  turnOn(...codes);
  expect(canUserRecommendActivity(activity)).toBe(result);
});

// The last three cases are about the end: 2100 is still ahead, 2020 is over, and the year 1 is
// compared like any other date and so is over too.
test.each([
  [true, mayBe, true],
  [false, mayBe, false],
  [true, {}, false],
  [true, { ...mayBe, endDate: '2100-01-01T00:00:00' }, true],
  [true, { ...mayBe, endDate: '2020-01-01T00:00:00' }, false],
  [true, { ...mayBe, endDate: '0001-01-01T00:00:00' }, false],
])('a manager (%p) can assign %p to the team: %p', (isManager, activity, result) => {
  turnOn(347);
  store.dispatch(setUserInfo({ user: { isManager } as never, badges: [] }));
  expect(showAssignCourseToMyTeamButton(activity)).toBe(result);
});
