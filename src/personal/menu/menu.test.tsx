/*
 * Checks the menu screen at two levels: companyLinks and openEntries as plain functions fed from
 * tables, then the Other screen drawn whole with its requests mocked. The company's menu comes
 * from the mocked getOtherMenuItems, while the switches and the ids for the log are put straight
 * into the real store. The reset before each test covers the mocks and not that store, so a test
 * that depends on a switch dispatches its own.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { hide } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import '@/core/session/catchUp';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { logout } from '@/core/session/logout';
import { store } from '@/core/store';
import { setOtherMenuItems } from '@/core/store/bottomAndOtherMenuItems';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { loadOnce } from '@/net/loadedOnce';
import { getOtherMenuItems, mobileMenu } from '@/net/notifications';
import { read } from '@/net/schema';
import { sendClickUserLog } from '@/net/usageLogs';
import { browserDevice } from '@/platform/browserDevice';
import { openScreen } from '@/testing/openScreen';
import { companyLinks } from './companyLinks';
import { openEntries } from './menuEntries';
import Other from './Other';

// Just the request is replaced: the real mobileMenu schema must survive, because the helper and
// the first table read their rows through it.
jest.mock('@/net/notifications', () => ({
  ...jest.requireActual<object>('@/net/notifications'),
  getOtherMenuItems: jest.fn(),
}));
jest.mock('@/net/usageLogs');
jest.mock('@/net/users');
jest.mock('@/core/session/compulsorySurvey');
jest.mock('@/core/session/logout');

/**
 * The extra fields are spread last, so a test can turn a row off or swap its address. menuValue
 * may be a text, as the server's rows are read by the schema first.
 */
const link = (menuValue: number | string, menuName: string, fields = {}) => ({
  ...{ menuValue, menuName, menuStatus: true, menuSSO: true },
  ...{ menuSSOLink: `https://acme.test/${menuName}`, ...fields },
});
const portal = (name: string, fields = {}) =>
  link(13, 'Portal', { menuSSOLinks: [{ name, link: 'https://acme.test' }], ...fields });

/**
 * Rows pass through the real schema before the screen sees them, so the mock resolves to parsed
 * rows and not to the raw ones written in a test.
 */
const answer = (sent: unknown) =>
  jest.mocked(getOtherMenuItems).mockResolvedValue({ mobileMenu: read(mobileMenu, sent)! });

beforeAll(() => registerFeatures([{ screens: { Other } }]));
beforeEach(() => {
  // This drops the implementations as well as the calls, so both defaults below have to be set
  // after it; without them the mocks would return undefined instead of a promise.
  jest.resetAllMocks();
  jest.mocked(controlOfSurveyAndNavigate).mockResolvedValue(undefined);
  answer([]);
});

const row = (name: string) => screen.findByRole('button', { name });
// The order sent is kept among the links: '12' comes before 4, so 'b' precedes 'a', and kind 5 is
// dropped. A portal sent first still ends up last, and one that is turned off is not replaced by
// the next. Rows that are no objects, or have an empty name, vanish without harming their
// neighbours.
test.each<[string, unknown, string[]]>([
  ['kinds as numbers and texts', [link('12', 'b'), link(4, 'a'), link(5, 'c')], ['b', 'a']],
  ['what is turned off', [link(4, 'a', { menuSSO: false }), link(4, 'b', { menuStatus: 0 })], []],
  ['the portal after the links', [portal('p'), link(4, 'a')], ['a', 'p']],
  ['the first portal alone', [portal('p', { menuStatus: false }), portal('q')], []],
  ['an empty portal', [portal('p', { menuSSOLinks: null })], []],
  ['misshapen rows', [null, 'x', link(4, '', {}), link(4, 'a')], ['a']],
  ['no list', 'sorry', []],
])('the company adds: %s', (_, menu, names) =>
  expect(companyLinks(read(mobileMenu, menu)!).map(({ name }) => name)).toEqual(names),
);

// The value 1 opens an entry as a number or a text, and 2 does not. Code 214 alone opens two
// entries.
test.each([
  ['nothing', [], []],
  ['awards', [{ code: 14, value: '1' }], ['Awards']],
  ['no awards', [{ code: 14, value: 2 }], []],
  ['leaderboards', [{ code: 214, value: 1 }], ['Leaderboards', 'Recommendations']],
  ['surveys', [{ code: 200, value: '1' }], ['SurveyList']],
  ['codes', [{ code: 157, value: '1' }], ['QrScreen']],
])('the menu follows the switches: %s', (_, switches, more) => {
  store.dispatch(setCustomizationAfterLogin(switches));
  const shown = openEntries().map(({ route }) => route);
  const always = ['Profile', 'Notifications', 'Announcements', 'Settings', 'OtherAbout'];
  // Comparing the filtered routes with the whole list proves both that the fixed entries are there
  // and that they keep their order.
  expect(shown.filter((route) => always.includes(route))).toEqual(always);
  expect(shown.filter((route) => !always.includes(route))).toEqual(more);
});

