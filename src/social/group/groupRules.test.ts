/*
 * Checks who may act in a group, and how the cover follows a run of scroll positions.
 */
import { actuatedNormalize } from '@/core/ui';
import { canMakeOperation, showsCover } from './groupRules';

test.each([
  [1, false, false, true],
  [1, true, false, false],
  [1, true, true, true],
  [4, false, false, false],
  [-1, false, true, false],
])('status %i, only managers act: %s, manager: %s', (UserStatus, only, IsUserManager, may) =>
  expect(canMakeOperation({ UserStatus, OnlyManagersCanMakeOperation: only, IsUserManager })).toBe(
    may,
  ),
);

test('the cover folds further down than it unfolds, and never above a short wall', () => {
  // Passes each answer on to the next call, as the screen does with its state.
  const follow = (contentHeight: number, ...offsets: number[]) => {
    let isShown = true;
    return offsets.map(
      (offset) => (isShown = showsCover(isShown, { offset, height: 600, contentHeight })),
    );
  };
  // One below the first limit, right on it, and one past the second.
  const room = actuatedNormalize(130);
  const [top, between, deep] = [room + 49, room + 50, 2 * room + 101];
  expect(follow(9000, top, between, deep, between, top)).toEqual([true, true, false, false, true]);
  // Here 600 + room + 100 equals the content's height, which is not enough to fold.
  expect(follow(700 + room, between, deep)).toEqual([true, true]);
});
