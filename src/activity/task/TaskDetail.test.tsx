/*
 * Opens the whole task screen on a spied REST client and uses it as a user would: loading with
 * failures, leaving with an unsaved answer, sending, and completing. `answer` sets what each later
 * `get` gives until it is called again, so a test changes it before the step that loads. Replies
 * to `put` and `post` are queued one at a time.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { restApi } from '@/net/rest';
import type { UnitRecord } from '@/net/records';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));

const get = jest.spyOn(restApi, 'get');
const put = jest.spyOn(restApi, 'put');
const post = jest.spyOn(restApi, 'post');
const getActivityDetail = jest.fn(async () => undefined);

const task = { title: 'Safety walk', completionType: 1 as const };
/**
 * `id` and `unitID` differ so that a mix-up shows: the answer is sent for unit 5, while the
 * activity is asked for with 105.
 */
const unit = { id: 5, unitID: 105, activity: 1, completionStatus: 5, task } as UnitRecord;
/**
 * Has odd values among the good ones, such as a null unit, a null attachment and a text for
 * `users`, and the screen has to cope with them. `fields` comes last and can replace any of it.
 */
const detail = (userUnit: object | null, fields: object = {}) => ({
  units: [{ ...unit, startDate: '2020-01-01T00:00:00', endDate: '2090-01-01T00:00:00' }, null],
  tasks: [task],
  taskTypes: null,
  attachments: [null, { id: 9, attachmentName: 'plan.txt', fileType: 'text/plain' }],
  users: 'none',
  userUnit: userUnit && { id: 7, unit: 5, user: 3, ...userUnit },
  ...fields,
});
const answer = (data: unknown) => get.mockResolvedValue({ data } as never);
const open = () => openScreen('TaskDetail', { unit, getActivityDetail });
const pressTab = async (name: string) =>
  fireEvent.click(await screen.findByRole('tab', { name: name.toUpperCase() }));
const field = () =>
  screen.findByPlaceholderText<HTMLTextAreaElement>(language.taskDescriptionPlaceholder!);
const write = async (value: string) => fireEvent.change(await field(), { target: { value } });
const question = () => screen.findByText(language.TaskSendedAreYouSureModalText!);

beforeAll(() => registerFeatures([feature]));
// Forgets the calls, which the count of `put` calls relies on, but keeps the answers that were
// set.
beforeEach(() => void jest.clearAllMocks());

test('a task that can’t be loaded says so, and comes with the next try', async () => {
  get.mockRejectedValue({ noInternet: true });
  open();
  await screen.findByText(language.internetError);
  // The title is there although loading failed, because it comes from the unit handed to the
  // screen.
  await screen.findByText('Safety walk');
  // A request that succeeds without a record counts as an error too.
  answer(null);
  await press(language.retry);
  await screen.findByText(language.unexpectedError);
  answer(detail(null));
  await press(language.retry);
  await waitFor(() => expect(screen.queryByText(language.unexpectedError)).toBeNull());
  // Nothing can be handed in yet.
  await pressTab(language.sended!);
  await screen.findByText(language.unexpectedError);
});

test('an unsaved answer is lost only when the user agrees', async () => {
  answer(detail({ description: null }));
  open();
  await pressTab(language.sended!);
  await write('Gate 3');
  // A change of tab, the back button and navigation from elsewhere must each ask first. Refusing
  // leaves the text in place, so the next way starts from the same state.
  const ways = [
    () => pressTab(language.about),
    () => press(language.back),
    // As a link or a push does.
    () => act(async () => void NavigationService.navigate('Home')),
  ];
  for (const leave of ways) {
    await leave();
    await question();
    await press(language.downloadCancel);
    expect((await field()).value).toBe('Gate 3');
  }
  // It has to be cancelable, or `defaultPrevented` would stay false whatever the screen does.
  const closing = new Event('beforeunload', { cancelable: true });
  dispatchEvent(closing);
  expect(closing.defaultPrevented).toBe(true);

  // The session has ended and begins anew.
  await act(async () => NavigationService.reset({ index: 0, routes: [{ name: 'App' }] }));
  await act(async () => void NavigationService.navigate('TaskDetail', { unit, getActivityDetail }));
  // No tab was pressed: the unsaved answer outlived the screen and opens its tab by itself.
  expect((await field()).value).toBe('Gate 3');

  // The field is back to what the record holds, an empty answer, so nothing is unsaved and closing
  // goes through.
  await write('');
  const calm = new Event('beforeunload', { cancelable: true });
  dispatchEvent(calm);
  expect(calm.defaultPrevented).toBe(false);

  await write('Gate 3');
  await press(language.back);
  await question();
  await press(language.yes);
  await waitFor(() => expect(NavigationService.getActiveScreen()).not.toBe('TaskDetail'));
  await act(async () => void NavigationService.navigate('TaskDetail', { unit, getActivityDetail }));
  await pressTab(language.sended!);
  // Agreeing has thrown the text away, so it doesn't return with the new screen.
  expect((await field()).value).toBe('');
});

test('what is sent is what stands there; what changes meanwhile has yet to be sent', async () => {
  // No attachment has the id 404, so just 9 is sent back below. The break tag becomes a line break
  // in the field.
  answer(detail({ description: 'One<br />two', files: [9, 404] }));
  open();
  await pressTab(language.sended!);
  await press(language.fix);
  expect((await field()).value).toBe('One\ntwo');
  await write('One');
  put.mockRejectedValueOnce({});
  await press(language.updateAndSend!);
  await screen.findByText(language.unexpectedError);
  await press(language.ok);
  expect((await field()).value).toBe('One');

  // Keeps the request open until the test calls `reply`. A promise runs its function at once, so
  // `reply` is the real resolver before the button is pressed.
  let reply = (_: unknown) => {};
  put.mockReturnValueOnce(new Promise((resolve) => (reply = resolve)) as never);
  await press(language.updateAndSend!);
  await press(language.updateAndSend!);
  // One failed request and one under way make two; the second press during the wait must send
  // nothing.
  expect(put).toHaveBeenCalledTimes(2);
  expect(put).toHaveBeenLastCalledWith('/userUnits/7', {
    userUnit: { description: 'One', files: [9], unit: 5, user: 3 },
  });
  // Typed after `One` went out. The reloaded record says `One` and the field `One, three`, so
  // leaving has to ask.
  await write('One, three');
  answer(detail({ description: 'One', files: [9] }));
  await act(async () => reply({ data: null }));
  await pressTab(language.about);
  await question();
  await press(language.yes);
});

test('a completed task offers to take that back; a refusal is told', async () => {
  answer(detail({}));
  open();
  // The request itself succeeds; the 0 in it is the refusal, and must be told like an error.
  post.mockResolvedValueOnce({ data: 0 } as never);
  await press(language.complete!);
  await screen.findByText(language.unexpectedError);
  await press(language.ok);

  post.mockResolvedValueOnce({ data: 1 } as never);
  const [first] = detail({}).units;
  // Set before the press, so that loading after the completion finds the task completed.
  answer(detail({}, { units: [{ ...first, completionStatus: 1 }] }));
  await press(language.complete!);
  await screen.findByText(language.completedTask!);
  expect(getActivityDetail).toHaveBeenCalledWith(1, false, false, null, 105);
  await press(language.continue);
  await screen.findByRole('button', { name: language.takeBack });
});
