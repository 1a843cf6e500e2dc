/*
 * Runs the notification list against fake servers, from the tap on a row to the screen it opens,
 * the mark in the store and the report to the server. The helpers open the list with one usable
 * row and tap it, and answers that are held back let a test choose what happens before they
 * arrive. Reports are counted from the requests that reached the fake servers.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { NotificationRecord } from '@/net/records';
import { fakeServers, type Answer } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

registerFeatures([feature]);

const list = '/pushNotification/GetNotifications';
/**
 * The report carries pushUniqueID, 5, and not pushID, 4; the two differ so that a mix-up would
 * show.
 */
const report = '/pushNotification/UpdateClickTime?pushNotificationID=5';
const item = { pushID: 4, pushUniqueID: 5, isSeen: false, groupName: 'Yard' };
const tab = (name: string) =>
  fireEvent.click(screen.getByRole('tab', { name: name.toUpperCase() }));

async function open(entry: Partial<NotificationRecord>, answers: Record<string, Answer> = {}) {
  // Two misshapen entries go first. That the row is later found at index 0 of the store shows that
  // they were dropped.
  const entries = [null, 'odd', { ...item, ...entry }];
  const servers = fakeServers({ [list]: JSON.stringify(entries), [report]: 'true', ...answers });
  openScreen('Notifications');
  await screen.findByText('Yard');
  return servers;
}
const tap = () => act(async () => fireEvent.click(screen.getByText('Yard')));
const reports = ({ arrived }: ReturnType<typeof fakeServers>) =>
  arrived.filter(({ name }) => name === report).length;

/**
 * The same body answers both forms of the request, so a case need not know which one its route
 * sends. With null the request succeeds but names no activity.
 */
const activity = (found: unknown): Record<string, Answer> => {
  const body = JSON.stringify({ activityList: { activity: found } });
  return {
    'activities/GetById?id=7&registerable=true': body,
    'activities?id=7&registerable=true': body,
  };
};
const course = { id: 7, title: 'Cranes' };
/**
 * The last column is the number of reports expected. Type 13 leads to the list of surveys when an
 * activity is named, even one that is not found, and to the survey itself when none is. A row seen
 * before opens as usual but is not reported again.
 */
const cases: [string, Partial<NotificationRecord>, Record<string, Answer>, string, number][] = [
  ['an activity', { pushType: 0, activityID: 7 }, activity(course), 'ActivityDetail', 1],
  ['its comments', { pushType: 17, activityID: 7 }, activity(course), 'ActivityDetail', 1],
  [
    'surveys, also of a lost activity',
    { pushType: 13, activityID: 7 },
    activity(null),
    'SurveyList',
    1,
  ],
  ['a survey', { pushType: 11, activityID: 7, surveyID: 3 }, {}, 'SurveyDetail', 1],
  ['a survey where no activity is named', { pushType: 13, surveyID: 3 }, {}, 'SurveyDetail', 1],
  ['the shared tab', { pushType: 9 }, {}, 'Shared', 1],
  ['what was seen before', { pushType: 9, isSeen: true }, {}, 'Shared', 0],
];
test.each(cases)('a tap opens %s', async (_, entry, answers, route, reported) => {
  const servers = await open(entry, answers);
  await tap();
  await screen.findByText(route);
  expect(store.getState().settings.notifications[0]?.isSeen).toBe(true);
  await waitFor(() => expect(reports(servers)).toBe(reported));
});

// Having no target counts as opened, so such a push is still marked as read and reported once.
test.each([2, null])(
  'a push of type %s opens nothing, is read and changes its tab',
  async (type) => {
    const servers = await open({ pushType: type as number });
    tab(language.new);
    expect(screen.getByTestId('unseen')).toBeTruthy();
    await tap();
    // The row has left the tab of new ones, which is now empty.
    await screen.findByText(language.noNewNotification);
    tab(language.read);
    screen.getByText('Yard');
    expect(screen.queryByTestId('unseen')).toBeNull();
    expect(reports(servers)).toBe(1);
  },
);

/** An answer that comes when it is told to. */
function late() {
  // The executor runs at once, so this placeholder is replaced before late returns.
  let tell = (_answer: Answer) => {};
  const answer = new Promise<Answer>((resolve) => (tell = resolve));
  return { answer, tell: (body: Answer) => act(async () => tell(body)) };
}
const found = (data: object) => JSON.stringify(data);
const ofCourse = 'activities?id=7&registerable=true';

