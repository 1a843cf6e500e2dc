/*
 * Runs the whole unit screen against a mocked server and checks what the user sees and which
 * requests go out. Each test prepares the answers, opens the screen through the real navigation
 * and presses buttons by their words. The order matters: an answer has to be in place before the
 * press or the timer that asks for it. The last group replaces the timers as well, to follow the
 * reloads around a session.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import * as activities from '@/net/activities';
import { turnLike } from '@/net/likes';
import { getServerCurrentTime } from '@/net/notifications';
import type { SessionRecord, UnitRecord } from '@/net/records';
import * as units from '@/net/units';
import { openScreen } from '@/testing/openScreen';
import type { UnitDetailParams } from './params';
import UnitDetail from './UnitDetail';

jest.mock('@/net/activities');
jest.mock('@/net/likes');
jest.mock('@/net/units');
jest.mock('@/net/notifications', () => ({ getServerCurrentTime: jest.fn() }));
jest.mock('@/net/usageLogs');
jest.mock('@/core/session/awards');

/**
 * The functions of both modules in one object, so that a test need not know which of them a
 * request belongs to.
 */
const server = { ...jest.mocked(activities), ...jest.mocked(units) };
const clock = jest.mocked(getServerCurrentTime);

const course = { id: 6, objectID: 66, title: 'Harness', contentFormat: 0 as const };
/**
 * The unit names activity 7, while the offer below is 8, so a test can tell which of the two was
 * opened.
 */
const unit: UnitRecord = {
  ...{ id: 5, unitID: 55, activity: 7, unitType: 0 },
  course: { ...course, userHasLiked: false, numberOfLikes: 2, canRegisterCourse: true },
};
const offer = { id: 8, title: 'Group 1', activityStatus: 0 };
const switches = (...codes: number[]) =>
  store.dispatch(setCustomizationAfterLogin(codes.map((code) => ({ code, value: '1' }))));
/**
 * Sets both lists for each later load, until it is called again.
 */
const hold = (registered: units.OtherActivity[], canRegister: units.OtherActivity[]) =>
  server.registeredCourses.mockResolvedValue({ data: { registered, canRegister } } as never);

beforeAll(() => registerFeatures([{ screens: { UnitDetail } }]));
beforeEach(() => {
  // Takes away the prepared answers too, and not just the recorded calls. The defaults below must
  // therefore follow it and be given anew for each test.
  jest.resetAllMocks();
  server.getSessions.mockResolvedValue({ sessions: [] });
  hold([], [offer]);
  clock.mockResolvedValue('2026-05-04T10:00:00');
});
// Harmless after tests that never changed the timers; after the others it keeps fake ones from
// reaching the next test.
afterEach(() => jest.useRealTimers());

const open = async (params: Partial<UnitDetailParams> = {}) => {
  await act(async () => void openScreen('UnitDetail', { unit, ...params }));
};
/**
 * The same words can stand on the screen more than once, as on a page and in a dialog over it. The
 * last one in the document is clicked.
 */
const press = async (text: string) => {
  const found = await screen.findAllByText(text);
  await act(async () => void fireEvent.click(found.at(-1)!));
};
const isShown = (name: string) =>
  waitFor(() => expect(NavigationService.getActiveScreen()).toBe(name));
/**
 * Holds for one registration; a second one without a new reply would get undefined.
 */
const reply = (isSuccess: boolean, message: string) =>
  server.registerToActivity.mockResolvedValueOnce({ data: { isSuccess, message } } as never);

test('who gets into a course here is told, and goes on to it', async () => {
  await open({ recommendationID: 'R-1' });
  server.activityCheckRegistered.mockResolvedValue({
    activityList: { activity: { id: 9, title: 'Group 2' } },
  } as never);
  reply(true, '9');
  // Joining loads the lists again, and by then the activity has moved from the offers to the
  // user's own.
  hold([{ ...offer, id: 9 }], []);
  await press(language.register);
  await screen.findByText(language.registerCompleted);
  await press(language.ok);
  // The id sent and the id received differ on purpose: 8 is the offer, 9 comes back in the
  // message, and 9 is what must be opened.
  expect(server.registerToActivity).toHaveBeenCalledWith(8, 'R-1', undefined);
  await press(language.goToActivity);
  await isShown('ActivityDetail');
  expect(server.activityCheckRegistered).toHaveBeenCalledWith(9);
});

// The columns are the answer's success, its message, the key of the words expected on the screen
// and the number of times the awards are asked for. Success with "0" and failure with "-1" show
// the same words, but just the first asks for awards. Swapping success for failure with the same
// "-1" changes the words.
test.each([
  [true, '0', 'waitConfirmFromAdminister', 1],
  [false, '-1', 'waitConfirmFromAdminister', 0],
  [true, '-1', 'unexpectedError', 0],
  [false, 'full', 'unexpectedError', 0],
] as const)('the answer %s, %s to a registration', async (isSuccess, message, key, awards) => {
  await open();
  reply(isSuccess, message);
  await press(language.register);
  await screen.findByText(language[key]);
  expect(getAwards).toHaveBeenCalledTimes(awards);
});

test('in a catalogue, whoever began a course says first how to go on', async () => {
  switches(293);
  server.getUnitDetail.mockResolvedValue(unit);
  await open();
  expect(server.getUnitDetail).toHaveBeenCalledWith(0, 6);
  server.activityCheckRegistered.mockResolvedValue({
    activityList: { activity: { id: 8, title: 'Group 1' } },
  } as never);
  await press(language.goToActivity);
  // Prepared after the first press, which brings up the question and registers nothing yet. The
  // request goes out with the second.
  reply(true, '8');
  await press(language.continueWhereIStay);
  await isShown('ActivityDetail');
  expect(server.registerToActivity).toHaveBeenCalledWith(8, undefined, false);
});

