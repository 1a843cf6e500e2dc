/*
 * Drives the Search screen as a user would, with the real store and navigation but mocked network
 * modules. Each test opens the screen, acts on it and then checks what is shown, what was
 * requested from searchWithFilter or what was logged. Waiting for "Forklift", the popular search
 * from beforeEach, tells that the start page has loaded.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { isWillRefreshed } from '@/core/store/activity';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { saveSearchOrder, saveUserSearch, setSearchFilters } from '@/core/store/searchInfo';
import { getPendingApprovals } from '@/net/activities';
import { updateSearchWithFilterResponseForCatalogSearch } from '@/net/catalogSearch';
import * as net from '@/net/search';
import { sendClickUserLog } from '@/net/usageLogs';
import { openScreen } from '@/testing/openScreen';
import { feature } from './feature';
import Search from './Search';

// Jest hoists these calls above the imports, so the screen gets the mocks as well. The
// catalogSearch module stays real, because the last test uses its conversion.
jest.mock('@/net/activities');
jest.mock('@/net/search');
jest.mock('@/net/usageLogs');
// The screen runs this check each time it comes to the front; here it resolves at once and leads
// nowhere.
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));

registerFeatures([{ ...feature, screens: { Search } }]);

/**
 * The cast to never lets one helper stand for the differently typed replies of all the mocked
 * requests.
 */
const reply = (data: unknown) => ({ data }) as never;
/**
 * By default the total equals the number of titles, so there is nothing more to load; a larger
 * total makes the list look unfinished. Ids count up from first: two titles with first 5 get 5 and
 * 6.
 */
const found = (titles: string[], total = titles.length, first = 1) =>
  reply({
    catalogSearch: titles.map((title, place) => ({ id: first + place, title, objectType: 37 })),
    meta: { total },
  });
const load = jest.mocked(net.searchWithFilter);
const field = () => screen.getByPlaceholderText<HTMLInputElement>(language.searchPlaceHolder);
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const submit = () => fireEvent.keyDown(field(), { key: 'Enter' });
const recent = () => store.getState().searchInfo.recentSearches;

beforeEach(() => {
  // This removes the mocked answers too, not just the recorded calls, so the usual replies have to
  // be set again below.
  jest.resetAllMocks();
  load.mockResolvedValue(found(['Welding']));
  jest.mocked(net.getPopularSearch).mockResolvedValue(reply([' Forklift ']));
  jest.mocked(net.getCatalogCategories).mockResolvedValue(reply({ categories: [] }));
  jest.mocked(getPendingApprovals).mockResolvedValue(reply({ activities: [] }));
});

test('what is typed is looked for after a pause, and the newest answer counts', async () => {
  // Keeps the resolver of each request, so the test itself decides when and in which order they
  // are answered.
  const answers: ((value: never) => void)[] = [];
  const suggest = jest
    .mocked(net.getAutoCompleteResults)
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  openScreen('Search');
  await screen.findByText('Forklift');
  type('we');
  type('wel');
  // "we" and "wel" follow each other without a pause, so only "wel" is asked for.
  await waitFor(() => expect(answers).toHaveLength(1));
  type('weld');
  await waitFor(() => expect(answers).toHaveLength(2));
  expect(suggest.mock.calls).toEqual([
    ['wel', 0, 6],
    ['weld', 0, 6],
  ]);
  // The answer for "weld" comes first and the older one for "wel" after it. If the late one won,
  // "Welding steel" would be gone and the click below would fail.
  await act(async () => {
    answers[1]!(reply({ genericSearchResult: [{ id: 8, title: 'Welding steel' }] }));
    answers[0]!(reply({ genericSearchResult: [{ id: 9, title: 'Well' }] }));
  });
  fireEvent.click(screen.getByText('Welding steel'));
  await screen.findByText('Welding');
  // A chosen suggestion is searched by its title, which also joins the recent searches.
  expect(load).toHaveBeenLastCalledWith('', 4, 'Welding steel', 0, 10);
  expect(recent()).toEqual(['Welding steel']);
  expect(sendClickUserLog).toHaveBeenCalledWith(expect.objectContaining({ ObjectID: 8, Page: 1 }));
});

