/*
 * Runs `resolveCompany` against fake servers and a mocked panel, then checks what the user is
 * told, where the panel is led and what the store keeps. `resolve` puts up new servers at each
 * call and returns the modal as it stands at the end. The count of wrong codes lives in the module
 * and outlasts a test, so the order of tests that send unknown codes matters.
 */
import { serviceConfig } from '@/core/edition';
import { language } from '@/core/language';
import { hide, modals } from '@/core/modal';
import { store } from '@/core/store';
import { setApiUrl, setSoapServiceUrl } from '@/core/store/url';
import { getRestBaseUrl } from '@/net/rest';
import { getSoapBaseUrl } from '@/net/soapClient';
import { getReCaptchaSiteKey } from '@/net/system';
import { keyValue } from '@/platform/keyValue';
import { resolveCompany } from './companyCode';
import { fakeServers, type FakeServers } from '@/testing/fakeServers';

const address = 'https://soap.acme.test/service';
/**
 * A company that answers everything; 248 is 0, which leads to the password and not to single
 * sign-on.
 */
const found = {
  CheckIfCompanyExists: JSON.stringify({ CompanyID: 7, CompanyServiceURL: address }),
  GetApiUrl: 'https://rest.acme.test/api/',
  GetCustomizationListBeforeLogin: '{"130":1,"248":0}',
};
const unknown = { CheckIfCompanyExists: 'null' };

const makePanel = () => ({
  changeStatus: jest.fn(),
  clearCurrentIconState: jest.fn(),
  markWrong: jest.fn(),
  clear: jest.fn(),
  retry: jest.fn(),
});
let panel: ReturnType<typeof makePanel>;
let servers: FakeServers;
const resolve = async (answers: FakeServers['answers'], code = 'Acme') => {
  servers = fakeServers(answers);
  await resolveCompany(code, panel);
  return store.getState().modal;
};

beforeEach(() => {
  panel = makePanel();
  store.dispatch(hide());
  // Without a kept address the company found counts as a new one, so the REST address of an
  // earlier test is forgotten.
  store.dispatch(setSoapServiceUrl(null));
});

test('a known code leads to the password at the servers of its company', async () => {
  const modal = await resolve(found, ' Acme');
  expect(modal.show).toBe(false);
  expect(panel.changeStatus.mock.calls).toEqual([['normal']]);
  // The code is looked up at the common service; the REST address and the switches are then asked
  // of the company's own.
  expect(servers.arrived.map((call) => call.address)).toEqual([
    serviceConfig.art_url,
    address,
    address,
  ]);
  // The space in front is kept, both in what is sent and in what is remembered.
  expect(servers.arrived[0]?.body).toContain('<CompanyMobileCode> Acme</CompanyMobileCode>');
  expect(getRestBaseUrl()).toBe(found.GetApiUrl);
  const { url, totalInfo, companyCode } = store.getState();
  expect(url).toEqual({ soapServiceUrl: address, restApiUrl: found.GetApiUrl });
  expect(totalInfo.companyCode).toBe(' Acme');
  expect(companyCode.companyCodes).toContain(' Acme');
  expect(await keyValue.getItem('LOGIN_STATUS')).toBe('normal');
});

test('a company with single sign-on leads there, and its reCAPTCHA key is fetched', async () => {
  // The switch for single sign-on comes as the string "1" here and has to count like the number.
  await resolve({
    ...found,
    GetCustomizationListBeforeLogin: '{"161":1,"248":"1"}',
    'Configuration/VariableListBeforeLogin': '{"177":"site-key"}',
  });
  expect(panel.changeStatus).toHaveBeenCalledWith('saml');
  expect(await keyValue.getItem('LOGIN_STATUS')).toBe('saml');
  // `resolveCompany` does not wait for the key, so its answer gets a moment to arrive.
  await new Promise(process.nextTick);
  expect(store.getState().customization.reCaptchaSiteKey).toBe('site-key');
});

test('the third wrong code makes the user wait; a right one between forgives none', async () => {
  expect((await resolve(unknown)).modalType).toBe(modals.threePartError);
  await resolve(found);
  expect((await resolve(unknown)).modalType).toBe(modals.threePartError);
  // The two refusals below the limit mark the field; the third empties it instead.
  expect(panel.markWrong).toHaveBeenCalledTimes(2);
  expect(panel.clear).not.toHaveBeenCalled();

  expect((await resolve(unknown)).modalType).toBe(modals.companyCodeLimit);
  expect(panel.clear).toHaveBeenCalledTimes(1);
  // The count went back to 0 at the limit, so this is a first wrong code again. It stays at 1 for
  // the tests that follow.
  expect((await resolve(unknown)).modalType).toBe(modals.threePartError);
});

test.each([
  ['no answer', 'noAnswer', 9, undefined],
  ['a time-out', 'timeOut', 9, undefined],
  ['a refusal', { status: 500 }, 2, () => language.unexpectedError],
  ['an unreadable reply', 'nonsense', 2, () => language.unexpectedError],
] as const)('%s is told in place of the loading dialog', async (_, answer, kind, text) => {
  // A failed lookup returns before anything is entered, so this address has to be found unchanged
  // at the end.
  store.dispatch(setSoapServiceUrl(address));
  const { modalType, data } = await resolve({ CheckIfCompanyExists: answer });
  expect(modalType).toBe(kind);
  // Rows without a text spread nothing here, so for them just the backdrop is compared.
  expect(data).toMatchObject({ backDropOpacity: 0.96, ...(text && { text: text() }) });
  expect(panel.changeStatus).not.toHaveBeenCalled();
  // The user may go back to the company chosen before.
  expect(getSoapBaseUrl()).toBe(address);
});

// The company was found, so neither a missing REST address nor unusable switches may stop the
// sign-in: the loading dialog goes and the password panel comes.
test.each([
  ['noAnswer', { status: 500 }],
  ['timeOut', 'null'],
] as const)(
  'what a company gives beside its address may fail (%s, %j)',
  async (answer, GetCustomizationListBeforeLogin) => {
    await resolve({ ...found, GetApiUrl: answer, GetCustomizationListBeforeLogin });
    expect(store.getState().customization.data).toBeTruthy();
    expect(store.getState().modal.modalType).toBe(null);
    expect(panel.changeStatus.mock.calls).toEqual([['normal']]);
  },
);

test("a REST address that has not come is asked for when needed; the last company's is not used", async () => {
  store.dispatch(setApiUrl('https://rest.other.test/api/'));
  const name = 'Configuration/VariableListBeforeLogin';
  await resolve({ ...found, GetApiUrl: { status: 503 }, [name]: '{"177":"site-key"}' });
  // Changed after the company was entered with a 503, so the address can come only from being
  // asked for again, at the moment the key needs it.
  servers.answers.GetApiUrl = found.GetApiUrl;
  await getReCaptchaSiteKey();
  expect(servers.arrived.at(-1)).toMatchObject({ name, address: found.GetApiUrl });
});
