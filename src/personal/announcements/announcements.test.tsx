/*
 * Plays the announcement screens against faked server answers and checks what the user sees and
 * what stays in the store. A test sets the answers under the names of the requests, opens a screen
 * and presses buttons by their labels. `servers.answers` may be changed between two presses, so
 * the same request can fail first and succeed later. New texts are awaited, since they appear
 * after an asynchronous answer.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { hide } from '@/core/modal';
import { store } from '@/core/store';
import { setActivityAnnouncements } from '@/core/store/activityAnnouncement';
import type { AnnouncementRecord } from '@/net/records';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

registerFeatures([feature]);

const hoursFromNow = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
/**
 * Taken once as the module loads: the window reaches an hour to each side of that moment, so an
 * announcement with these dates is running during the tests.
 */
const current = { startDate: hoursFromNow(-1), endDate: hoursFromNow(1) };
/**
 * `more` is spread last and so wins over the defaults, dates included: `of(2, past)` has the id 2
 * but a window that is over.
 */
const of = (id: number, more: Partial<AnnouncementRecord> = {}): AnnouncementRecord => ({
  ...{ id, title: `Rule ${id}`, body: `Text ${id}`, ...current, ...more },
});
const button = (name: string) => screen.findByRole('button', { name });
/**
 * The tab must be on the screen already, as `getByRole` throws instead of waiting. Its name is
 * looked up in capitals.
 */
const tab = (name: string) =>
  fireEvent.click(screen.getByRole('tab', { name: name.toUpperCase() }));

test('a confirmed announcement is marked; a failed confirmation is told and can be repeated', async () => {
  const past = { startDate: hoursFromNow(-9), endDate: hoursFromNow(-8) };
  // A null entry, a running announcement, one that ended eight hours ago, and one without an end
  // whose approval arrives as 0 instead of false.
  const list = [
    null,
    of(1, { canBeApproved: true }),
    of(2, past),
    { ...of(3), endDate: null, approved: 0 },
  ];
  const servers = fakeServers({ announcements: JSON.stringify(list) });
  openScreen('Announcements');
  await screen.findByText('Rule 1');
  expect(screen.queryByText('Rule 2')).toBeNull();
  tab(language.all1);
  screen.getByText('Rule 3');
  fireEvent.click(screen.getByText('Rule 2'));
  await screen.findByText('Text 2');
  // What has ended can still be read, but no longer confirmed.
  expect(screen.queryByRole('button', { name: language.ok })).toBeNull();
  await press(language.back);

  // The first confirmation meets a 500. The press on `ok` answers the message about it; the
  // successful round below does without that press.
  servers.answers['notifications/1'] = { status: 500 };
  fireEvent.click(await screen.findByText('Rule 1'));
  await press(language.iReadAndConfirmed);
  await press(language.ok);
  expect(screen.queryByTestId('approved')).toBeNull();

  servers.answers['notifications/1'] = 'true';
  fireEvent.click(await screen.findByText('Rule 1'));
  await press(language.iReadAndConfirmed);
  await screen.findByTestId('approved');
  tab(language.confirmed);
  // Rule 1 alone counts as confirmed: the 0 in `approved` of Rule 3 must not be taken for a yes.
  expect(screen.getAllByText(/^Rule/)).toHaveLength(1);
});

/**
 * The entries go to the store before the screen opens, and to the screen as its parameters. The
 * store's copy is the one that `left` reads.
 */
const openChain = (entries: AnnouncementRecord[]) => {
  store.dispatch(setActivityAnnouncements(entries));
  openScreen('Announcement', { itemFromActivity: entries, index: 0, willBeBackIcon: false });
};
const left = () => store.getState().activityAnnouncement.announcements.map(({ id }) => id);

