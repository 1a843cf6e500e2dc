import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { ParamsOf } from '@/core/navigation/routes';
import { getActivityList } from '@/net/activities';
import * as filters from '@/net/activityFilters';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

jest.mock('@/net/activities');
jest.mock('@/net/activityFilters');
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));

const list = jest.mocked(getActivityList);
const choices = jest.mocked(filters);
const onPressItem = jest.fn();

/** What arrived last: order, kind, compulsory, category, keyword, dates. */
const lastAsked = () => list.mock.lastCall?.slice(4);
const mine = { screenTitle: 'Mine', listType: 0, isFilter: true, onPressItem };
const open = async (params: Partial<ParamsOf<'ActivityList'>> = {}) => {
  openScreen('ActivityList', { ...mine, ...params });
  await screen.findByText('Fire drill');
};
const choose = async (field: string, choice: string) => {
  await press(field, 'combobox');
  await press(choice, 'option');
};
const isDisabled = async (field: string) =>
  (await screen.findByRole('combobox', { name: field })).getAttribute('aria-disabled') === 'true';

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  list.mockImplementation(async (_, skip, take) => {
    const entries = skip > 0 ? [] : [{ id: 1, title: 'Fire drill' }];
    const activities = { entries, received: entries.length };
    return {
      data: { activityList: { activities, meta: { total: take === 1 ? 12 : 1 } } },
    } as never;
  });
  const levels = ['Field', 'Topic', 'Subtopic'].map((text, place) => ({ id: place + 1, text }));
  choices.getActivityCategoryLevel.mockResolvedValue(levels);
  choices.getUnitKinds.mockResolvedValue([{ id: 4, text: 'Task' }]);
  choices.getActivityCategories.mockImplementation(async (above) =>
    [1, 2].map((place) => ({
      id: Math.abs(above) * 10 + place,
      title: `Below ${above}: ${place}`,
    })),
  );
});

test('an order counts from the tap on, and the list follows on return', async () => {
  await open({ listType: 1 });
  expect(lastAsked()?.[0]).toBe(0);
  await press(language.sort);
  expect(await screen.findAllByRole('radio')).toHaveLength(4);
  await press(language.longestDuration, 'radio');
  await press(language.back);
  await waitFor(() => expect(lastAsked()?.[0]).toBe(5));
});

test.each([
  ['a past list', { seeAllSortIsClosed: true }, null],
  ['a featured list', { isDynamic: true }, 0],
])('%s has no order to choose', async (_, params, order) => {
  await open(params);
  expect(screen.queryByRole('button', { name: language.sort })).toBeNull();
  expect(lastAsked()?.[0]).toBe(order);
});

test('a filter is counted at each choice, and the list follows on return', async () => {
  await open();
  await press(language.filter);
  await screen.findByText(`${language.showList} (12)`);
  expect([await isDisabled('Topic'), await isDisabled('Subtopic')]).toEqual([true, true]);

  await choose('Field', 'Below -1: 1');
  await choose('Topic', 'Below 11: 2');
  await choose('Subtopic', 'Below 112: 1');
  await waitFor(() => expect(lastAsked()?.[3]).toBe(1121));
  // Another field has other topics.
  await choose('Field', 'Below -1: 2');
  await waitFor(() => expect(lastAsked()?.[3]).toBe(12));
  expect(screen.getByRole('combobox', { name: 'Topic' }).textContent).toBe(language.all);
  expect(await isDisabled('Subtopic')).toBe(true);
  await choose(language.unitType, 'Task');
  await press(language.onlyCompulsory, 'checkbox');
  fireEvent.change(screen.getByLabelText(language.accommodationStart), {
    target: { value: '2026-05-04' },
  });
  screen.getByText('04/05/2026');
  await press(`${language.showList} (12)`);
  await waitFor(() => expect(list.mock.lastCall?.[2]).toBe(10));
  expect(lastAsked()).toEqual([0, 4, true, 12, '', '2026-05-04', null]);

  // It is all there again, until it is cleared.
  await press(language.filter);
  await waitFor(() => expect(screen.getByText('Below -1: 2')).toBeTruthy());
  await press(language.clean);
  await screen.findByText(language.showList);
  expect(screen.getByRole('combobox', { name: 'Field' }).textContent).toBe(language.all);
  await press(language.back);
  await waitFor(() => expect(lastAsked()).toEqual([0, null, null, undefined, '', null, null]));
});

test('a count that failed shows no number; without categories the rest can be chosen', async () => {
  await open({ isDynamic: true });
  list.mockRejectedValueOnce(new Error('down'));
  await press(language.filter);
  await choose(language.unitType, 'Task');
  await screen.findByText(`${language.showList} (12)`);
  list.mockRejectedValueOnce(new Error('down'));
  await choose(language.unitType, language.all);
  await screen.findByText(language.showList);
  expect(choices.getActivityCategoryLevel).not.toHaveBeenCalled();
});

test('a pressed card is told with its place', async () => {
  await open();
  await act(async () => fireEvent.click(screen.getByText('Fire drill')));
  expect(onPressItem).toHaveBeenCalledWith(expect.objectContaining({ id: 1 }), 0);
});

const type = (value: string) =>
  fireEvent.change(screen.getByPlaceholderText(language.searchCourse), { target: { value } });

test('an emptied field brings the whole list back at once', async () => {
  await open();
  type('fire');
  await waitFor(() => expect(lastAsked()?.[4]).toBe('fire'));
  await act(async () => type(''));
  expect(lastAsked()?.[4]).toBe('');
});

describe('a list of several pages', () => {
  const pages = () => list.mock.calls.map(([, skip, take]) => `${skip}+${take}`);
  const rows = () => screen.getByText('Course 1').closest('[class*="r-overflowY"]')!;
  const openLong = async (length: number) => {
    const all = Array.from({ length }, (_, id) => ({ id, title: `Course ${id}` }));
    list.mockImplementation(async (...[, skip = 0, take = 0, , , , , , keyword]) => {
      if (keyword) throw new Error('down');
      const entries = all.slice(skip, skip + take);
      const activities = { entries, received: entries.length };
      return { data: { activityList: { activities } } } as never;
    });
    openScreen('ActivityList', mine);
    await screen.findByText('Course 9');
    // A list without a height is at its end.
    fireEvent.scroll(rows());
    await waitFor(() => expect(pages()).toContain('10+10'));
  };

  test('is as long as before when one comes back to it', async () => {
    await openLong(12);
    await act(() => NavigationService.navigate('Profile'));
    await act(async () => void NavigationService.goBack());
    await waitFor(() => expect(pages()).toContain('0+12'));
  });

  test('says at its top that a search has failed, and does not grow under the word', async () => {
    await openLong(100);
    rows().scrollTop = 900;
    type('fire');
    await screen.findByText(language.retry);
    expect(rows().scrollTop).toBe(0);
    await act(async () => void fireEvent.scroll(rows()));
    expect(lastAsked()?.[4]).toBe('fire');
    screen.getByText(language.retry);
  });
});

test('after a search without a result, the next one is waited for', async () => {
  await open();
  const nothing = {
    data: { activityList: { activities: { entries: [], received: 0 }, meta: { total: 0 } } },
  };
  list.mockResolvedValue(nothing as never);
  type('xyz');
  await screen.findByText(language.seeAllEmptyList);
  list.mockReturnValue(new Promise(() => undefined));
  type('fire');
  await waitFor(() => expect(screen.queryByText(language.seeAllEmptyList)).toBeNull());
});
