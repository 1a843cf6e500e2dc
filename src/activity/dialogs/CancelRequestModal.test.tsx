/*
 * Drives the cancel dialog through the store and the registered dialogs, with the network module
 * mocked. Before each test it is opened for activity 7 with two reasons to choose from. The
 * helpers then choose, write and send as a user would, and `answer` has to queue the server's
 * reply before `send` is called.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import * as calls from '@/net/activities';
import { drawPart } from '@/testing/openScreen';
import { activityDialogs } from '.';

jest.mock('@/net/activities');
const server = jest.mocked(calls);

beforeAll(() => registerFeatures([{ dialogs: activityDialogs }]));
beforeEach(async () => {
  // This also drops queued replies that a test left unused, so the reasons must be set again
  // afterwards.
  jest.resetAllMocks();
  const cancelReasons = [
    { reasonID: 3, reasonName: 'On leave' },
    { reasonID: 4, reasonName: 'Taken before' },
  ];
  server.getCancelReasons.mockResolvedValue({ data: { cancelReasons } } as never);
  drawPart();
  await act(async () => void store.dispatch(show(modals.cancelRequest, { activityId: 7 })));
});

const write = (text: string) =>
  fireEvent.change(screen.getByPlaceholderText(language.whyCancel), { target: { value: text } });
const send = () => fireEvent.click(screen.getByText(language.send));
const answer = (activityUserCancel?: { isCancelled: boolean; message: string }) =>
  server.sendCancel.mockResolvedValueOnce({ data: { activityUserCancel } } as never);

async function choose(reason: string) {
  fireEvent.click(await screen.findByRole('combobox'));
  fireEvent.click(screen.getByRole('option', { name: reason }));
}

test('goes out with a reason and a text, as it was written', async () => {
  await choose('Taken before');
  // Blanks alone don't count as a text, so the button does nothing yet.
  write('   ');
  send();
  expect(server.sendCancel).not.toHaveBeenCalled();
  answer({ isCancelled: false, message: 'Ask your manager.' });
  write(' last year ');
  send();
  await screen.findByText('Ask your manager.');
  screen.getByText(language.cancelRequestNotSendedHeader);
  // 4 is the id of the chosen reason, and the blanks around the text are kept.
  expect(server.sendCancel.mock.calls).toEqual([[7, 4, ' last year ']]);
});

test('a failure shows above what was written; once it is sent, the form goes', async () => {
  await choose('On leave');
  write('Back in May');
  const field = screen.getByDisplayValue('Back in May');
  // A reply that says nothing of the outcome is treated as a failure.
  answer(undefined);
  send();
  await screen.findByText(language.unexpectedError);
  fireEvent.click(screen.getByText(language.ok));
  // The very same element, not just an equal text: the form stayed mounted under the error.
  expect(screen.getByDisplayValue('Back in May')).toBe(field);
  expect(screen.getByRole('combobox').textContent).toBe('On leave');

  answer({ isCancelled: true, message: 'Done.' });
  send();
  await screen.findByText('Done.');
  fireEvent.click(screen.getByText(language.ok));
  expect(store.getState().modal.show).toBe(false);
});

test('without reasons the user can ask for them again', async () => {
  // Rejected once only, so the retry gets the reasons set before the test.
  server.getCancelReasons.mockRejectedValueOnce(new Error('down'));
  await act(async () => void store.dispatch(show(modals.cancelRequest, { activityId: 8 })));
  fireEvent.click(await screen.findByText(language.retry));
  await screen.findByRole('combobox');
});
