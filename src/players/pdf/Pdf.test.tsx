import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { store } from '@/core/store';
import { setPdfSettingsDetail } from '@/core/store/activity';
import { english } from '@/l10n/english';
import { pdfCourseData } from '@/net/courseData';
import { getPdfSettingsDetail } from '@/net/pdfSettings';
import { reportPdfProgress } from '@/net/progressQueue';
import type { UnitRecord } from '@/net/records';
import type { PdfProps } from '@/platform/pdf';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import InactivityWarningModal from './InactivityWarningModal';
import Pdf from './Pdf';
import PdfNavigationBottomSheet from './PdfNavigationBottomSheet';

jest.mock('@/net/courseData');
jest.mock('@/net/pdfSettings');
jest.mock('@/net/progressQueue');
jest.mock('@/net/usageLogs');

/** What the reader was drawn with last. */
let view: PdfProps;
jest.mock('@/platform/pdf', () => ({
  __esModule: true,
  default: (props: PdfProps) => {
    view = props;
    return null;
  },
}));

const settings = jest.mocked(getPdfSettingsDetail);
const report = jest.mocked(reportPdfProgress);
const getActivityDetail = jest.fn(async () => undefined);
const unit = {
  ...{ id: 1, unitID: 7, activity: 3, unitType: 0 },
  course: { id: 5, title: 'Rules' },
  playUrl: { playUrl: 'https://a.test/x', windowParams: 'aiccSystemId=EC_7_0_,interactionId=7-1' },
} as UnitRecord;

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const turnTo = (page: number) =>
  act(async () => {
    view.onPage(page);
    view.onDraw(page);
  });
const percentage = () => screen.getAllByRole('progressbar')[0]!.getAttribute('aria-valuenow');

const arrow = (page: number) =>
  screen.getAllByRole('button', { name: `${english.page} ${page}` }).at(-1)!;

async function open() {
  openScreen('Pdf', { unit, title: 'Rules', getActivityDetail });
  await wait(100);
  await act(async () => view.onLoad(4));
  await turnTo(1);
}

beforeAll(() => {
  fakeServers({});
  registerFeatures([
    {
      screens: { Pdf },
      dialogs: {
        inactivityWarning: InactivityWarningModal,
        pdfNavigationBottomSheet: PdfNavigationBottomSheet,
      },
    },
  ]);
});
beforeEach(() => {
  jest.resetAllMocks();
  jest.useFakeTimers();
  jest.mocked(pdfCourseData.setCourseDataGetParam).mockResolvedValue({ parsed_aicc_data: {} });
  settings.mockResolvedValue({ array: [], pdfSource: 'https://a.test/5/a.pdf' });
  getActivityDetail.mockResolvedValue(undefined);
  report.mockResolvedValue(true);
});
afterEach(() => jest.useRealTimers());

test('a page takes its own time, also when the settings come late', async () => {
  let answer: (value: Awaited<ReturnType<typeof getPdfSettingsDetail>>) => void = () => undefined;
  settings.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await open();
  await wait(10_000);
  expect(percentage()).toBe('0');
  const array = [{ name: 'timeOutTrasholdArr', value: 'page-1:5' }];
  await act(async () => answer({ array, pdfSource: '' }));
  await wait(4900);
  expect(percentage()).toBe('0');
  await wait(200);
  expect(percentage()).toBe('25');
});

test('the list of pages opens the next one as soon as this one is read', async () => {
  await open();
  fireEvent.click(arrow(1));
  await wait(500);
  const setPage = jest.fn();
  (view.ref as { current: unknown }).current = { setPage };
  fireEvent.click(arrow(2));
  expect(setPage).not.toHaveBeenCalled();
  await wait(2000);
  fireEvent.click(arrow(2));
  expect(setPage.mock.calls).toEqual([[2]]);
});

