/*
 * Tests the filter and sort screens through what is shown on them, with the real store and only
 * the network module mocked. Each test opens a screen, taps by visible text or role, and then
 * checks the request sent, the store or the text left on the screen. The helpers at the top read
 * the store afresh on each call, so they see changes made during a test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { saveSearchOrder, setSearchFilters } from '@/core/store/searchInfo';
import * as net from '@/net/search';
import { openScreen } from '@/testing/openScreen';
import SearchFilter from './SearchFilter';
import SearchSort from './SearchSort';

jest.mock('@/net/search');

registerFeatures([{ screens: { SearchFilter, SearchSort } }]);

/**
 * The cast to never lets a partial answer stand for whatever type the mocked function returns.
 */
const reply = (data: unknown) => ({ data }) as never;
const search = jest.mocked(net.searchWithFilter);
const filters = jest.mocked(net.getSearchFilters);
const info = () => store.getState().searchInfo;
const press = (text: string) => fireEvent.click(screen.getByText(text));
const tick = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }));
/**
 * Plain rows have their count in the accessible name as well, so they are matched by a pattern
 * such as /Video/; a category's mark is labelled with the title alone.
 */
const isTicked = (name: RegExp | string) =>
  screen.getByRole('checkbox', { name }).getAttribute('aria-checked') === 'true';
/**
 * Takes the last heading, as more than one may be rendered at a time.
 */
const title = () => screen.getAllByRole('heading').at(-1)?.textContent;
const back = () => fireEvent.click(screen.getByLabelText(language.back));
const category = (id: number, name: string, isSubCategoryExist = true) => ({
  ...{ id, title: name, count: 3, isSubCategoryExist },
});

/**
 * The answer for the top level. CategoryLevelCount is a number, not an array, and so doesn't
 * become a group; 3 means that categories can be entered two levels deep.
 */
const top = {
  Categories: [category(1, 'Safety'), category(2, 'Sales', false)],
  Kinds: [
    { id: 7, title: 'Video', count: 4 },
    { id: 8, title: 'Book', count: 2 },
  ],
  Time: [{ id: 5, title: 'Long', count: 0 }],
  CategoryLevelCount: 3,
};
/**
 * Answers by the id of the category entered: 1 leads to Fire, 11 to Drills.
 */
const below: Record<number | string, unknown> = {
  1: { Categories: [category(11, 'Fire')], CategoryLevelCount: 3 },
  11: { Categories: [category(111, 'Drills', false)], CategoryLevelCount: 3 },
};

beforeEach(() => {
  // Also removes the implementations, which is why both mocks are set up again right after it.
  jest.resetAllMocks();
  filters.mockImplementation(async (id) => reply(id === undefined ? top : below[id]));
  // The total of 42 is what the list button shows once a count has succeeded.
  search.mockResolvedValue(reply({ catalogSearch: [{ id: 1, title: 'A' }], meta: { total: 42 } }));
});

const open = async () => {
  openScreen('SearchFilter', { keyword: 'fire' });
  await screen.findByText('Category');
};

test('a choice counts once it is applied, and is stored with the list', async () => {
  await open();
  press('Type');
  press('Video');
  expect(isTicked(/Video/)).toBe(true);
  back();
  // Going back without applying restores what the group had before, so Video is unticked when it
  // is opened again.
  expect(screen.queryByText('Video')).toBeNull();
  press('Type');
  expect(isTicked(/Video/)).toBe(false);
  press('Book');
  press('Video');
  press(language.apply);
  await screen.findByText('List (42)');
  screen.getByText('Book, Video');
  // The entries are sent in the order they were ticked, Book (8) before Video (7).
  expect(search).toHaveBeenLastCalledWith('&cf.Kinds[0].id=8&&cf.Kinds[1].id=7', 0, 'fire', 0, 10);
  // Applying only counts; the store gets the filters when the list button is pressed.
  expect(info().searchFilters).toEqual({});
  press('List (42)');
  expect(info().searchFilters).toMatchObject({ Kinds: [{ id: 8 }, { id: 7 }] });
  await waitFor(() => expect(screen.queryByText('Category')).toBeNull());
});

