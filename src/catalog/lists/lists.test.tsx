/*
 * Tests the catalogue's list screens by opening them with the network modules mocked, typing,
 * pressing cards and going back, then checking what is on the screen and which requests went out.
 * Two smaller parts, the reporter of seen suggestions and the rule for showing likes, are called
 * directly without a screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import * as collections from '@/net/collections';
import * as home from '@/net/homeLists';
import type { ObjectListItem } from '@/net/records';
import { recommendationView } from '@/net/suggestions';
import { sendClickUserLog } from '@/net/usageLogs';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import { seenReporter } from './seenReporter';
import { showsLikes } from './showsLikes';

jest.mock('@/net/collections');
jest.mock('@/net/homeLists');
jest.mock('@/net/suggestions');
jest.mock('@/net/usageLogs');
// A plain function rather than a jest.fn, so the reset before each test leaves it working.
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));

registerFeatures([feature]);
// Resetting drops the prepared replies as well as the recorded calls, so each test has to set up
// the answers it needs.
beforeEach(() => void jest.resetAllMocks());

const reply = (data: object) => ({ data }) as never;
const success = (data: unknown, more: object = {}) => ({ isSuccess: true, data, ...more }) as never;
/**
 * Replaces the whole text of the field at once; it doesn't add letters to what is there.
 */
const type = (text: string) =>
  fireEvent.change(screen.getByPlaceholderText(language.search), { target: { value: text } });

/**
 * The total stays 2 even for an empty batch, as it counts the collection and not the page.
 */
const unitsReply = (entries: object[]) =>
  reply({ collectionUnits: { entries, received: entries.length }, meta: { total: 2 } });

test('a collection whose header is refused shows its units; tasks open nothing', async () => {
  jest.mocked(collections.getCollectionDetail).mockRejectedValue({});
  const units = [
    { id: 1, objectID: 91, unitType: 0, course: { title: 'Lifting', contentFormat: 2 } },
    { id: 2, objectID: 92, unitType: 4, task: { title: 'Write a report' } },
  ];
  // The first request gets both units and later ones an empty batch, so asking for more can't show
  // them twice.
  jest
    .mocked(collections.getCollectionDetaiUnilList)
    .mockResolvedValueOnce(unitsReply(units))
    .mockResolvedValue(unitsReply([]));
  openScreen('CollectionDetail', { collectionData: { referenceID: 7 } });
  // The press on the task comes first, so the check that nothing was logged isn't disturbed by the
  // click on the course.
  fireEvent.click(await screen.findByText('Write a report'));
  expect(sendClickUserLog).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Lifting'));
  await screen.findByText('UnitDetail');
  const log = { Page: 25, ItemOrder: 0, ObjectID: 91 };
  expect(sendClickUserLog).toHaveBeenCalledWith(expect.objectContaining(log));
});

/**
 * The id and the referenceID differ, as in 1 and 101, so a mix-up of the two would show.
 */
const object = (id: number, title: string): ObjectListItem => ({
  ...{ id, title, referenceID: id + 100 },
  objectType: 'COLLECTION',
});

test('a list is loaded again on return, with the text that stands in its field', async () => {
  const load = jest.mocked(collections.getSuggestionDetailList);
  load.mockResolvedValue(
    reply({ objectList: { objectItems: { entries: [object(1, 'Tools')], received: 0 } } }),
  );
  openScreen('ListDetail', { id: 5, screenTitle: 'For all', listId: 5 });
  await screen.findByText('Tools');
  type('to');
  fireEvent.click(screen.getByText('Tools'));
  await screen.findByText(language.collections);
  load.mockRejectedValue({ noInternet: true });
  act(() => void NavigationService.goBack());
  await screen.findByText(language.internetError);
  screen.getByText('Tools');
  // Two calls in all: one on opening and one on return. Typing "to" sends nothing by itself, yet
  // the text goes along with the second call. That call fails, and the item loaded before still
  // stands beside the error.
  expect(load.mock.calls).toEqual([
    [5, '', 10, 0],
    [5, 'to', 10, 0],
  ]);
});

test('a list is as long as before when one comes back to it', async () => {
  const load = jest.mocked(collections.getSuggestionDetailList);
  // The offset is the fourth argument here, after the number to take. Any offset but 0 gets an
  // empty batch.
  load.mockImplementation(async (_id, _keyword, _take, skip) => {
    const objectItems = skip
      ? { entries: [], received: 0 }
      : { entries: [object(1, 'Tools')], received: 12 };
    // Received is 12 though only one entry is left, which tells the two counts apart. The return
    // asks for 12 from the start, not for 1 or the usual 10.
    return reply({ objectList: { objectItems } });
  });
  openScreen('ListDetail', { id: 5, screenTitle: 'For all', listId: 5 });
  fireEvent.click(await screen.findByText('Tools'));
  await screen.findByText(language.collections);
  act(() => void NavigationService.goBack());
  await waitFor(() => expect(load).toHaveBeenCalledWith(5, '', 12, 0));
});