test.each(['2', '٢', '۲'])('a page is found by its number, typed as %s', async (number) => {
  await open();
  await wait(2100);
  const setPage = jest.fn();
  (view.ref as { current: unknown }).current = { setPage };
  fireEvent.click(arrow(1));
  await wait(500);
  const field = screen.getByRole('textbox', { name: english.page });
  fireEvent.change(field, { target: { value: number } });
  fireEvent.keyDown(field, { key: 'Enter' });
  expect(setPage).toHaveBeenLastCalledWith(2);
});

test('no arrow is read out where the document ends', async () => {
  await open();
  const named = (page: number) =>
    screen.queryAllByRole('button', { name: `${english.page} ${page}` }).length;
  expect([0, 2].map(named)).toEqual([0, 1]);
  await turnTo(4);
  expect([3, 5].map(named)).toEqual([1, 0]);
});

test('a page that is left early has not been read; leaving reports once', async () => {
  await open();
  await wait(2100);
  await turnTo(2);
  await wait(1500);
  await turnTo(1);
  await wait(1500);
  await turnTo(2);
  await wait(1500);
  expect(percentage()).toBe('25');
  fireEvent.click(screen.getAllByRole('button', { name: english.back }).at(-1)!);
  fireEvent.click(screen.getAllByRole('button', { name: english.back }).at(-1)!);
  await wait(5000);
  expect(report).toHaveBeenCalledTimes(1);
  expect(report.mock.calls[0]![0].data.core).toMatchObject({
    ...{ lesson_location: 'EC_7_0_2', score: '25', time: '00:00:06' },
  });
  expect(getActivityDetail.mock.calls).toEqual([[3, false, false, null, 7]]);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('each page that is read is told as news once', async () => {
  await open();
  await wait(2100);
  const look = jest.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    look.mockReturnValue(state);
    await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  }
  look.mockRestore();
  await turnTo(2);
  await wait(2100);
  fireEvent.click(screen.getAllByRole('button', { name: english.back }).at(-1)!);
  await wait(5000);
  const news = report.mock.calls.map(([{ ownPages }]) => ownPages);
  expect(news).toEqual([['EC_7_0_1'], ['EC_7_0_2']]);
});

test('looks at another tab lose no time: each report takes over what the last had no room for', async () => {
  await open();
  const look = jest.spyOn(document, 'visibilityState', 'get');
  const turn = (state: DocumentVisibilityState) => {
    look.mockReturnValue(state);
    return act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  };
  for (let visit = 0; visit < 4; visit++) {
    await wait(1600);
    await turn('hidden');
    await wait(5000);
    await turn('visible');
  }
  look.mockRestore();
  const times = report.mock.calls.map(([{ data }]) => data.core.time);
  expect(times).toEqual(['00:00:01', '00:00:02', '00:00:01', '00:00:02']);
});

test('whoever has gone away is warned, and then leaves with a report', async () => {
  await open();
  await wait(600_000);
  screen.getByText(new RegExp(`${english.timeoutWarning.slice(0, 30)}.* 60$`));
  fireEvent.click(screen.getByText(english.ok));
  await wait(599_000);
  expect(screen.queryByText(english.ok)).toBeNull();
  await wait(1000);
  await wait(60_000);
  await wait(5000);
  expect(report).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('a document on the device opens also when its servers are silent', async () => {
  const silence = new Promise<never>(() => undefined);
  settings.mockReturnValue(silence);
  jest.mocked(pdfCourseData.setCourseDataGetParam).mockReturnValue(silence);
  store.dispatch(setPdfSettingsDetail({ courseId: 5, list: [], pdfSource: '' }));
  openScreen('Pdf', { unit, title: 'Rules', source: 'documents/7' });
  await wait(5000);
  expect(view.startPage).toBe(1);
  await act(async () => view.onLoad(4));
  await turnTo(1);
  await wait(2100);
  expect(percentage()).toBe('25');
});

test('a document that can’t be opened says so, and nothing is reported', async () => {
  openScreen('Pdf', { unit, title: 'Rules' });
  await wait(100);
  await act(async () => view.onError(new Error('damaged')));
  await wait(5000);
  screen.getByText(english.pdfShowError);
  expect(report).not.toHaveBeenCalled();
  expect(screen.queryByRole('progressbar')).toBeNull();
});