test('the announcements of an activity follow one another; only the server’s yes takes one away', async () => {
  const servers = fakeServers({ 'notifications/2': { status: 500 } });
  openChain([of(1), of(2, { notContinueWithoutApprove: true }), of(3)]);
  await screen.findByText('Text 1');
  await press(language.cancel);
  await screen.findByText('Text 2');
  // Entry 2 has `notContinueWithoutApprove`, so it offers no way past it, unlike entry 1, which
  // was just passed with `cancel`.
  expect(screen.queryByRole('button', { name: language.cancel })).toBeNull();
  await press(language.ok);
  await screen.findByText(language.unexpectedError);
  expect(left()).toEqual([1, 2, 3]);
  // The message and the screen beneath it can both have a button named `ok`. With two, the second
  // is pressed; with one, `dismiss` is undefined and the first is taken.
  const [confirm, dismiss] = await screen.findAllByRole('button', { name: language.ok });
  await act(async () => fireEvent.click(dismiss ?? confirm!));

  servers.answers['notifications/2'] = 'true';
  // The message has to be gone before the next press, or the name `ok` could still fit its button
  // too.
  await waitFor(() => expect(screen.queryByText(language.unexpectedError)).toBeNull());
  await press(language.ok);
  await screen.findByText('Text 3');
  // 2 went with the server's 'true', while 1 was merely passed over with `cancel` and stays.
  expect(left()).toEqual([1, 3]);
  await press(language.cancel);
  await waitFor(() => expect(screen.queryByText('Text 3')).toBeNull());
  expect(left()).toEqual([1, 3]);
  expect(servers.arrived.some(({ name }) => name === 'notifications/3')).toBe(false);
});

test('what must be read follows in one screen, which closes behind the last', async () => {
  const must = { annID: 7, name: 'First', message: 'One', mustApprove: true };
  const next = { annID: 8, name: 'Second', message: 'Two' };
  const queue = 'queue?include=announcement';
  // The null entry and the one with null parameters must be skipped, so that 8 follows 7.
  const servers = fakeServers({
    'notifications/7': 'true',
    'notifications/8': 'true',
    [queue]: JSON.stringify([null, { parameters: null }, { parameters: next }]),
  });
  openScreen('CompulsoryAnnouncement', { item: { ...must, mustReadBeforeClose: true } });
  await screen.findByText('One');
  expect(screen.queryByRole('button', { name: language.back })).toBeNull();
  await press(language.iReadAndConfirmed);
  await screen.findByText('Two');
  // The second announcement lacks `mustReadBeforeClose`, so it can be left, and lacks
  // `mustApprove`, so its button is `ok`.
  await button(language.back);
  // Emptied before the press: with nothing to follow 8, the screen closes.
  servers.answers[queue] = '[]';
  await press(language.ok);
  await waitFor(() => expect(screen.queryByText('Two')).toBeNull());
});

/**
 * A refusal alone doesn't tell whether the user has confirmed already. The tests pair it with a
 * queue or a list that settles the question.
 */
const refused = { status: 404, body: 'No such announcement.' };

test('what was confirmed elsewhere gives way to the next; what is confirmed in vain holds nobody', async () => {
  const must = (annID: number) => ({
    ...{ annID, name: `Rule ${annID}`, message: `Text ${annID}`, mustReadBeforeClose: true },
  });
  // The queue names 8 both times. After 7 is refused, 7 isn't in it, so the screen moves on to 8.
  // After 8 is refused, 8 is still in it, so that is a real failure.
  fakeServers({
    'notifications/7': refused,
    'notifications/8': refused,
    'queue?include=announcement': JSON.stringify([{ parameters: must(8) }]),
  });
  openScreen('CompulsoryAnnouncement', { item: must(7) });
  await screen.findByText('Text 7');
  await press(language.ok);
  await screen.findByText('Text 8');
  expect(screen.queryByRole('button', { name: language.back })).toBeNull();
  await press(language.ok);
  await screen.findByText(language.unexpectedError);
  // Closes the message through the store, without having to tell two `ok` buttons apart.
  await act(async () => store.dispatch(hide()));
  await press(language.back);
  await waitFor(() => expect(screen.queryByText('Text 8')).toBeNull());
});

test('an activity goes on behind an announcement that was confirmed elsewhere', async () => {
  const chain = [of(1, { notContinueWithoutApprove: true }), of(2)];
  // The list marks 1 as approved, so its refusal counts as settled: 1 leaves the store and 2 comes
  // up.
  fakeServers({
    'notifications/1': refused,
    'announcements?forActivities=true': JSON.stringify([of(1, { approved: true }), of(2)]),
  });
  openChain(chain);
  await screen.findByText('Text 1');
  await press(language.ok);
  await screen.findByText('Text 2');
  expect(left()).toEqual([2]);
});

test('a confirmation that the server has already is shown in the list', async () => {
  const servers = fakeServers({
    announcements: JSON.stringify([of(1)]),
    'notifications/1': refused,
  });
  openScreen('Announcements');
  fireEvent.click(await screen.findByText('Rule 1'));
  // Changed after the list has been shown, so the mark can come only from asking again once the
  // confirmation is refused.
  servers.answers.announcements = JSON.stringify([of(1, { approved: true })]);
  await press(language.ok);
  await screen.findByTestId('approved');
  expect(screen.queryByText(language.unexpectedError)).toBeNull();
});
