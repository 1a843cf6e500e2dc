/*
 * Draws the about tab with a few fields of an activity at a time and reads the resulting texts
 * from the screen. Click logs and suggestions are mocked, while the store, the language texts and
 * the tab's own helpers are the real ones. Clicking a producer is followed through to the filters
 * in the store and the navigation call. The last test depends on its order: it first draws with
 * suggestions switched off, then switches them on in the store.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import type { ActivityRecord } from '@/net/records';
import { getActivitySuggestions, recommendationView } from '@/net/suggestions';
import { sendClickUserLog } from '@/net/usageLogs';
import { drawPart } from '@/testing/openScreen';
import { ActivityAboutTab } from './ActivityAboutTab';

jest.mock('@/net/usageLogs', () => ({ sendClickUserLog: jest.fn() }));
// Mocked without a factory, so its functions return undefined until a test gives them a result.
jest.mock('@/net/suggestions');

/**
 * The two ids differ on purpose of telling them apart: the click log must carry 11 and the
 * suggestions must be asked for with 1.
 */
const draw = (fields: Partial<ActivityRecord>) =>
  drawPart(<ActivityAboutTab activity={{ id: 1, objectID: 11, title: 'Welcome', ...fields }} />);
/**
 * Label and value come back joined with nothing between them, which is why a count of 3 reads
 * "Content3" below.
 */
const rowOf = (label: string) => screen.getByText(label).parentElement!.textContent;

test('says what the course is made of, and how long it takes', () => {
  draw({
    startDate: '2026-05-04T09:30:00',
    endDate: '2100-01-01T00:00:00',
    timeSpentOn: 3900,
    activityExpectedDurationDay: 2,
    activityExpectedDuration: 90,
    activityCategories: [{ title: 'Safety' }, { title: 'Health' }],
    unitCount: 3,
    videoUnitCount: 2,
    examUnitCount: 1,
    learningPlan: true,
    isMandatory: true,
    activityDescription: '<p>Stay safe</p>',
  });
  expect(rowOf('Start date')).toBe('Start date04 May 2026  09:30');
  expect(rowOf('End date')).toBe('End date01 January 2100  00:00');
  // 3900 seconds are 65 minutes, so 1 h 5 min.
  expect(rowOf('Time spent:')).toBe('Time spent:1 h 5 min');
  expect(rowOf('Estimated Duration')).toBe('Estimated Duration2 day 1 h 30 min');
  expect(rowOf('Category')).toBe('CategorySafety');
  expect(screen.getByText('Health')).toBeTruthy();
  const [content, exam, video] = ['Content', 'Exam', 'Video'].map(rowOf);
  expect([content, exam, video]).toEqual(['Content3', 'Exam1', 'Video2']);
  // No taskUnitCount was given, and a kind without a count gets no row.
  expect(screen.queryByText('Task')).toBeNull();
  for (const tag of ['Learning Plan', 'Compulsory']) screen.getByText(tag);
  expect(screen.queryByText(language.specialNotes!)).toBeNull();
  expect(sendClickUserLog).toHaveBeenCalledWith(
    expect.objectContaining({ ObjectID: 11, Page: 30 }),
  );
});

test('without units in all it counts none', () => {
  // The total decides: with unitCount 0 the two videos are left out as well.
  draw({ unitCount: 0, videoUnitCount: 2 });
  expect(screen.queryByText('Video')).toBeNull();
});

test('a producer leads to all that it has made', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  draw({
    companies: [
      { companyCode: 'a', companyName: 'Atelier' },
      { companyCode: 'b', companyName: 'Blue' },
    ],
  });
  // The bullet belongs to the link's name only because there are two companies.
  fireEvent.click(screen.getByRole('link', { name: '• Blue' }));
  expect(store.getState().searchInfo.searchFilters).toEqual({
    Companies: [{ Id: 'b', Title: 'Blue', Count: 1, id: 'b', title: 'Blue', count: 1 }],
  });
  expect(navigate).toHaveBeenCalledWith('Home', {
    screen: 'Search',
    params: { isCameWithFilter: true },
  });
});

test('shows what is alike where the company has suggestions, and tells that it was seen', async () => {
  const objectItems = [{ id: 7, title: 'Fire drill', recommendationCode: 'A-7' }];
  jest
    .mocked(getActivitySuggestions)
    .mockResolvedValue({ data: { objectList: { objectItems } } } as never);
  // Reporting what was seen fails here, and the suggestions must appear all the same.
  jest.mocked(recommendationView).mockRejectedValue(new Error('down'));
  draw({}).unmount();
  expect(getActivitySuggestions).not.toHaveBeenCalled();

  // This switches the suggestions on, so the draw that expects none has to come before it.
  store.dispatch(setCustomizationAfterLogin([294, 315].map((code) => ({ code, value: '1' }))));
  draw({});
  const heading = await screen.findByText(language.mayInterestingCourse!);
  within(heading.parentElement!).getByText('Fire drill');
  expect(getActivitySuggestions).toHaveBeenCalledWith(1, 37, 0, 5, 'ACTIVITY_DETAIL_ABOUT');
  expect(recommendationView).toHaveBeenCalledWith(['A-7']);
});
