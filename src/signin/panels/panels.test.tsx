/*
 * Draws the switch that chooses the sign-in panel and checks which panel it shows as props, store
 * and remembered status change. The panel is recognised by its heading or by the fields it has.
 * Customization is set in the store before each test, and a test changes it again to play an
 * answer that comes late. Such changes are wrapped in `act`, so the panels are redrawn before the
 * next expectation.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { addToEnteredCompanyCodes } from '@/core/store/companyCode';
import { setCustomization, setReCaptchaSiteKey } from '@/core/store/customization';
import { setHelpModalRedirectPage } from '@/core/store/modal';
import { setSoapServiceUrl } from '@/core/store/url';
import { keyValue } from '@/platform/keyValue';
import { catchUpOn } from '@/net/loadedOnce';
import { prepareCompany } from '../root/serviceAddresses';
import { LoginStatusSwitch, type LoginStatusSwitchProps } from './LoginStatusSwitch';
import { fakeServers } from '@/testing/fakeServers';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';

jest.mock('@/core/session/start', () => ({ alreadyLoggedInAndStarting: jest.fn() }));

const backFunction = jest.fn();
const clearCurrentIconState = jest.fn();
/**
 * Returns a function that redraws with other props. It starts from the defaults again: what was
 * given to `draw` at first is not carried over.
 */
const draw = (props: Partial<LoginStatusSwitchProps>) => {
  const element = (changed: Partial<LoginStatusSwitchProps>) => (
    <LoginStatusSwitch
      startStatus="normal"
      loginCompleted={jest.fn()}
      setIsInCompanyLogin={jest.fn()}
      {...{ backFunction, clearCurrentIconState }}
      {...changed}
    />
  );
  const { rerender } = drawPart(element(props));
  return (changed: Partial<LoginStatusSwitchProps>) => rerender(element(changed));
};
/**
 * Takes the last heading, as other headings may stand before the title of the card.
 */
const panel = () => screen.getAllByRole('heading').at(-1)?.textContent;
const button = (name: string) => screen.getByRole('button', { name });
const field = (name: string) => screen.getByRole('textbox', { name });
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } });

beforeEach(() => {
  fakeServers({});
  // The common start: no single sign-on, and both links below the password shown.
  store.dispatch(setCustomization({ 130: 1, 248: 0, 272: 0 }));
  jest.clearAllMocks();
});

test('the status remembered at an icon change decides only the first panel', async () => {
  await keyValue.setItem('LOGIN_STATUS', 'company');
  const redraw = draw({ currentIconState: 'company' });
  expect(panel()).toBe('Company Code');
  // Reading the status also removes it, so it cannot decide a later start.
  expect(await keyValue.getItem('LOGIN_STATUS')).toBeNull();
  // With the icon state gone the start status counts, not the status that was remembered.
  redraw({ currentIconState: null });
  expect(panel()).toBe('Log In');
});

test('the help dialog leads to a panel, before the panels are shown and while they are', async () => {
  // Set before the drawing, the wish of the help dialog has to win over the panel that the icon
  // state would give.
  store.dispatch(setHelpModalRedirectPage('newPassword'));
  draw({ currentIconState: 'company' });
  expect(panel()).toBe('Create New Password');
  // The wish is used up when it is followed; left in the store, it could lead there a second time.
  expect(store.getState().modal.helpModalRedirectPage).toBeNull();
  await press('Cancel');
  await act(async () => void store.dispatch(setHelpModalRedirectPage('oneTimePass')));
  expect(panel()).toBe('One-time Password');
});

test('back from the password lies single sign-on, where the company has it', async () => {
  draw({});
  await press('Back');
  expect(backFunction).toHaveBeenCalledWith('boarding');
  // Learnt of late, it doesn't take away what is being typed.
  type('User Name', 'a');
  // The switch comes on while the user types. The password panel stays with its text, and only the
  // way back is a different one.
  await act(async () => void store.dispatch(setCustomization({ 248: 1 })));
  expect(field('User Name')).toHaveProperty('value', 'a');
  await press('Back');
  // Still the one call from before: this time Back led to single sign-on and did not leave the
  // panels.
  expect(backFunction).toHaveBeenCalledTimes(1);
  expect(screen.queryByPlaceholderText('Password')).toBeNull();
});

