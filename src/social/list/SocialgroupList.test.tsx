/*
 * Checks the group list from its small text helpers up to the opened screen, with the network
 * module, the survey check and the awards replaced by automatic mocks. Each screen test sets what
 * the server will answer, opens the screen and acts on it. Some swap the answer just before an
 * action, so that what appears next can only come from the reload after it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store } from '@/core/store';
import { setSSOParameters } from '@/core/store/parametersCameFromSSO';
import type { GroupEntry } from '@/net/records';
import { groupEntry, groupList } from '@/net/records/social';
import { read, type Sent } from '@/net/schema';
import * as net from '@/net/socialgroups';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import { memberCountText, postingRate, wayIn } from './groupFacts';

jest.mock('@/net/socialgroups');
jest.mock('@/core/session/compulsorySurvey');
jest.mock('@/core/session/awards');

const server = jest.mocked(net);
/**
 * Fields that are given win over these defaults, which describe a group that the user isn't in but
 * can join: status -1 with registration 2 makes wayIn answer 'join'.
 */
const sent = (fields: Sent<GroupEntry> = {}): Sent<GroupEntry> => ({
  ...{ Id: 1, Title: 'Hikers', UserStatus: -1, RegistrationStatus: 2, IsContentPublic: true },
  ...fields,
});
const group = (fields?: Sent<GroupEntry>) => read(groupEntry, sent(fields))!;
const answer = (GroupList: unknown[], CanCreateNewGroup = false) =>
  ({ data: read(groupList, { GroupList, CanCreateNewGroup }) }) as never;

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  // This also removes the answers set with mockResolvedValue, so the defaults have to be set again
  // after it.
  jest.resetAllMocks();
  // The screen calls catch on the result of the survey check, so the mock must return a promise; a
  // bare mock returns undefined and would throw on focus.
  jest.mocked(controlOfSurveyAndNavigate).mockResolvedValue(undefined as never);
  server.getSocialgroups.mockResolvedValue(answer([]));
  server.getSocialgroupsAll.mockResolvedValue(answer([group()]));
});

const tabNamed = (name = '') => screen.findByRole('tab', { name: name.toUpperCase() });
const showAll = async () => fireEvent.click(await tabNamed(language.allGroups));
const isShown = (name: string) =>
  waitFor(() => expect(NavigationService.getActiveScreen()).toBe(name));

// Zero takes the singular, because the plural begins only above 1.
test.each([
  [0, '0 Person'],
  [1, '1 Person'],
  [2, '2 People'],
])('%i members are called %s', (MemberCount, text) =>
  expect(memberCountText(group({ MemberCount }))).toBe(text),
);

// The spans are tried from month to day, and the first average that is neither zero nor 20 or more
// is used. With [25, 5, 1] the month is too large, so the week gives 5; with [90, 30, 40] the week
// is too large as well, and the day is taken without a limit. Averages are rounded before they are
// compared, so 0.04 counts as zero.
test.each([
  [[5, 1, 1], '• Monthly 5 posts'],
  [[25, 5, 1], '• Weekly 5 posts'],
  [[0, 0, 3], '• Daily 3 posts'],
  [[90, 30, 40], '• Daily 40 posts'],
  [[3.14159265, 1, 1], '• Monthly 3.1 posts'],
  [[0.04, 0.01, 0], ''],
  [[0, 0, 0], ''],
])('posts by month, week and day %j read "%s"', ([monthly, weekly, daily], text) => {
  const Stats = { MonthlyPostAvg: monthly, WeeklyPostAvg: weekly, DailyPostAvg: daily };
  expect(postingRate(group({ Stats }))).toBe(text);
});

// An invitation is looked at before the registration, so [0, 3] gives 'answer', while registration
// 0 stops both waiting and joining.
test.each([
  [0, -1, undefined],
  [0, 4, undefined],
  [0, 3, 'answer'],
  [1, 3, 'answer'],
  [1, 4, 'wait'],
  [2, -1, 'join'],
  [2, 1, undefined],
] as const)('registration %i and status %i lead in by: %s', (RegistrationStatus, UserStatus, way) =>
  expect(wayIn({ RegistrationStatus, UserStatus })).toBe(way),
);

test('own groups open, with what is new in them; broken entries are left out', async () => {
  const own = group({ UserStatus: 1, NotificationCount: 21, MemberCount: 3 });
  server.getSocialgroups.mockResolvedValue(answer([null, own, { Title: {} }], true));
  openScreen('SocialgroupList');
  // The 21 notifications of the group are one more than the badge writes out.
  await screen.findByText('20+');
  screen.getByText('3 People');
  screen.getByText(language.createNewGroup);
  fireEvent.click(screen.getByText('Hikers'));
  await isShown('SocialgroupContent');
});

test('whoever joins sees what has become of it; a refusal changes nothing', async () => {
  openScreen('SocialgroupList');
  await showAll();
  const join = () => fireEvent.click(screen.getByRole('button', { name: 'Join: Hikers' }));
  await screen.findByText('Hikers');
  // Only the first join is refused. The second gets undefined from the reset mock, which doesn't
  // reject, so the reload after it can run.
  server.joinSocialgroup.mockRejectedValueOnce(new Error('refused'));
  join();
  await screen.findByText(language.unexpectedError);
  fireEvent.click(screen.getByText(language.ok));

  const asked = group({ UserStatus: 4, RegistrationStatus: 1 });
  server.getSocialgroupsAll.mockResolvedValue(answer([asked]));
  join();
  await screen.findByText(language.waitForApproval);
  fireEvent.click(screen.getByText('Hikers'));
  await screen.findByText(language.contentVisibleToMembers2);
});

test('an invitation that is declined is gone', async () => {
  server.getSocialgroupsAll.mockResolvedValue(answer([group({ Id: 7, UserStatus: 3 })]));
  openScreen('SocialgroupList');
  await showAll();
  const decline = await screen.findByRole('button', { name: `${language.decline}: Hikers` });
  // Swapped after the invitation is on screen and before it is declined, so the join button can
  // only come from the reload.
  server.getSocialgroupsAll.mockResolvedValue(answer([group({ Id: 7 })]));
  fireEvent.click(decline);
  await screen.findByRole('button', { name: 'Join: Hikers' });
  // Declining goes out through the same call as leaving, once and with the group's Id.
  expect(server.leaveSocialgroup.mock.calls).toEqual([[7]]);
});

test('a list that fails can be asked for again', async () => {
  server.getSocialgroupsAll.mockRejectedValueOnce(new Error('down'));
  openScreen('SocialgroupList');
  await showAll();
  fireEvent.click(await screen.findByText(language.retry));
  await screen.findByText('Hikers');
});

test('a sign-in link opens its group without a test, and leads back to all groups', async () => {
  // The default status of -1 makes this a group that the user isn't in, which is what moves the
  // screen to the tab of all groups.
  const closed = { ...group({ Id: 7, IsContentPublic: false }), ObjectId: 8 };
  server.getSocialgroupDetail.mockResolvedValue({ data: closed } as never);
  store.dispatch(setSSOParameters({ target: 'group', groupID: '7' }));
  openScreen('SocialgroupList');
  await isShown('SocialgroupContent');
  // Cleared before the navigation, so coming back doesn't open the group again.
  expect(store.getState().parametersCameFromSSO.groupID).toBeNull();
  await act(async () => void NavigationService.goBack());
  expect((await tabNamed(language.allGroups)).getAttribute('aria-selected')).toBe('true');
});