test.each<[string, Partial<NotificationRecord>, string, Answer]>([
  [
    'an activity',
    { pushType: 0, activityID: 7 },
    ofCourse,
    found({ activityList: { activity: course } }),
  ],
  ['a failure', { pushType: 0, activityID: 7 }, ofCourse, { status: 500 }],
  [
    'a group',
    { pushType: 8, groupID: 3 },
    'socialgroups/group?groupID=3',
    found({ Id: 3, UserStatus: 1 }),
  ],
  [
    'a unit',
    { pushType: 18, courseID: 4 },
    '/units?course=4',
    found({ activityList: { unit: { id: 5 } } }),
  ],
])('%s that comes late covers nothing that was begun meanwhile', async (_, entry, name, body) => {
  const { answer, tell } = late();
  const servers = await open(entry);
  // The slow answer is put in after the list has loaded, so that it holds up the tap alone.
  servers.answers[name] = answer;
  await tap();
  // The request must have left before the user moves on; otherwise the test would pass without any
  // late answer.
  expect(servers.arrived.map((request) => request.name)).toContain(name);
  await act(() => NavigationService.navigate('Profile'));
  await tell(body);
  expect(NavigationService.getActiveScreen()).toBe('Profile');
  // Matters for the row with status 500: a failure nobody waits for any more opens no dialog.
  expect(store.getState().modal.show).toBe(false);
});

test('of two taps the last one opens its activity, and the server learns of them once', async () => {
  const [first, second] = [late(), late()];
  const servers = await open({ pushType: 0, activityID: 7 });
  // A fresh answer is set before each tap, so the two requests can be settled one at a time.
  for (const { answer } of [first, second]) {
    servers.answers[ofCourse] = answer;
    await tap();
  }
  const body = found({ activityList: { activity: course } });
  // The first tap is no longer the latest, so its answer opens nothing.
  await first.tell(body);
  expect(NavigationService.getActiveScreen()).toBe('Notifications');
  await second.tell(body);
  expect(NavigationService.getActiveScreen()).toBe('ActivityDetail');
  // The second tap comes from a row that is already marked as read, so the first one alone is
  // reported.
  expect(reports(servers)).toBe(1);
});

test('an activity that is not the user’s is told, and one that can’t be asked for reports nothing', async () => {
  const servers = await open({ pushType: 1, activityID: 7 }, activity(null));
  await tap();
  await screen.findByText(language.userNotRegisteredToCourse);
  // Closing the dialog reloads the list. The fake server still sends isSeen false, so the dot
  // returns and the row can be tapped as unseen once more.
  fireEvent.click(screen.getByRole('button', { name: language.ok }));
  await waitFor(() => expect(screen.queryByText(language.userNotRegisteredToCourse)).toBeNull());
  await waitFor(() => expect(screen.getByTestId('unseen')).toBeTruthy());
  expect(reports(servers)).toBe(1);

  const refused = { status: 500 };
  for (const name of Object.keys(activity(null))) servers.answers[name] = refused;
  await tap();
  await screen.findByRole('button', { name: language.ok });
  expect(screen.queryByTestId('unseen')).toBeNull();
  // The failed tap marked the row as read on the screen, but the count stays at the one report
  // from before.
  expect(reports(servers)).toBe(1);
});

test('a failed load keeps what is there, and without anything offers another try', async () => {
  const servers = fakeServers({ [list]: { status: 500 } });
  openScreen('Notifications');
  const retry = await screen.findByRole('button', { name: language.retry });
  servers.answers[list] = JSON.stringify([item]);
  fireEvent.click(retry);
  await screen.findByText('Yard');

  // Valid JSON but no list, so it counts as a failed load although the request itself succeeds.
  servers.answers[list] = '"busy"';
  act(() => void NavigationService.navigate('Profile'));
  await screen.findByText('Profile');
  act(() => void NavigationService.goBack());
  // The first load, the retry, and the one on coming back.
  await waitFor(() => expect(servers.arrived.filter(({ name }) => name === list)).toHaveLength(3));
  screen.getByText('Yard');
  expect(screen.queryByRole('alert')).toBeNull();
});