test('with several courses to get into, the user chooses one', async () => {
  hold([], [offer, { ...offer, id: 10, title: 'Group 3' }]);
  await open();
  await press(language.register);
  // With two offers the first press merely shows the list.
  expect(server.registerToActivity).not.toHaveBeenCalled();
  reply(true, '10');
  // Both rows have the same button word, so the button is found by the end of its spoken label.
  await act(async () => void fireEvent.click(screen.getByLabelText(/: Group 3$/)));
  await press(language.ok);
  await isShown('ActivityDetail');
});

test('a like that the server refuses is taken back', async () => {
  switches(42);
  await open();
  const heart = screen.getByRole('checkbox');
  // The promise's executor runs at once and puts its resolver here. The answer is thus held back
  // until the test gives it, and the like can be seen at 3 before the refusal returns it to 2.
  let settle = (_isLiked: boolean) => {};
  jest.mocked(turnLike).mockReturnValue(new Promise((resolve) => (settle = resolve)));
  await act(async () => void fireEvent.click(heart));
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('true');
  screen.getByText('3');
  await act(async () => settle(false));
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false');
  screen.getByText('2');
});

test('without the unit there is nothing to stay for', async () => {
  server.getUnitDetail.mockRejectedValueOnce(new Error('down'));
  await open({ fromActivity: true });
  await screen.findByText(language.unexpectedError);
  expect(NavigationService.getActiveScreen()).not.toBe('UnitDetail');
});

test('without a network, one dialog tells it', async () => {
  const offline = Object.assign(new Error(), { noInternet: true });
  server.getUnitDetail.mockRejectedValue(offline);
  server.registeredCourses.mockRejectedValue(offline);
  // Gives the unit a screen beneath it, to which the user can be brought back.
  openScreen('MainScreen');
  await act(() => NavigationService.navigate('UnitDetail', { unit, fromActivity: true }));
  await screen.findByText(language.internetError);
  // One press has to be enough, although both requests failed.
  await press(language.ok);
  await isShown('MainScreen');
});

test('courses that could not be loaded are asked for again', async () => {
  // Fails once; the retry gets the default lists, whose offer is "Group 1".
  server.registeredCourses.mockRejectedValueOnce(new Error('down'));
  await open({ activeTab: 3 });
  await press(language.ok);
  await press(language.retry);
  await screen.findByText('Group 1');
});

/**
 * The end is fixed at 18:00, eight hours after the time that the mocked server gives.
 */
const session = (state: SessionRecord['virtualClassStatus'], startsOn: string): SessionRecord => ({
  ...{ id: 1, sessionNo: 1, startsOn, endsOn: '2026-05-04T18:00:00', virtualClassStatus: state },
});

describe('the page loads again when a session changes', () => {
  // The async form also lets promises settle between timers, which a reload started by a timer
  // needs.
  const minutes = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 60_000));
  // Each load of the page asks for the sessions, so these calls count the loads.
  const loads = () => server.getSessions.mock.calls.length;
  const meet = (...sessions: SessionRecord[]) => server.getSessions.mockResolvedValue({ sessions });
  // Runs after the outer `beforeEach`, so its reset doesn't undo what is set here.
  beforeEach(() => {
    jest.useFakeTimers();
    server.getUnitDetail.mockResolvedValue(unit);
  });

  test('by the clock of the server', async () => {
    meet(session('NEXT_SESSION', '2026-05-04T10:25:00'));
    await open();
    // The server says 10:00 and the session starts at 10:25. After 24 minutes nothing may have
    // happened; two more pass the start and bring the second load.
    await minutes(24);
    expect(loads()).toBe(1);
    meet(session('CONTINUING', '2026-05-04T10:25:00'));
    await minutes(2);
    expect(loads()).toBe(2);
    // It ends in more than an hour.
    await minutes(600);
    expect(loads()).toBe(2);
  });

  test('but not when it has passed, nor once the page has closed', async () => {
    // One minute before the server's 10:00, so there is no start left to wait for.
    meet(session('NEXT_SESSION', '2026-05-04T09:59:00'));
    await open();
    await minutes(100);
    expect(loads()).toBe(1);
    act(() => void NavigationService.goBack());

    meet(session('NEXT_SESSION', '2026-05-04T10:25:00'));
    let tell = (_: string): void => undefined;
    // Holds back the server's time, so that it arrives after the page has closed.
    clock.mockReturnValue(
      new Promise((resolve) => {
        tell = resolve;
      }),
    );
    await act(() => NavigationService.navigate('UnitDetail', { unit }));
    // The second load is the new page's own first one. The late time must not start a timer that
    // adds a third.
    expect(loads()).toBe(2);
    act(() => void NavigationService.goBack());
    await act(async () => tell('2026-05-04T10:00:00'));
    await minutes(100);
    expect(loads()).toBe(2);
  });
});

test('whoever takes part in nothing that can be opened is told', async () => {
  hold([], []);
  // Takes the activity off the unit. With both lists empty too, no id is left to open, and the
  // button leads to the message.
  const { activity: _, ...alone } = unit;
  const registered = { ...unit.course!, isRegistered: true };
  await open({ unit: { ...alone, course: registered } as UnitRecord });
  await press(language.goToActivity);
  await screen.findByText(language.userNotRegisteredToCourse);
});
