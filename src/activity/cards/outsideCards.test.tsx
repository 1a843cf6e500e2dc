/*
 * Runs the activity screen against a development server to test the cards whose content opens
 * outside it: a file in a viewer and an application in the browser. Each test signs in, finds its
 * unit by the course title and opens the screen on it. The mocked download and viewer share one
 * set of paths, so the viewer succeeds only for a file whose download did.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import { startDevServer, type DevServer } from '../../../devserver';
import { unitsIn } from '../../../devserver/company/courses/model';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { browserDevice } from '@/platform/browserDevice';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signInSomebody } from '@/testing/signIn';
import { feature } from '../feature';

// Jest reads no font files, and its browser has neither a disk nor a viewer.
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
/**
 * Jest lets a mock factory use outer variables only when their names begin with mock.
 */
const mockDisk = new Set<string>();
const mockViewer = jest.fn(async (path: string) => mockDisk.has(path));
jest.mock('@/platform/downloads', () => ({
  hasFile: async (path: string) => mockDisk.has(path),
  async downloadFile(address: string, path: string) {
    // The request really goes to the development server, so a disturbance set there reaches this
    // function.
    const reply = await fetch(address);
    await reply.arrayBuffer();
    // A status such as 503 doesn't make fetch reject; without this line the failed file would
    // count as downloaded.
    if (reply.status !== 200) throw new Error(`The server answered ${reply.status}`);
    mockDisk.add(path);
  },
}));
jest.mock('@/platform/fileViewer', () => ({
  prepareViewer: () => ({ open: mockViewer, close() {} }),
}));

let server: DevServer;
beforeAll(async () => {
  registerFeatures([feature]);
  server = await startDevServer();
});
afterAll(() => server.close());
beforeEach(() => {
  mockDisk.clear();
  mockViewer.mockClear();
  browserDevice.opened.length = 0;
});
// Puts back the replaced Platform.OS and the spied visibilityState, which would otherwise leak
// into later tests.
afterEach(() => jest.restoreAllMocks());

async function openCard(title: string) {
  await signInSomebody(server, { companyCode: 'northwind' });
  const unit = server.world.activities
    .get('northwind')!
    .flatMap(({ content }) => unitsIn(content))
    .find(({ record }) => record.course?.title === title)!;
  const { activity: activityId, unitID: SelectedUnitId } = unit.record;
  openScreen('ActivityDetail', { activityId, SelectedUnitId });
  await screen.findByRole('heading', { name: title });
}

/**
 * A bar with aria-valuenow shows measured progress, so only the others count as spinners.
 */
const spinners = () =>
  screen.queryAllByRole('progressbar').filter((bar) => !bar.hasAttribute('aria-valuenow'));

test('a file that failed says so; the next try opens it, and its unit is done', async () => {
  await openCard('Shuttle Timetable');
  screen.getByText('File Type: excel');
  screen.getByText('File Size: 0.05 MB');
  // Spoils one file request only, so the second press gets the file from the same server.
  server.disturb({ path: '/northwind/files/*', status: 503, times: 1 });
  await press('Open File');
  await screen.findByText(language.unexpectedError);
  await press(language.ok);
  expect(mockViewer).not.toHaveBeenCalled();
  expect(screen.queryByText(language.successfull)).toBeNull();
  expect(spinners()).toHaveLength(0);

  await press('Open File');
  await screen.findByText(language.successfull);
  expect(mockViewer.mock.calls).toEqual([[expect.stringMatching(/shuttle-timetable.*\.xlsx$/)]]);
});

test('on Android the unit is done when the user is back from the app that showed its file', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await openCard('Shuttle Timetable');
  await press('Open File');
  await waitFor(() => expect(mockViewer).toHaveBeenCalled());
  // The screen loads itself again in any case; only the card names the unit, which can earn an award.
  const awardChecks = () =>
    server.arrivals.filter(({ path }) => /gamification\/calculate/.test(path));
  // Counted beforehand, as opening the screen may already have asked; the test wants exactly one
  // more.
  const before = awardChecks().length;
  const visibility = jest.spyOn(document, 'visibilityState', 'get');
  // The page going hidden and then visible plays the user who leaves for the other app and comes
  // back.
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  await screen.findByText(language.successfull);
  await waitFor(() => expect(awardChecks()).toHaveLength(before + 1));
});

test('an application opens outside the app', async () => {
  await openCard('Shift Planner');
  await press('Open Application');
  expect(browserDevice.opened).toEqual(['https://planner.northwind.example/']);
});
