/*
 * Runs the home screen against a mocked server and the real store, and checks which requests are
 * sent as well as what is seen. A test usually prepares answers, opens the screen with some stored
 * sections, and then leaves and returns by navigation. The store is shared by all tests here, so
 * each one sets the stored lists anew when it opens the screen. Since every server call fails
 * unless a test says otherwise, only the answers that matter to a test are written in it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { askedCodes } from '@/core/rules/switches';
import { store } from '@/core/store';
import {
  setIdOfTheContentThatNeedsToBeUpdated,
  setLists,
  type MainScreenListSection,
} from '@/core/store/objectLists';
import * as calls from '@/net/homeLists';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { loadOnce } from '@/net/loadedOnce';
import { openScreen } from '@/testing/openScreen';
import { feature } from './feature';

// The mocks with a factory use plain functions instead of jest.fn, so the reset before each test
// cannot take their answers away.
jest.mock('@/net/activities', () => ({ getPendingApprovals: async () => undefined }));
jest.mock('@/net/homeLists');
jest.mock('@/net/usageLogs');
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));
jest.mock('@/core/session/start', () => ({
  handleNessessoryProcessAfterLogin: async () => undefined,
  passwordChangeControl: () => undefined,
}));

const server = jest.mocked(calls);
registerFeatures([feature]);

/**
 * The two ids differ by 100, so a test can tell which of them a piece of code compares.
 */
const item = (title: string, id: number) => ({
  ...{ title, id, referenceID: id + 100 },
  objectType: 'ACTIVITY',
});
/**
 * Item ids follow from the list: the first item of list 2 has the id 20 and the referenceID 120,
 * that of list 3 has 30 and 130. The tests below count on these numbers.
 */
const list = (title: string, id: number, ...titles: string[]) => ({
  ...{ title, id },
  objectItems: titles.map((text, index) => item(text, id * 10 + index)),
});
/**
 * The store keeps the items of a section under data and the server sends them as objectItems, so
 * the field is renamed here. The id is 1, which no list answered by the server in these tests has.
 */
const stored = (title: string, ...titles: string[]): MainScreenListSection => {
  const { objectItems, ...rest } = list(title, 1, ...titles);
  return { ...rest, type: 1, data: objectItems };
};
/**
 * The cast lets one short reply stand for the differently typed replies of several calls.
 */
const answer = (data: unknown) => ({ isSuccess: true, data }) as never;
const page = (numberOfPages: number, ...objectLists: object[]) =>
  ({ isSuccess: true, data: objectLists, numberOfPages }) as never;

/**
 * The lists must be in the store before the screen opens, because the first test expects them at
 * once. Without arguments the screen starts from an empty store, whatever the test before has left
 * there.
 */
function open(...lists: MainScreenListSection[]) {
  store.dispatch(setLists(lists));
  openScreen('MainScreen');
}
const goBack = () => act(async () => void NavigationService.goBack());
/**
 * Leaving for another screen and returning brings the home to the front again without a card
 * having been pressed.
 */
const goAwayAndBack = async () => {
  await act(() => NavigationService.navigate('Profile'));
  await goBack();
};
const headings = () => screen.getAllByRole('heading').map(({ textContent }) => textContent);

// A reset removes the answers along with the recorded calls, so the failing default has to be set
// again each time. The filter passes over exports that are not mock functions.
beforeEach(() => {
  jest.resetAllMocks();
  for (const call of Object.values(server).filter(jest.isMockFunction))
    jest.mocked(call as () => Promise<unknown>).mockResolvedValue({ isSuccess: false });
});

test('the stored sections are there at once, and stay when nothing can be loaded', async () => {
  open(stored('From yesterday', 'Fire drill'));
  screen.getByText('Fire drill');
  // An empty asynchronous act lets the pending promises settle. Only after that does finding the
  // old section prove that the failed load has not removed it.
  await act(async () => undefined);
  screen.getByText('Fire drill');
  expect(server.getPinnedLists).toHaveBeenCalledTimes(1);
});

test('what has been loaded takes their place, with the links at the end', async () => {
  server.getPinnedLists.mockResolvedValue(answer([list('Pinned', 2, 'Safety')]));
  server.getUnpinnedLists.mockResolvedValue(page(1, list('Other', 3, 'Excel')));
  server.getLinkList.mockResolvedValue(answer([list('', 4, 'Canteen')]));
  open(stored('From yesterday', 'Fire drill'));
  await screen.findByText('Safety');
  // Only the last three headings are compared, so others may stand above them. The list of links
  // comes without a title and gets the one from the language.
  await waitFor(() => expect(headings().slice(-3)).toEqual(['Pinned', 'Other', language.links]));
});