test('the way in opens when both fields hold text; the switches hide its side ways', async () => {
  draw({});
  const isDisabled = () => button('Log In').getAttribute('aria-disabled') === 'true';
  // A single space counts as text: the button stays shut just until the password is filled too.
  type('User Name', ' ');
  expect(isDisabled()).toBe(true);
  fireEvent.change(screen.getByPlaceholderText('Password'), { target: { value: 'x' } });
  expect(isDisabled()).toBe(false);
  await press('Clear');
  expect(isDisabled()).toBe(true);

  const links = ['Forgot Password', 'Login with One-Time Password'];
  expect(links.map((link) => screen.queryByText(link) !== null)).toEqual([true, true]);
  // The two switches move in opposite directions, 130 from 1 to 0 and 272 from 0 to 1, and both
  // links go.
  await act(async () => void store.dispatch(setCustomization({ 130: 0, 272: 1 })));
  expect(links.map((link) => screen.queryByText(link) !== null)).toEqual([false, false]);
});

test('earlier codes are offered by what was typed, in its case', async () => {
  for (const code of ['acme', 'ACME', 'globex']) store.dispatch(addToEnteredCompanyCodes(code));
  draw({ startStatus: 'company' });
  // `queryByText` looks at text on the page and not at the value of a field, so a code typed or
  // chosen is not mistaken for an offered one.
  const offered = () => ['acme', 'ACME', 'globex'].filter((code) => screen.queryByText(code));
  expect(offered()).toEqual([]);
  fireEvent.focus(field('Enter your company code'));
  expect(offered()).toEqual(['acme', 'ACME', 'globex']);
  // 'ac' fits 'acme' but not 'ACME', since case counts; before anything was typed, focus alone
  // offered all three.
  type('Enter your company code', 'ac');
  expect(offered()).toEqual(['acme']);
  await press('acme');
  expect(field('Enter your company code')).toHaveProperty('value', 'acme');
  expect(screen.queryByText('acme')).toBeNull();
});

test('the reCAPTCHA page runs behind the password only, also when its key comes late', async () => {
  const wanted = () => store.getState().customization.reCaptchaVisiblity;
  store.dispatch(setSoapServiceUrl('https://soap.acme.test'));
  store.dispatch(setCustomization({ 161: 1 }));
  draw({});
  expect(wanted()).toBe(0);
  // The password panel is already shown when the key arrives, so the page has to start without a
  // change of panel.
  await act(async () => void store.dispatch(setReCaptchaSiteKey('key')));
  expect(wanted()).toBe(1);
  await press('Change Company Code');
  expect(wanted()).toBe(0);
  // Going to change the company drops the key, as it belongs to the company being left.
  expect(store.getState().customization.reCaptchaSiteKey).toBeNull();
  // Who stays with the old company needs its token again.
  await press('Cancel');
  expect(wanted()).toBe(1);
});

test('at a first start the switches are asked for at once, and lead a quick user on', async () => {
  // The function given to a promise runs at once, so `tell` is the real resolver as soon as the
  // servers are set up. The REST address never comes, which shows that the switches do not wait
  // for it.
  let tell = (_switches: string) => {};
  fakeServers({
    GetApiUrl: new Promise(() => undefined),
    GetCustomizationListBeforeLogin: new Promise((resolve) => (tell = resolve)),
  });
  store.dispatch(setSoapServiceUrl('https://soap.acme.test'));
  draw({});
  // Not awaited, as the password panel has to be seen while the answers are still out.
  void prepareCompany();
  expect(panel()).toBe('Log In');
  await act(async () => tell('{"248":1}'));
  await waitFor(() => expect(screen.queryByPlaceholderText('Password')).toBeNull());
});

test('switches that have not come are asked for again, and lead to single sign-on', async () => {
  const { answers } = fakeServers({ GetCustomizationListBeforeLogin: { status: 503 } });
  store.dispatch(setSoapServiceUrl('https://soap.acme.test'));
  await prepareCompany();
  // This second request meets the 503 as well, so the switches are still missing when the panels
  // are drawn.
  await catchUpOn('companySwitches');
  // Changes the answers the servers already use; from here on, asking again succeeds, and that has
  // to lead from the password to single sign-on.
  answers.GetCustomizationListBeforeLogin = '{"248":1}';
  draw({});
  await waitFor(() => expect(screen.queryByPlaceholderText('Password')).toBeNull());
  await screen.findByText(language.samlText1);
});
