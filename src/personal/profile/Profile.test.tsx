import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { setLoginInfo } from '@/core/store/loginInfo';
import { setUserInfo } from '@/core/store/userInfo';
import { pickFiles } from '@/platform/pickFile';
import { fakeServers, type Answer } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/platform/pickFile', () => ({ pickFiles: jest.fn() }));
registerFeatures([feature]);

const yearly = { TotalCourseCount: 0 };
const ever = {
  TotalCourseCount: 5,
  NotStartedCourseCount: 1,
  ContinuingCourseCount: 1,
  CompletedCourseCount: 3,
  CompletedContentCount: 17,
  TotalExpDuration: 3600,
};
const user = (PhotoID: number) =>
  JSON.stringify({ user: { id: 7, name: 'Elif', surname: 'Yıldırım', PhotoID } });
const profile = '/users/7?include=userAttributes';
const statistics = '/users/coursestats?id=7';

function open(
  answers: Record<string, Answer> = {},
  switches: Record<string, string | number> = {},
) {
  const servers = fakeServers({
    [profile]: user(1),
    [statistics]: JSON.stringify({ CourseStats: ever, YearlyCourseStats: yearly }),
    ...answers,
  });
  store.dispatch(setUserInfo({ user: { id: 7, name: 'E', isManager: true } as never, badges: [] }));
  store.dispatch(
    setCustomizationAfterLogin(
      Object.entries(switches).map(([code, value]) => ({ code, value })) as never,
    ),
  );
  openScreen('Profile');
  return servers;
}

test('the cards follow the period; the times are there for whoever has ever learned', async () => {
  open({}, { 162: 1 });
  await screen.findByText(language.noCompletedCoursesYet);
  screen.getByText(language.notYetRegisteredCourse);
  expect(screen.queryByText(language.notYetAnyTimeCourse)).toBeNull();
  screen.getByText('< 1');

  fireEvent.click(screen.getByRole('tab', { name: language.allTimes }));
  screen.getByText('17');
  fireEvent.click(screen.getByText('60%'));
  expect(screen.getByTestId('selectedCount').textContent).toBe('3');
  fireEvent.click(screen.getByRole('tab', { name: language.thisYear }));
  expect(screen.queryByTestId('selectedCount')).toBeNull();
  // The reply says nothing of the rights that the sign-in has learned.
  expect(store.getState().userInfo.user).toMatchObject({ name: 'Elif', isManager: true });
});

test('a failed load claims nothing and can be tried again', async () => {
  const servers = open({ [statistics]: '{"CourseStats":null}' });
  await screen.findByRole('alert');
  expect(screen.queryByText(language.noCompletedCoursesYet)).toBeNull();
  servers.answers[statistics] = JSON.stringify({ CourseStats: ever, YearlyCourseStats: ever });
  fireEvent.click(screen.getByRole('button', { name: language.retry }));
  await screen.findByText('17');
});

test('where the statistics are closed, the photo stands alone', async () => {
  open({}, { 162: '1' });
  await screen.findByText('Elif Yıldırım');
  expect(screen.queryByRole('tab', { name: language.allTimes })).toBeNull();
});

const announced = '/files?contType=image%2Fpng&fileName=me.png&fileLength=3';

test.each<[string, Answer, () => string, number]>([
  ['with a reason', '{"isSuccess":false,"message":"Too dark."}', () => 'Too dark.', 1],
  ['without one', { status: 500 }, () => language.unexpectedError, 2],
])('a photo refused %s', async (_, answer, text, loads) => {
  jest
    .mocked(pickFiles)
    .mockResolvedValue([{ name: 'me.png', type: 'image/png', size: 3, uri: 'blob:1' }]);
  const servers = open({ [announced]: answer }, { 159: 1 });
  await screen.findByText('Elif Yıldırım');
  fireEvent.click(screen.getByRole('button', { name: language.addPhoto }));
  fireEvent.click((await screen.findAllByRole('button', { name: language.addPhoto })).at(-1)!);
  await waitFor(() => screen.getByText(text()));
  await act(async () => undefined);
  // Without a word from the server the photo may be there all the same.
  expect(servers.arrived.filter(({ name }) => name === profile)).toHaveLength(loads);
});

test('whose record has not come is known by their sign-in', async () => {
  fakeServers({
    [profile]: user(1),
    [statistics]: JSON.stringify({ CourseStats: ever, YearlyCourseStats: yearly }),
  });
  store.dispatch(setLoginInfo({ userID: 7 } as never));
  openScreen('Profile');
  await screen.findByText(language.noCompletedCoursesYet);
});