test('coming back loads only the section of the card that was pressed', async () => {
  server.getPinnedLists.mockResolvedValue(
    answer([list('Pinned', 2, 'Safety'), list('Second', 3, 'Excel')]),
  );
  open();
  fireEvent.click(await screen.findByText('Safety'));
  await screen.findByText('ActivityDetail');
  // Clearing forgets the calls made so far but keeps the answers, so the expectations below see
  // only what the return has caused.
  jest.clearAllMocks();
  server.getObjectListItemsForSeeAllSmallCards.mockResolvedValue(answer([item('Seen', 9)]));
  await goBack();
  await screen.findByText('Seen');
  screen.getByText('Excel');
  // The first argument is the id of the list: Safety belongs to list 2, so only that one is asked
  // for. Excel, in list 3, stays as it was.
  expect(server.getObjectListItemsForSeeAllSmallCards.mock.calls).toEqual([[2, 0, 12, true]]);
  expect(server.getPinnedLists).not.toHaveBeenCalled();

  // This time no card was pressed before leaving, so the count stays at one.
  await goAwayAndBack();
  expect(server.getObjectListItemsForSeeAllSmallCards).toHaveBeenCalledTimes(1);
});

test('an empty home that could not be loaded can be asked for again', async () => {
  open();
  const retry = await screen.findByText(language.retry);
  // The answer is replaced only once the button is there, so the first load fails and the second
  // succeeds.
  server.getPinnedLists.mockResolvedValue(answer([list('Pinned', 2, 'Safety')]));
  fireEvent.click(retry);
  await screen.findByText('Safety');
});

test('what another screen has shown is loaded anew, and no more', async () => {
  server.getPinnedLists.mockResolvedValue(
    answer([list('Pinned', 2, 'Safety'), list('Second', 3, 'Excel')]),
  );
  open();
  await screen.findByText('Excel');
  jest.clearAllMocks();
  server.getObjectListItemsForSeeAllSmallCards.mockResolvedValue(answer([item('Seen', 9)]));
  // 130 is the referenceID of Excel, whose own id is 30. The match therefore goes by referenceID
  // and leads to list 3, as the expected call shows.
  act(() => void store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(130)));
  await goAwayAndBack();
  await screen.findByText('Seen');
  expect(server.getObjectListItemsForSeeAllSmallCards.mock.calls).toEqual([[3, 0, 12, true]]);
  expect(server.getPinnedLists).not.toHaveBeenCalled();
});

test('after five minutes all is loaded again', async () => {
  server.getPinnedLists.mockResolvedValue(answer([list('Pinned', 2, 'Safety')]));
  open();
  await screen.findByText('Safety');
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now');
  // The two times lie one second on either side of 300,000 milliseconds: after 299 seconds nothing
  // is asked for, after 301 seconds everything is. The clock is a spy on Date.now, so no real time
  // has to pass.
  clock.mockReturnValue(now + 299_000);
  await goAwayAndBack();
  expect(server.getPinnedLists).toHaveBeenCalledTimes(1);
  clock.mockReturnValue(now + 301_000);
  await goAwayAndBack();
  expect(server.getPinnedLists).toHaveBeenCalledTimes(2);
  clock.mockRestore();
});

test('a section that breaks leaves the others alone, and another try loads it anew', async () => {
  // React reports an error caught while rendering on the console, so it is silenced for this test
  // and restored at the end.
  const errors = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // React cannot render a plain object as text, so this title makes its section throw. The later
  // answer has the same id with a proper title, and the section recovers.
  const broken = { ...item('', 20), title: { text: 'Safety' } };
  const lists = [{ ...list('Pinned', 2), objectItems: [broken] }, list('Second', 3, 'Excel')];
  server.getPinnedLists.mockResolvedValue(answer(lists));
  open();
  await screen.findByText('Excel');
  server.getObjectListItemsForSeeAllSmallCards.mockResolvedValue(answer([item('Safety', 20)]));
  fireEvent.click(screen.getByText(language.retry));
  await screen.findByText('Safety');
  expect(screen.queryByText(language.retry)).toBeNull();
  // The retry inside the section asks for list 2 alone. The pinned lists are not requested a
  // second time.
  expect(server.getObjectListItemsForSeeAllSmallCards.mock.calls).toEqual([[2, 0, 12, true]]);
  expect(server.getPinnedLists).toHaveBeenCalledTimes(1);
  errors.mockRestore();
});

test('what a start has missed is asked for when the home comes to the front, until it has come', async () => {
  open(stored('From yesterday', 'Fire drill'));
  // The first failure is used up by loadOnce below, the second by the first return. The second
  // return succeeds, which makes three calls, and the third return adds none.
  const load = jest.fn().mockRejectedValueOnce(503).mockRejectedValueOnce(503).mockResolvedValue(1);
  await act(() => loadOnce('textTemplates', load));
  for (const calls of [2, 3, 3]) {
    await goAwayAndBack();
    expect(load).toHaveBeenCalledTimes(calls);
  }
});

test('switches that come after the sections bring theirs', async () => {
  open(stored('From yesterday', 'Fire drill'));
  await act(async () => undefined);
  // Every asked code gets a value, '0' for 345 and '1' for the rest. Storing them after the
  // sections have loaded must cause a second request for the pinned lists.
  const all = askedCodes.customizations.map((code) => ({ code, value: code === 345 ? '0' : '1' }));
  await act(async () => void store.dispatch(setCustomizationAfterLogin(all)));
  await waitFor(() => expect(server.getPinnedLists).toHaveBeenCalledTimes(2));
});
