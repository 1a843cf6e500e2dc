/*
 * Runs the picker screen through its real navigation with the network modules mocked, once for
 * each purpose it serves. The tests tick people, search, press the send button and then check both
 * the request and the message that follows. Each test starts from mocks that were reset and given
 * a default search result, which it may replace before opening the screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import * as requests from '@/net/courseRequests';
import * as net from '@/net/recommendations';
import * as groups from '@/net/socialgroups';
import { getCongratzAwardNotification } from '@/net/users';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import type { PickerParams } from './params';

jest.mock('@/net/courseRequests');
jest.mock('@/net/recommendations');
jest.mock('@/net/socialgroups');
jest.mock('@/net/users');

registerFeatures([feature]);

const meta = (total: number) => ({ total, currentPage: 1, numberOfPages: 1 });
const find = jest.mocked(net.recommendSearch);
const tick = async (name: string) =>
  fireEvent.click(await screen.findByRole('checkbox', { name: new RegExp(name) }));
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const type = (value: string) =>
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });

beforeEach(() => {
  // Resetting also drops the mocked results, so the defaults below have to be set again before
  // every test.
  jest.resetAllMocks();
  jest.mocked(getCongratzAwardNotification).mockResolvedValue({ data: [] } as never);
  find.mockResolvedValue({
    // One id for a person and a group.
    searchResult: [
      { id: 7, type: 1, title: 'Ada' },
      { id: 7, type: 2, title: 'Hikers' },
    ],
    meta: meta(2),
  } as never);
});

/**
 * Each row holds a name, the parameters, the expected success text and the id to be sent. The text
 * is a function, so language is read when the test runs and not when the table is built.
 */
const recommended: [string, PickerParams, () => string, number][] = [
  [
    'a group',
    { forSocialgroup: true, groupID: 5, socialgroupObjectID: 55 },
    () => language.socialgroupRecommended,
    55,
  ],
  [
    'an activity',
    { forActivity: true, objectID: 9, courseID: 9 },
    () => language.activityRecommended,
    9,
  ],
  ['content', { objectID: 8, courseID: 3 }, () => language.contentRecommended, 8],
];

test.each(recommended)(
  '%s is recommended once, to all who were chosen',
  async (_, params, done, id) => {
    jest.mocked(net.recommend).mockResolvedValue({} as never);
    openScreen('Recommend', { forRecommend: true, ...params });
    await tick('Ada');
    type('hik');
    // Waits for the second search, so that the next tick falls on the new list. "hik" has three
    // letters, just enough to be sent as a keyword.
    await waitFor(() => expect(find).toHaveBeenCalledTimes(2));
    expect(find.mock.lastCall?.[0]).toBe('hik');
    await tick('Hikers');
    // The count is 2 although both have the id 7: the selection tells them apart by type, and Ada
    // stays chosen after the search.
    const button = screen.getByRole('button', { name: `${language.recommendToChosenOnes} (2)` });
    // The second click comes at once, before the screen is gone, and must not send again.
    fireEvent.click(button);
    fireEvent.click(button);
    await screen.findByText(done());
    expect(net.recommend).toHaveBeenCalledTimes(1);
    // The objects sent also carry referenceID as undefined, which this matcher treats as absent.
    expect(net.recommend).toHaveBeenCalledWith(id, [
      { id: 7, type: 1 },
      { id: 7, type: 2 },
    ]);
    // The search field is gone because the screen closes on sending, so the success text appears
    // on whatever lies beneath it.
    expect(screen.queryByRole('textbox')).toBeNull();
  },
);

test('two letters bring back everybody', async () => {
  openScreen('Recommend', { forRecommend: true, courseID: 3 });
  await screen.findByText('Ada');
  type('ad');
  await waitFor(() => expect(find).toHaveBeenCalledTimes(2));
  // The short keyword is replaced by an empty one, and the search still runs: from 0, 30 at a
  // time, not for a group, about course 3.
  expect(find).toHaveBeenLastCalledWith('', 0, 30, false, 3);
});

test('a manager requests a course, first for those who report to them directly', async () => {
  const users = [{ ID: 4, name: 'Ada', surname: 'Tan' }];
  const load = jest.mocked(requests.requestForEmployeesSearch);
  load.mockResolvedValue({ users, meta: meta(1) } as never);
  // An empty rejection has no response to quote, so the general error text is expected below.
  jest.mocked(requests.requestForEmployees).mockRejectedValue({});
  openScreen('Recommend', { forRequestForEmployees: true, objectID: 3, courseID: 3 });
  await tick('Ada Tan');
  await tick(language.bringOnlyLevelOneEmployees);
  // The fifth argument is isDirect. It is true for the first load because the option starts
  // ticked, and false after the click unticks it.
  await waitFor(() => expect(load.mock.calls.map((call) => call[4])).toEqual([true, false]));
  press(/\(1\)/);
  await screen.findByText(language.unexpectedError);
  expect(requests.requestForEmployees).toHaveBeenCalledWith(3, [4], '');
});

// A plain string from the server is shown as it is; an object gives no text, so the general error
// is expected.
test.each([
  ['Already there.', 'Already there.'],
  [{ Message: 'x' }, undefined],
])('who can’t be invited: the server says %j', async (data, shown) => {
  const Members = [{ id: 4, name: 'Ada' }];
  const load = jest.mocked(groups.getNonmembersList);
  load.mockResolvedValue({ Members });
  jest.mocked(groups.inviteToGroup).mockRejectedValue({ response: { status: 409, data } });
  openScreen('Recommend', { forInviteToGroup: true, idOfTheSocialGroupToBeProcessed: 5 });
  await tick('Ada');
  // The next search finds nobody, yet the button still counts Ada, because the selection doesn't
  // depend on the listed entries.
  load.mockResolvedValue({ Members: [] });
  type('zoe');
  await screen.findByText(language.couldntFindWhatYouSearched);
  await act(async () => press(/\(1\)/));
  await screen.findByText(shown ?? language.unexpectedError);
  expect(groups.inviteToGroup).toHaveBeenCalledWith(5, [4]);
});
