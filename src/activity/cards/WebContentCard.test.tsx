/*
 * Tests the card of web content through its buttons: which ones a completion status offers, what a
 * press opens, and what follows once the content is closed. The screen context and the opener are
 * mocked, while the content view is the real module, so shownContent tells what is open. Fake
 * timers replace the wait after closing.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { openAddress } from '@/platform/opener';
import { closeCustomWebView, getWebViewTimeLog, shownContent } from '@/platform/contentView';
import { drawPart } from '@/testing/openScreen';
import { ActivityScreenContext, type ActivityScreen } from '../screen/context';
import { WebContentCard } from './WebContentCard';

jest.mock('@/platform/opener', () => ({ openAddress: jest.fn(async () => true) }));

/**
 * The two functions that the follow-up needs from the screen. isHere says true unless a test
 * overrides one call.
 */
const operations = {
  getActivityDetail: jest.fn(async () => undefined),
  isHere: jest.fn(() => true),
};

const address = 'https://content.test/7';
const unitOf = (more: Partial<UnitRecord>, course: object = {}) =>
  ({
    ...{ id: 1, unitID: 101, activity: 9, unitType: 0, completionStatus: 5 },
    playUrl: { playUrl: address },
    course: { id: 3, title: 'Spotting Hazards', contentFormat: 0, isMobile: true, ...course },
    ...more,
  }) as UnitRecord;

const activity = { id: 9, title: 'Safety', isRegistered: true } as ActivityRecord;
const card = (unit: UnitRecord) => (
  <ActivityScreenContext value={operations as unknown as ActivityScreen}>
    <WebContentCard unit={unit} activity={activity} />
  </ActivityScreenContext>
);
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => {
  closeCustomWebView();
  jest.useRealTimers();
});

test.each([
  [5, ['Start Now']],
  [6, ['Continue']],
  [1, ['Retake', 'Detail']],
  [0, []],
])('completion %i offers %j', (completionStatus, expected) => {
  drawPart(card(unitOf({ completionStatus } as Partial<UnitRecord>)));
  expect(buttons()).toEqual(expected);
});

test('closed content is followed up once, for the unit that is shown by then', async () => {
  const { rerender, unmount } = drawPart(card(unitOf({ completionStatus: 1 })));
  tap('Retake');
  expect(shownContent()).toEqual({ address, title: 'Spotting Hazards' });
  jest.advanceTimersByTime(60_000);
  act(closeCustomWebView);
  expect(await getWebViewTimeLog()).toMatchObject({ TotalSeconds: 60_000 });
  // Reading the log also empties it, so the same stay can't be counted twice.
  expect(await getWebViewTimeLog()).toBeNull();

  // The card changes to unit 102 before its 2000 ms are over. It reads the shown unit only when
  // the timer fires, which is why the call at the end names 102 and not 101.
  rerender(card(unitOf({ id: 2, unitID: 102 })));
  jest.advanceTimersByTime(1999);
  expect(operations.getActivityDetail).not.toHaveBeenCalled();
  // Unmounting doesn't cancel the timer, and the mocked isHere still says true, so the one call
  // goes out.
  unmount();
  jest.advanceTimersByTime(60_000);
  expect(operations.getActivityDetail.mock.calls).toEqual([[9, false, false, null, 102]]);
});

test('nothing is asked for once the activity has been left', () => {
  drawPart(card(unitOf({})));
  tap('Start Now');
  act(closeCustomWebView);
  // Answers false just once, for the check made when the timer fires.
  operations.isHere.mockReturnValueOnce(false);
  jest.advanceTimersByTime(2000);
  expect(operations.getActivityDetail).not.toHaveBeenCalled();
});

test('a page that was not made for phones opens in the browser, after a notice', () => {
  drawPart(card(unitOf({}, { isMobile: false })));
  tap('Start Now');
  expect(screen.getByText('Redirecting to the browser...')).toBeTruthy();
  expect(openAddress).not.toHaveBeenCalled();
  tap('Ok');
  expect(jest.mocked(openAddress).mock.calls).toEqual([[address]]);
  expect(shownContent()).toBeNull();
});

// The first two rows carry two reasons at once and fix their order: the lock before expiry, expiry
// before expireErrorExist.
test.each([
  [{ isLocked: true, lockReasonText: 'Welcome first' }, { isExpired: true }, /Welcome first/],
  [{}, { isExpired: true, expireErrorExist: true }, /had expired/],
  [{}, { expireErrorExist: true }, /licence control/],
])('%j %j opens nothing and says why', (unit, course, reason) => {
  // A missing address alone would give the closed card. A reason that blocks the start keeps the
  // button, so that the press can explain it.
  drawPart(card(unitOf({ ...unit, playUrl: undefined }, course)));
  tap('Start Now');
  expect(screen.getByText(reason)).toBeTruthy();
  expect(shownContent()).toBeNull();
});

test('an address that is none of the web stays closed', () => {
  drawPart(card(unitOf({ playUrl: { playUrl: 'javascript:alert(1)' } })));
  tap('Start Now');
  expect(shownContent()).toBeNull();
});