const seeAll = { screenTitle: 'All', listId: 5, listTypeNumber: 1, fromMainScreen: true };

test('the see-all list looks for three letters and more, and for everything when emptied', async () => {
  const load = jest.mocked(home.getObjectListItemsForSeeAllSmallCards);
  load.mockResolvedValue(success([object(1, 'Tools')], { received: 1 }));
  openScreen('ObjectListAllItems', { ...seeAll, listType: 'objectList', isPinnedList: true });
  await screen.findByText('Tools');
  type('too');
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  type('to');
  type('');
  await waitFor(() => expect(load).toHaveBeenCalledTimes(3));
  // Picks the offset and the keyword out of each call's arguments. "to" is too short to be looked
  // for, and the emptied field asks with no keyword at all, not with an empty one.
  expect(load.mock.calls.map(([, skip, , , keyword]) => [skip, keyword])).toEqual([
    [0, undefined],
    [0, 'too'],
    [0, undefined],
  ]);
  // This refusal is a resolved reply with isSuccess false, not a rejected promise; the items must
  // outlast it all the same.
  load.mockResolvedValue({ isSuccess: false, error: { noInternet: true } });
  type('tool');
  await screen.findByText(language.internetError);
  screen.getByText('Tools');
});

test('back from a learning path, its card shows the new progress', async () => {
  const path = { ID: 4, Title: 'Grow', CompletedCourseNumber: 1, TotalCourseNumber: 3 };
  jest.mocked(home.getLearningPaths).mockResolvedValue(success([path], { received: 1, total: 1 }));
  // The single path comes back with 2 of 3 courses done, while the list still says 1 of 3. Seeing
  // "2/3" with the list loaded only once proves that just the opened card was asked for again.
  jest
    .mocked(home.getLearningPath)
    .mockResolvedValue(success({ ...path, CompletedCourseNumber: 2, Courses: [] }));
  openScreen('ObjectListAllItems', { ...seeAll, listType: 'learningPaths' });
  fireEvent.click(await screen.findByText('Grow'));
  await screen.findByText('LearningPathDetail');
  act(() => void NavigationService.goBack());
  await screen.findByText('2/3');
  expect(home.getLearningPaths).toHaveBeenCalledTimes(1);
});

test('a suggestion is reported as seen once', () => {
  // Reporting fails throughout, which must neither throw nor make a code be sent again.
  jest.mocked(recommendationView).mockRejectedValue({});
  const report = seenReporter();
  const see = (...codes: (string | undefined)[]) =>
    report({
      viewableItems: codes.map((recommendationCode) => ({
        item: { ...object(1, ''), recommendationCode },
      })) as never,
    });
  see('A', 'B', 'A', undefined);
  see('B');
  see('B', 'C');
  // The first view sends A and B once and skips the item without a code, the second sends nothing,
  // and the third only C.
  expect(jest.mocked(recommendationView).mock.calls).toEqual([[['A', 'B']], [['C']]]);
});

const activity = { objectType: 'ACTIVITY', numberOfLikes: 5 } as const;
/**
 * Passes each condition for a registered user; the rows below break one at a time: a score of 0, a
 * completion status of 2, an activity status of 0.
 */
const mine = { ...activity, isRegistered: true, score: 40, completionStatus: 0, activityStatus: 1 };
// Each row gives the expected answer, the switch's value and the item. The collection with likes
// shows them although the switch is off, because the switch counts for activities alone.
test.each<[boolean, number, Partial<ObjectListItem>]>([
  [true, 0, { objectType: 'COLLECTION', numberOfLikes: 5 }],
  [false, 1, { objectType: 'COLLECTION', numberOfLikes: 0 }],
  [false, 0, activity],
  [true, 1, activity],
  [false, 1, { ...activity, completionStatus: 1 }],
  [true, 1, mine as Partial<ObjectListItem>],
  [false, 1, { ...mine, score: 0 } as Partial<ObjectListItem>],
  [false, 1, { ...mine, completionStatus: 2 }],
  [false, 1, { ...mine, activityStatus: 0 } as Partial<ObjectListItem>],
])('likes are shown: %s, where the switch is %s, of %j', (isShown, value, item) => {
  store.dispatch(setCustomizationAfterLogin([{ code: 320, value }]));
  expect(showsLikes(item)).toBe(isShown);
});
