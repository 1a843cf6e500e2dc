import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { refreshActivities } from '@/core/session/refreshActivities';
import { store } from '@/core/store';
import { setDownloadedState, setListOfFavorite, setOngoingList } from '@/core/store/activity';
import { setDetachSourceScreenMustBeRefresh } from '@/core/store/detachVideo';
import * as calls from '@/net/activities';
import { getSpecialSuggestions } from '@/net/homeLists';
import type { ActivityRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { isConnected } from '@/platform/network';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/activities');
jest.mock('@/net/homeLists');
jest.mock('@/net/usageLogs');
jest.mock('@/platform/network');
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));
jest.mock('@/core/session/start', () => ({
  handleNessessoryProcessAfterLogin: async () => undefined,
  passwordChangeControl: () => undefined,
}));
registerFeatures([feature]);

const server = jest.mocked(calls);
const activity = (id: number, title: string, more: Partial<ActivityRecord> = {}) =>
  ({ id, title, objectID: id + 900, ...more }) as ActivityRecord;
const pageOf = (...entries: ActivityRecord[]) => {
  const activities = { entries, received: entries.length };
  return { data: { activityList: { activities, meta: {} } } } as never;
};

/** Titles by list; a list without any can't be had. */
function answer(lists: Record<number, ActivityRecord[]>) {
  server.getActivityList.mockImplementation(async (list) => {
    if (!lists[list]) throw { noInternet: true };
    return pageOf(...lists[list]);
  });
}
const nothing = { 0: [], 1: [], 2: [], 3: [] };
const suggest = (...titles: string[]) =>
  jest.mocked(getSpecialSuggestions).mockResolvedValue({
    isSuccess: true,
    received: titles.length,
    id: 1,
    data: titles.map((title, id) => ({ id, referenceID: id, title })),
  });
const openTab = (name: string) =>
  fireEvent.click(screen.getByRole('tab', { name: name.toUpperCase() }));
const logs = () => jest.mocked(sendClickUserLog).mock.calls.map(([log]) => log);

beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(isConnected).mockResolvedValue(true);
  answer({});
});

test('stored lists are there at once; each new one takes its place, one that fails stays', async () => {
  store.dispatch(setOngoingList({ activities: [activity(1, 'Fire drill')], meta: {} }));
  answer({ 2: [activity(2, 'Excel')] });
  openScreen('Education');
  screen.getByText('Fire drill');
  await screen.findByText('Excel');
  screen.getByText('Fire drill');
});

test('who has no training gets suggestions, but only when that is known', async () => {
  suggest('Safety first');
  answer({ ...nothing, 3: undefined as never });
  openScreen('Education');
  const retry = await screen.findByText(language.retry);
  answer(nothing);
  fireEvent.click(retry);
  await screen.findByText('Safety first');
  screen.getByText(language.sliderHeader);
});

test('a press is reported with its place, and marks the home for a reload', async () => {
  answer({ ...nothing, 2: [activity(5, 'Excel'), activity(6, 'Word')] });
  openScreen('Education');
  fireEvent.click(await screen.findByText('Word'));
  expect(logs()).toEqual([expect.objectContaining({ Page: 7, ObjectID: 906, ItemOrder: 1 })]);
  expect(store.getState().objectLists.IdOfTheContentThatNeedsToBeUpdated).toEqual([6]);
});

test('the shown tab loads again when the floating video has saved progress', async () => {
  answer({ ...nothing, 0: [activity(1, 'Fire drill')] });
  openScreen('Education');
  await screen.findByText('Fire drill');
  answer({ ...nothing, 0: [activity(1, 'Fire drill, half seen')] });
  act(() => void store.dispatch(setDetachSourceScreenMustBeRefresh(true)));
  await screen.findByText('Fire drill, half seen');
  expect(store.getState().detachVideo.sourceScreenWillBeRefresh).toBe(false);
});

