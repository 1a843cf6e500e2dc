import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language, setLanguage } from '@/core/language';
import { hide, modals, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { decryptDataWithNativeEncryption } from '@/core/text';
import type { LoginRecord } from '@/net/records';
import { fakeServers, type Answer } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import CreatePassword from './CreatePassword';

jest.mock('@/core/session/start', () => ({ alreadyLoggedInAndStarting: jest.fn() }));

const update = 'users/UpdateUserPassword';
const rules = 'users/GetPasswordSettings';
const user = { userID: 12, userCode: 'ada', userToken: 'old', dontAskOldPass: true } as LoginRecord;
const next = { ...user, userToken: 'new', dontAskOldPass: false };
const changed = '{"isSuccess":true,"message":"Done."}';
const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const modal = () => store.getState().modal;
const fields = () => [...document.querySelectorAll('input')];

async function draw() {
  openScreen('CreatePassword');
  await act(async () => undefined);
}
async function save(first: string, second = first) {
  await draw();
  fireEvent.change(fields()[0]!, { target: { value: first } });
  fireEvent.change(fields()[1]!, { target: { value: second } });
  await press(language.save);
  await act(async () => undefined);
}

beforeAll(() => registerFeatures([{ screens: { CreatePassword } }]));
beforeEach(() => {
  setLanguage(1);
  jest.clearAllMocks();
  store.dispatch(hide());
  store.dispatch(setLoginInfo(user));
});

test.each(['Secret1', 'secret1 '])('%j is not the same as "secret1"', async (other) => {
  const { arrived } = fakeServers({});
  await save('secret1', other);
  expect((modal().data as DataOf<'error'>).text).toBe(language.reenterNewPassword);
  expect(arrived.map(({ name }) => name)).toEqual([rules]);
});

test('the user goes on with the new password', async () => {
  fakeServers({ [update]: changed, CheckIfUserExists: JSON.stringify([next]) });
  await save('secret1');
  expect(modal()).toMatchObject({ modalType: modals.info, data: { text: 'Done.' } });
  expect(navigate).toHaveBeenCalledWith('Home');
  const { loginInfo, totalInfo } = store.getState();
  expect(loginInfo.data).toMatchObject(next);
  expect(await decryptDataWithNativeEncryption(totalInfo.password ?? '')).toBe('secret1');
});

test('whoever must set a new password is told when the old one has expired', async () => {
  fakeServers({});
  openScreen('CreatePassword', { closeHeaderLeft: true });
  await act(async () => undefined);
  expect(screen.queryByText(language.passwordHasExpired)).toBeNull();
  await act(async () => store.dispatch(setLoginInfo({ ...user, passwordExpired: true })));
  screen.getByText(language.passwordHasExpired);
});

test('a new password that another page has set opens the app', async () => {
  fakeServers({});
  openScreen('CreatePassword', { closeHeaderLeft: true });
  await act(async () => undefined);
  expect(NavigationService.getActiveScreen()).toBe('CreatePassword');
  await act(async () => store.dispatch(setLoginInfo(next)));
  expect(NavigationService.getActiveScreen()).toBe('MainScreen');
});

test('a sign-in that fails after the change can be repeated; the old password is gone', async () => {
  const servers = fakeServers({ [update]: changed });
  await save('secret1');
  expect(modal().show).toBe(false);
  await screen.findByRole('heading', { name: 'Done.' });
  expect(fields()).toEqual([]);
  const { loginInfo, totalInfo } = store.getState();
  // A reload goes on with what the server already knows.
  expect(loginInfo.data).toEqual({ ...user, dontAskOldPass: false, passwordExpired: false });
  expect(await decryptDataWithNativeEncryption(totalInfo.password ?? '')).toBe('secret1');

  servers.answers.CheckIfUserExists = JSON.stringify([next]);
  await press(language.tryAgain);
  await act(async () => undefined);
  expect(store.getState().loginInfo.data).toMatchObject(next);
  expect(navigate).toHaveBeenCalledWith('Home');
  expect(servers.arrived.filter(({ name }) => name === update)).toHaveLength(1);
});

test.each([
  [
    '{"isSuccess":false,"message":"<b>Longer</b><BR />With a digit"}',
    16,
    { text: () => language.invalidCriteria, message: 'Longer\nWith a digit' },
  ],
  ['noAnswer', 2, { text: () => language.internetError }],
] as [Answer, number, { text: () => string; message?: string }][])(
  'a password that was not taken (%p) is told with the reason and stays in the fields',
  async (answer, kind, { text, ...rest }) => {
    fakeServers({ [update]: answer });
    await save('a');
    expect(modal()).toMatchObject({ modalType: kind, data: { text: text(), ...rest } });
    expect(fields().map(({ value }) => value)).toEqual(['a', 'a']);
  },
);

test.each([
  ['{"PasswordRequirements":["Long","Not the old one"]}', ['Long']],
  ['{"PasswordRequirements":["Not the old one"]}', []],
  [{ status: 500 }, undefined],
] as [Answer, string[] | undefined][])('of the rules %p are shown %p', async (answer, shown) => {
  fakeServers({ [rules]: answer });
  await draw();
  if (!shown) return expect(screen.queryByText(language.passwordCriteria)).toBeNull();
  await press(language.passwordCriteria);
  expect(modal()).toMatchObject({ modalType: modals.passwordCriteria, data: { criterias: shown } });
});