test('categories lead down to the last level, and back level by level', async () => {
  await open();
  press('Category');
  press('Safety');
  // Each level is loaded when it is entered, so its rows have to be waited for.
  fireEvent.click(await screen.findByText('Fire'));
  await screen.findByText('Drills');
  expect(title()).toBe('Fire');
  // Two levels down, 3 - 2 = 1 is no longer above 1, so Drills is a plain row and pressing its
  // title ticks it.
  press('Drills');
  back();
  expect(title()).toBe('Safety');
  tick('Fire');
  back();
  expect(title()).toBe('Category');
  // A choice further down doesn't tick the category above it.
  expect(isTicked('Safety')).toBe(false);
  press(language.apply);
  await screen.findByText('Drills, Fire');
  press('Category');
  screen.getByText('Sales');
});

test('a category that cannot be loaded can be asked for again or left', async () => {
  await open();
  press('Category');
  // Fails one call only; the retry gets the usual answer again.
  filters.mockRejectedValueOnce({ noInternet: true });
  press('Safety');
  fireEvent.click(await screen.findByText(language.retry));
  await screen.findByText('Fire');
  back();
  // One step back reaches the top level, because the retry replaces the failed level and doesn't
  // add another.
  screen.getByText('Sales');
});

test('what a link has chosen gets its title; an empty time is never chosen', async () => {
  const entry = (id: number) => ({ id, title: '' });
  // Entries as a link leaves them, with ids but no titles, and null for a group in which nothing
  // is chosen.
  store.dispatch(setSearchFilters({ Kinds: [entry(7)], Time: [entry(5)], Locales: null }));
  await open();
  screen.getByText('Video');
  press('Time');
  // Entry 5 is in the selection, yet its count of 0 keeps it unticked, and the press that follows
  // has no effect.
  expect(isTicked(/Long/)).toBe(false);
  press('Long');
  expect(isTicked(/Long/)).toBe(false);
  press(language.clean);
  await screen.findByText('List (42)');
  // Cleaning counts again with no filters at all but keeps the keyword.
  expect(search).toHaveBeenLastCalledWith('', 0, 'fire', 0, 10);
  expect([info().searchFilters, screen.queryByText('Video')]).toEqual([{}, null]);
  expect(screen.queryByText(language.clean)).toBeNull();
});

test('groups that cannot be loaded can be asked for again; a failed count keeps the earlier one', async () => {
  filters.mockRejectedValueOnce({ noInternet: true });
  openScreen('SearchFilter', {});
  fireEvent.click(await screen.findByText(language.retry));
  fireEvent.click(await screen.findByText('Type'));
  press('Video');
  search.mockRejectedValueOnce({ noInternet: true });
  press(language.apply);
  // The rejected search stores no page, so the count is still the earlier one, here 0.
  await screen.findByText('List (0)');
});

test('the chosen order is stored and loaded', async () => {
  store.dispatch(saveSearchOrder(0));
  openScreen('SearchSort', { keyword: 'fire' });
  const row = (name: string) => screen.getByRole('radio', { name });
  expect(row(language.alphabet).getAttribute('aria-checked')).toBe('true');
  press(language.apply);
  // Apply is disabled until an option is chosen, so the press before this sends nothing.
  expect(search).not.toHaveBeenCalled();
  fireEvent.click(row(language.recentlyAdded));
  // Waiting inside act lets the page arrive and be stored before the checks below.
  await act(async () => press(language.apply));
  expect(search.mock.calls).toEqual([['', 3, 'fire', 0, 10]]);
  expect([info().order, info().searchResultSize]).toEqual([3, 42]);
  expect(screen.queryByText(language.alphabet)).toBeNull();
});