test('a new search forgets filters and order; an empty one repeats the latest', async () => {
  openScreen('Search');
  await screen.findByText('Forklift');
  // Leaves behind a filter, an order and an earlier search, as if from previous use of the app.
  act(() => {
    store.dispatch(setSearchFilters({ Kinds: [{ id: 2 }] }));
    store.dispatch(saveSearchOrder(3));
    store.dispatch(saveUserSearch('glass '));
  });
  submit();
  await screen.findByText('Welding');
  // The field was empty, so the latest search is repeated with its trailing space, but without the
  // filter and with order 4 instead of 3.
  expect(load).toHaveBeenLastCalledWith('', 4, 'glass ', 0, 10);
  fireEvent.click(screen.getByLabelText(language.clean));
  await screen.findByText(language.recent);
  // Clearing the field over results leads back to the start page and leaves the focus in the
  // field.
  expect([field().value, document.activeElement]).toEqual(['', field()]);
});

test('a search that finds nothing leads over to suggestions only where there are some', async () => {
  const objectItems = [{ id: 4, title: 'First aid' }];
  const nothing = { catalogSearch: [], meta: { total: 0 } };
  // Nothing is found both times; only the recommended objects differ, and they decide which of the
  // two messages appears.
  load.mockResolvedValue(reply({ ...nothing, recommendedObjects: { objectItems } }));
  openScreen('Search');
  await screen.findByText('Forklift');
  type('xyz');
  submit();
  await screen.findByText(language.searchNotFound);
  screen.getByText('First aid');
  load.mockResolvedValue(reply(nothing));
  submit();
  await screen.findByText(language.noResultFound);
  expect(screen.queryByText(language.searchNotFound)).toBeNull();
});

test('categories that cannot be had can be asked for again', async () => {
  // Only the first request fails. The new answer is set before retry is pressed, so the second one
  // brings a category.
  jest.mocked(net.getCatalogCategories).mockRejectedValueOnce(new Error('down'));
  openScreen('Search');
  const retry = await screen.findByText(language.retry);
  const categories = [{ id: 3, title: 'Safety' }];
  jest.mocked(net.getCatalogCategories).mockResolvedValue(reply({ categories }));
  fireEvent.click(retry);
  await screen.findByText('Safety');
  expect(screen.queryByText(language.retry)).toBeNull();
});

test('whoever empties the field over results is back where a search begins', async () => {
  openScreen('Search');
  type('weld');
  submit();
  await screen.findByText('Welding');
  // Emptying the field by typing has to leave the results as well, or they would stand under an
  // empty field.
  type('');
  await screen.findByText(language.recent);
  expect(screen.queryByText('Welding')).toBeNull();
});

test('on return the first page is loaded anew with what was chosen elsewhere', async () => {
  openScreen('Search');
  fireEvent.click(await screen.findByText(language.showAllSearchResults));
  await screen.findByText('Welding');
  // The field shows the label for listing everything, yet the request further down carries an
  // empty text.
  expect(field().value).toBe(language.showAllSearchResults);
  fireEvent.click(screen.getByText(language.filter));
  await screen.findByText('SearchFilter');
  // Changes the store while another screen is in front, which is where filters and orders are
  // chosen.
  act(() => {
    store.dispatch(setSearchFilters({ Kinds: [{ id: 2 }] }));
    store.dispatch(saveSearchOrder(3));
  });
  act(() => void NavigationService.goBack());
  // Coming back loads again by itself: the stored filter has become part of the query and order 3
  // is kept.
  await waitFor(() => expect(load).toHaveBeenLastCalledWith('&cf.Kinds[0].id=2', 3, '', 0, 10));
  await screen.findByText('Welding');
  // With this flag set, returning leads to the start page instead of the results. The flag is
  // cleared on the way, so the next return is an ordinary one.
  act(() => void store.dispatch(isWillRefreshed(true)));
  fireEvent.click(screen.getByText(language.sort));
  await screen.findByText('SearchSort');
  act(() => void NavigationService.goBack());
  await screen.findByText('Forklift');
  expect(store.getState().activity.isWillRefreshed).toBe(false);
});