test('a switch that comes later changes the menu on the screen', async () => {
  openScreen('Other');
  await row(language.logout);
  expect(screen.queryByText(language.awards)).toBeNull();
  // No reload happens in between: act flushes the redraw, which is why the next line can look for
  // the entry without waiting.
  act(() => void store.dispatch(setCustomizationAfterLogin([{ code: 14, value: '1' }])));
  screen.getByText(language.awards);
});

test('a tap is logged under the id of its row, and opens the screen either way', async () => {
  // Settings alone gets a row here, so the later tap on About finds no id: it still opens its
  // screen, and the count of logs stays at one.
  store.dispatch(setOtherMenuItems([{ Route: 'Settings', ObjectID: 7 }]));
  openScreen('Other');
  fireEvent.click(await row(language.settings));
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('Settings'));
  expect(jest.mocked(sendClickUserLog).mock.calls).toMatchObject([[{ Page: 22, ObjectID: 7 }]]);
  // Clearing forgets the calls but keeps the resolved promise, so the count below covers just the
  // return to the menu.
  jest.mocked(controlOfSurveyAndNavigate).mockClear();
  await act(async () => void NavigationService.goBack());
  expect(controlOfSurveyAndNavigate).toHaveBeenCalledTimes(1);
  // The menu has now been shown twice, yet an answer that arrived is not asked for again.
  expect(getOtherMenuItems).toHaveBeenCalledTimes(1);
  fireEvent.click(await row(language.about));
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('OtherAbout'));
  expect(sendClickUserLog).toHaveBeenCalledTimes(1);
});

test("the company's links open outside, but no script does", async () => {
  // Stubs the method an anchor is clicked with in code; the taps below are dispatched events and
  // do not pass through it.
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
  // Emptied in place, since the array is shared with the module that fills it.
  browserDevice.opened.length = 0;
  answer([link(4, 'Lunch'), link(4, 'Trap', { menuSSOLink: 'javascript:alert(1)' })]);
  openScreen('Other');
  // The script goes first: once Lunch stands alone in the list, the earlier tap is known to have
  // added nothing.
  fireEvent.click(await row('Trap'));
  fireEvent.click(await row('Lunch'));
  await waitFor(() => expect(browserDevice.opened).toEqual(['https://acme.test/Lunch']));
  expect(sendClickUserLog).not.toHaveBeenCalled();
});

test("without the company's menu the user learns so, and can still sign out", async () => {
  jest.mocked(getOtherMenuItems).mockRejectedValue({ noInternet: false });
  openScreen('Other');
  await screen.findByText(language.unexpectedError);
  fireEvent.click(await row(language.logout));
  fireEvent.click(await row(language.yes));
  expect(logout).toHaveBeenCalledTimes(1);
});

test('a silent server keeps nobody from signing out', async () => {
  // This promise never settles, so the button has to appear without an answer; the wait is raised
  // to five seconds to leave time for that.
  jest.mocked(getOtherMenuItems).mockReturnValue(new Promise(() => undefined));
  openScreen('Other');
  fireEvent.click(await screen.findByRole('button', { name: language.logout }, { timeout: 5000 }));
  await row(language.yes);
});

test("the company's menu is asked for again, quietly, whenever the tab is shown", async () => {
  const comeBack = async () => {
    await act(() => NavigationService.navigate('Settings'));
    await act(async () => void NavigationService.goBack());
  };
  answer([link(4, 'Lunch')]);
  // Replaced as soon as the promise below is built, because its executor runs at once.
  let refuse = (_reason: unknown) => {};
  // The two single answers are used up in order: a refusal, then a request left hanging. The third
  // request falls back to the Lunch row set above.
  jest
    .mocked(getOtherMenuItems)
    .mockRejectedValueOnce({ noInternet: false })
    .mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
  openScreen('Other');
  await screen.findByText(language.unexpectedError);
  // The first failure's dialog must be closed, or the check below could not tell whether the
  // second failure opened one.
  act(() => void store.dispatch(hide()));
  await comeBack();
  screen.getByText(language.logout);
  await act(async () => refuse({ noInternet: true }));
  expect(store.getState().modal.show).toBe(false);
  await comeBack();
  await screen.findByText('Lunch');
});

test('switches that the start has missed are asked for at the next move', async () => {
  openScreen('MainScreen');
  const load = jest.fn(async () =>
    store.dispatch(setCustomizationAfterLogin([{ code: 14, value: '1' }])),
  );
  // The first call is refused with 503; later calls run the function given to jest.fn, which
  // dispatches the switch. Moving to another screen is what sets off that second call.
  await act(() => loadOnce('switches', load.mockRejectedValueOnce(503)));
  await act(() => NavigationService.navigate('Home', { screen: 'Other' }));
  await row(language.awards);
});
