/*
 * Opens the dialog through the store, as the app does, presses one entry and compares the calls
 * that both functions got.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

// The dialog is found by its key among the registered features, so this must come before show.
beforeAll(() => registerFeatures([feature]));

// Each list holds the calls expected: [[]] is one call without arguments, so the press event must
// not be handed on, and [] is no call.
test.each([
  ['adjust', [[]], []],
  ['delete', [], [['']]],
  ['cancel', [], []],
] as const)('"%s" does only what it says, and closes the dialog', async (key, edits, deletions) => {
  const [changeFunc, deleteFunc] = [jest.fn(), jest.fn()];
  drawPart();
  act(() => void store.dispatch(show(modals.editOrDelete, { changeFunc, deleteFunc })));
  await press(language[key]);
  expect([changeFunc.mock.calls, deleteFunc.mock.calls]).toEqual([edits, deletions]);
  // Closing may take a moment, hence the wait.
  await waitFor(() => expect(screen.queryByText(language[key])).toBeNull());
});