test('an order that could not be had does not let the old results grow', async () => {
  // Order 3 fails and other orders give one result of 30, so the list has more to load when the
  // order is changed.
  load.mockImplementation(async (_, order) => {
    if (order === 3) throw new Error('down');
    return found(['Welding'], 30);
  });
  openScreen('Search');
  fireEvent.click(await screen.findByText(language.showAllSearchResults));
  await screen.findByText('Welding');
  fireEvent.click(screen.getByText(language.sort));
  await screen.findByText('SearchSort');
  act(() => void store.dispatch(saveSearchOrder(3)));
  act(() => void NavigationService.goBack());
  await screen.findByText(language.retry);
  // The scrolling element has no role or text of its own, so it is found by the class
  // react-native-web gives it.
  const list = screen.getByText('Welding').closest('[class*="r-overflowY"]')!;
  // Scrolling could ask for the next page of the old results; the offer to retry has to survive
  // it.
  await act(async () => void fireEvent.scroll(list));
  screen.getByText(language.retry);
});

test('results of a link are waited for, and what fails can be asked for again', async () => {
  // The failure is a plain object with noInternet rather than an Error. It happens once, so the
  // retry gets the usual reply.
  load.mockRejectedValueOnce({ noInternet: true });
  openScreen('Search', { isCameWithFilter: true });
  fireEvent.click(await screen.findByText(language.retry));
  await screen.findByText('Welding');
});

test('a link is followed while the search is in front', async () => {
  openScreen('Search');
  await screen.findByText('Forklift');
  // The screen is already in front, so it gains no focus here; the changed parameter alone has to
  // start the loading.
  act(() => {
    store.dispatch(setSearchFilters({ Kinds: [{ id: 2 }] }));
    const params = { isCameWithFilter: true };
    void NavigationService.navigate('Home', { screen: 'Search', params });
  });
  await screen.findByText('Welding');
  expect(load).toHaveBeenLastCalledWith('&cf.Kinds[0].id=2', 4, '', 0, 10);
});

test('an activity that waits for approval stays closed, others open', async () => {
  // Id 1 is the id that found gives its first title. Only the first answer lists it as waiting, so
  // the same result opens on the second tap.
  jest
    .mocked(getPendingApprovals)
    .mockResolvedValueOnce(reply({ activities: [{ id: 1, approveStatus: 2 }] }));
  openScreen('Search');
  fireEvent.click(await screen.findByText(language.showAllSearchResults));
  fireEvent.click(await screen.findByText('Welding'));
  await screen.findByText(language.waitConfirmFromAdminister);
  fireEvent.click(screen.getByText(language.ok));
  fireEvent.click(screen.getByText('Welding'));
  await screen.findByText('ActivityDetail');
});

test('of a course with several dates one is chosen', async () => {
  store.dispatch(setCustomizationAfterLogin([{ code: 324, value: '1' }]));
  // The object id is the activity id plus 100, so the log shows which of the two was sent.
  const date = (ActivityId: number, EndDate: string) => ({
    ...{ ActivityId, ActivityTitle: `Group ${ActivityId}`, ActivityObjectID: ActivityId + 100 },
    ...{ StartDate: '2030-03-01T09:00:00', EndDate, IsRegistered: true },
  });
  // Two dates are needed for a choice to be offered. The one that ends in 2100 is shown as
  // unlimited instead of with its end.
  const Activities = [date(5, '2030-03-02T17:00:00'), date(6, '2100-01-01T00:00:00')];
  const course = { Id: 1, Title: 'Welding', Activities };
  // Builds the reply with the real conversion from the server's field names, so the dates pass
  // through it as well.
  load.mockResolvedValue(
    updateSearchWithFilterResponseForCatalogSearch({
      data: { CatalogCourseSearch: [course], Meta: {} },
    }),
  );
  openScreen('Search');
  fireEvent.click(await screen.findByText(language.showAllSearchResults));
  fireEvent.click(await screen.findByText('Welding'));
  await screen.findByText('01 March 2030 09:00 - 02 March 2030 17:00');
  screen.getByText(language.limitlessActivity);
  // Opening the choice logs nothing; only choosing Group 6 does, with 6 + 100 = 106.
  expect(sendClickUserLog).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Group 6'));
  await screen.findByText('ActivityDetail');
  expect(sendClickUserLog).toHaveBeenCalledWith(expect.objectContaining({ ObjectID: 106 }));
});
