import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import * as activities from '@/net/activities';
import { getLearningPath } from '@/net/homeLists';
import { turnLike } from '@/net/likes';
import type { LearningPathRecord } from '@/net/records';
import { openScreen } from '@/testing/openScreen';
import { feature } from './feature';

// Jest reads no font files.
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/net/activities');
jest.mock('@/net/homeLists');
jest.mock('@/net/likes');
jest.mock('@/net/usageLogs');
jest.mock('@/core/session/awards');

const server = jest.mocked(activities);
const load = jest.mocked(getLearningPath);

const run = { ID: 11, Name: 'Safety in May', IsRegistered: false };
const path: LearningPathRecord = {
  ...{ ID: 4, ObjectID: 44, Title: 'Grow', NumberOfLikes: 2, UserHasLiked: false },
  Courses: [
    { Id: 1, Title: 'Safety', IsRegistered: false, Activities: [run] },
    { Id: 2, Title: 'Heights', IsRegistered: false, Activities: [] },
    { Id: 3, Title: 'Fire', IsRegistered: true, Activities: [{ ...run, IsRegistered: true }] },
  ],
};

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  load.mockImplementation(async () => ({ isSuccess: true, data: { ...path } }));
});

const open = async () => {
  openScreen('LearningPathDetail', { id: 4 });
  await screen.findByText('Grow');
};
const arrowOf = (title: string) => screen.getByLabelText(`Detail: ${title}`);
const unfolded = () =>
  ['Safety', 'Heights', 'Fire'].filter(
    (title) => arrowOf(title).getAttribute('aria-expanded') === 'true',
  );
const press = async (text: string | RegExp) => {
  const found = await screen.findByText(text);
  await act(async () => void fireEvent.click(found));
};
const pressAll = () =>
  act(async () => void fireEvent.click(screen.getByLabelText(language.seeAll)));
const isShown = (name: string) =>
  waitFor(() => expect(NavigationService.getActiveScreen()).toBe(name));
const goBack = async () => {
  const before = load.mock.calls.length;
  await act(async () => void NavigationService.goBack());
  await waitFor(() => expect(load).toHaveBeenCalledTimes(before + 1));
};

test('what was unfolded survives a registration and the visit that it leads to', async () => {
  const answer = (message: string) =>
    server.registerToActivity.mockResolvedValueOnce({
      data: { isSuccess: true, message },
    } as never);
  await open();
  expect(unfolded()).toEqual(['Fire']);
  fireEvent.click(arrowOf('Safety'));

  answer('0');
  await press('ENROLL');
  await screen.findByText(language.waitConfirmFromAdminister);
  await press(language.ok);
  expect(unfolded()).toEqual(['Safety', 'Fire']);

  answer('12');
  await press('ENROLL');
  await isShown('ActivityDetail');
  await goBack();
  expect(unfolded()).toEqual(['Safety', 'Fire']);

  await act(() => NavigationService.navigate('Notifications'));
  await goBack();
  expect(unfolded()).toEqual(['Fire']);
});

test('a refused registration is told, and everything stays', async () => {
  server.registerToActivity.mockRejectedValue(new Error('down'));
  await open();
  fireEvent.click(arrowOf('Safety'));
  await press('ENROLL');
  await screen.findByText(language.unexpectedError);
  expect(unfolded()).toEqual(['Safety', 'Fire']);
});

test('the dates of a course close when the chosen one lies beneath the path', async () => {
  const Activities = [run, { ...run, ID: 12, Name: 'Safety in June' }];
  const Courses = [{ ...path.Courses[0]!, Activities }];
  load.mockResolvedValue({ isSuccess: true, data: { ...path, Courses } });
  openScreen('ActivityDetail', { activityId: 12 });
  await act(() => NavigationService.navigate('LearningPathDetail', { id: 4 }));
  await press(/^Safety/);
  await press('Safety in June');
  await isShown('ActivityDetail');
  await waitFor(() => expect(screen.queryByText(language.courseModalHeader)).toBeNull());
});

test('a course without a date says so', async () => {
  await open();
  await press(/^Heights/);
  await screen.findByText(language.courseNotOpenForRegistration);
});

test('the path and a course each tell what they are about', async () => {
  const Courses = [{ ...path.Courses[2]!, Description: '<ul><li>Hoses</li></ul>' }];
  const data = { ...path, Description: '<p>From deck to <b>bridge</b></p>', Courses };
  load.mockResolvedValue({ isSuccess: true, data });
  await open();
  await press(language.readMore);
  const dialog = () => screen.getByRole('dialog');
  const spinner = () => within(dialog()).queryByRole('progressbar');
  await waitFor(() => expect(dialog().textContent).toBe('DescriptionFrom deck to bridgeClose'));
  expect(spinner()).toBeNull();
  await press('Close');
  await waitFor(() => expect(screen.queryByText('bridge')).toBeNull());

  // A list needs a page, which takes its time.
  fireEvent.click(screen.getByRole('button', { name: 'Description' }));
  expect(spinner()).not.toBeNull();
  await waitFor(() => expect(dialog().querySelector('iframe')?.srcdoc).toContain('<li>Hoses</li>'));
  fireEvent.load(dialog().querySelector('iframe')!);
  expect(spinner()).toBeNull();
});

test('all courses unfold and fold at once', async () => {
  await open();
  await pressAll();
  expect(unfolded()).toEqual(['Safety', 'Heights', 'Fire']);
  await pressAll();
  expect(unfolded()).toEqual([]);
});

test('a path that cannot be loaded is asked for again; later, what is shown stays', async () => {
  load.mockResolvedValueOnce({ isSuccess: false, error: new Error('down') });
  openScreen('LearningPathDetail', { id: 4 });
  await press(language.retry);
  await screen.findByText('Grow');
  load.mockResolvedValueOnce({ isSuccess: false, error: new Error('down') });
  jest.mocked(turnLike).mockResolvedValue(false);
  await act(async () => void fireEvent.click(screen.getByRole('checkbox')));
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false');
  await screen.findByText(language.unexpectedError);
  screen.getByText('Grow');
});
