import { language } from '@/core/language';
import { hide, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { decryptDataWithNativeEncryption } from '@/core/text';
import type { LoginRecord } from '@/net/records';
import { getCriteria, saveNewPassword } from './newPassword';
import { fakeServers, type Answer } from '@/testing/fakeServers';

const update = 'users/UpdateUserPassword';
const user = { userID: 12, userCode: 'ada', userToken: 'old', dontAskOldPass: true } as LoginRecord;
const changed = '{"isSuccess":true,"message":"Done."}';
const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const page = { markWrong: jest.fn(), clear: jest.fn() };
const modal = () => store.getState().modal;

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(hide());
  store.dispatch(setLoginInfo(user));
});

test.each(['Secret1', 'secret1 '])('%j is not the same as "secret1"', async (other) => {
  const { arrived } = fakeServers({});
  await saveNewPassword('secret1', other, page);
  expect((modal().data as DataOf<2>).text).toBe(language.reenterNewPassword);
  expect(page.markWrong).toHaveBeenCalled();
  expect(arrived).toEqual([]);
});

test('the user goes on with the new password', async () => {
  const next = { ...user, userToken: 'new', dontAskOldPass: false };
  fakeServers({ [update]: changed, CheckIfUserExists: JSON.stringify([next]) });
  await saveNewPassword('secret1', 'secret1', page);
  expect(modal()).toMatchObject({ modalType: 15, data: { text: 'Done.' } });
  expect(navigate).toHaveBeenCalledWith('Home');
  const { loginInfo, totalInfo } = store.getState();
  expect(loginInfo.data).toEqual(next);
  expect(await decryptDataWithNativeEncryption(totalInfo.password ?? '')).toBe('secret1');
});

test('without the new sign-in the old session stays', async () => {
  fakeServers({ [update]: changed });
  await saveNewPassword('secret1', 'secret1', page);
  expect(modal().modalType).toBe(15);
  expect(navigate).not.toHaveBeenCalled();
  expect(store.getState().loginInfo.data).toEqual(user);
});

test.each([
  [
    '{"isSuccess":false,"message":"<b>Longer</b><BR />With a digit"}',
    16,
    { text: () => language.invalidCriteria, message: 'Longer\nWith a digit' },
  ],
  ['noAnswer', 2, { text: () => language.unexpectedError }],
] as [Answer, number, { text: () => string; message?: string }][])(
  'a password that was not taken (%p) is told with the reason',
  async (answer, kind, { text, ...rest }) => {
    fakeServers({ [update]: answer });
    await saveNewPassword('a', 'a', page);
    expect(modal()).toMatchObject({ modalType: kind, data: { text: text(), ...rest } });
    expect(page.clear).not.toHaveBeenCalled();
  },
);

test.each([
  ['{"PasswordRequirements":["Long","Not the old one"]}', ['Long']],
  ['{"PasswordRequirements":["Not the old one"]}', []],
  [{ status: 500 }, undefined],
] as [Answer, string[] | undefined][])('of the rules %p are shown %p', async (answer, shown) => {
  fakeServers({ 'users/GetPasswordSettings': answer });
  expect(await getCriteria()).toEqual(shown);
});