test('a featured list that fails takes nothing from the others; joining a course reloads them', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  const activityLists = [17, 18, 19].map((id) => ({ id, title: `List ${id}`, objectID: id * 10 }));
  server.getRecommendedActivities.mockResolvedValue({ data: { activityLists } } as never);
  openScreen('Education');
  openTab(language.featured);
  const retry = await screen.findByText(language.retry);
  answer({ 17: [], 19: [activity(1, 'Excel'), activity(2, 'Word')] });
  fireEvent.click(retry);
  await screen.findByText('List 19');
  expect(screen.queryByText('List 18')).toBeNull();

  fireEvent.click(screen.getByText(language.seeAll));
  expect(logs()).toEqual([
    expect.objectContaining({ Page: 9, ObjectID: 190, ObjectListID: 19, ObjectListType: 1 }),
  ]);
  expect(navigate).toHaveBeenCalledWith(
    'ActivityList',
    expect.objectContaining({ listType: 19, isDynamic: true, screenTitle: 'List 19' }),
  );
  await screen.findByText('ActivityList');
  answer({ 17: [], 18: [activity(3, 'Safety')] });
  refreshActivities.raise();
  await act(async () => void NavigationService.goBack());
  await screen.findByText('List 18');
  screen.getByText('List 19');
  navigate.mockRestore();
});

test('favourites show without a network, but for those that the user has left', async () => {
  jest.mocked(isConnected).mockResolvedValue(false);
  const left = activity(2, 'Word', { isRegistered: false });
  store.dispatch(setListOfFavorite([activity(1, 'Excel'), left]));
  openScreen('Education');
  openTab(language.fav);
  screen.getByText('Excel');
  await act(async () => undefined);
  screen.getByText('Excel');
  expect(screen.queryByText('Word')).toBeNull();
  expect(server.getActivityList).not.toHaveBeenCalledWith(4, 0, 10);
});

test('without a network nobody is told that there are no favourites', async () => {
  jest.mocked(isConnected).mockResolvedValue(false);
  openScreen('Education');
  openTab(language.fav);
  await screen.findByText(language.retry);
  expect(screen.queryByText(language.noLikedTitle)).toBeNull();
});

test('a refused request leaves the favourites as they were, also for the next time', async () => {
  store.dispatch(setListOfFavorite([activity(1, 'Excel')]));
  openScreen('Education');
  openTab(language.fav);
  const retry = await screen.findByText(language.retry);
  screen.getByText('Excel');
  expect(store.getState().activity.favoritedActivities).toHaveLength(1);
  answer({ 4: [] });
  fireEvent.click(retry);
  await screen.findByText(language.noLikedTitle);
  expect(store.getState().activity.favoritedActivities).toEqual([]);
});

test('who comes back to the favourites finds as many as before, also without a network', async () => {
  const all = Array.from({ length: 12 }, (_, id) => activity(id, `Course ${id}`));
  server.getActivityList.mockImplementation(async (list, skip = 0, take = 0) =>
    pageOf(...(list === 4 ? all.slice(skip, skip + take) : [])),
  );
  const comeBack = async () => {
    await act(() => NavigationService.navigate('Profile'));
    await act(async () => void NavigationService.goBack());
  };
  openScreen('Education');
  openTab(language.fav);
  // A list without a height is at its end.
  fireEvent.scroll((await screen.findByText('Course 9')).closest('[class*="r-overflowY"]')!);
  await waitFor(() => expect(server.getActivityList).toHaveBeenCalledWith(4, 10, 10));
  all.shift();
  await comeBack();
  await waitFor(() => expect(screen.queryByText('Course 0')).toBeNull());
  expect(server.getActivityList).toHaveBeenCalledWith(4, 0, 12);
  expect(store.getState().activity.favoritedActivities).toHaveLength(10);

  jest.mocked(isConnected).mockResolvedValue(false);
  answer({});
  await comeBack();
  // The stored ten don't take their place.
  await screen.findByText(language.retry);
  screen.getByText('Course 1');
});

test('opening the downloads deletes those of activities that the user has left', async () => {
  for (const id of [1, 2])
    store.dispatch(
      setDownloadedState({
        ...{ id, state: 'FINISHED', percentage: 100, fileName: '', fileContentType: 0 },
        unit: { id, unitID: id, unitType: 0, activity: id + 100 },
      }),
    );
  server.checkRegisterToActivity.mockImplementation(async (id) => id !== 101);
  openScreen('Education');
  openTab(language.downloads);
  await waitFor(() =>
    expect(Object.keys(store.getState().activity.downloadedList.activities)).toEqual(['2']),
  );
});
