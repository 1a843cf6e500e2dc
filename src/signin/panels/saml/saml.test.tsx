import { act, screen } from '@testing-library/react';
import { loggedIn } from '@/core/session/start';
import { store } from '@/core/store';
import { setSoapBaseUrl } from '@/net/soapClient';
import { fakeServers } from '@/testing/fakeServers';
import { drawPart } from '@/testing/openScreen';
import { modals } from '@/core/store/modal';
import { press } from '@/testing/press';
import { isEndPage } from './samlPages';
import { SamlPanel } from './SamlPanel';

jest.mock('@/core/session/start', () => ({ loggedIn: jest.fn(async () => undefined) }));

const host = 'https://lms.acme.test';
const start = `${host}/aspx/saml2/index.aspx?m=1`;

test.each([
  [`${host}/aspx/saml2/login_saml.aspx`, true],
  [`${host}/aspx/saml2/index.aspx`, false],
  ['https://evil.test/login_saml.aspx', false],
  [`https://evil.test/?${host}/login_saml.aspx`, false],
  ['https://lms.acme.test.evil.test/login_saml.aspx', false],
  ['https://lms.acme.test@evil.test/login_saml.aspx', false],
  ['http://lms.acme.test/login_saml.aspx', false],
  ['login_saml', false],
])('%s as the end page: %s', (address, isTrusted) =>
  expect(isEndPage(address, start)).toBe(isTrusted),
);

const props = {
  backFunction: jest.fn(),
  changeStatus: jest.fn(),
  loginCompleted: jest.fn(),
  setIsInCompanyLogin: jest.fn(),
};
const draw = () => act(async () => void drawPart(<SamlPanel {...props} />));
const frame = () => document.querySelector('iframe')!;
const post = (data: object, origin = host, source: unknown = frame().contentWindow) =>
  act(async () => {
    dispatchEvent(new MessageEvent('message', { data, origin, source: source as Window }));
  });

beforeEach(() => {
  jest.clearAllMocks();
  setSoapBaseUrl(`${host}/rudidozu60_service/lms_mobileservice.asmx`);
  globalThis.fetch = jest.fn(() => new Promise<Response>(() => undefined));
  fakeServers({
    'Configuration/GetSystemTemplates': JSON.stringify([
      { TemplateID: 253, TemplateText: 'Our account' },
      { TemplateID: 254, TemplateText: 'Password' },
    ]),
  });
});

test('only the end page in its own frame says who has signed in', async () => {
  await draw();
  await press('Our account');
  expect(props.setIsInCompanyLogin).toHaveBeenLastCalledWith(true);
  const report = {
    address: `${host}/aspx/saml2/login_saml.aspx`,
    text: JSON.stringify([{ userID: 7, webApiURL: `${host}/api/`, userWebApiToken: 'token' }]),
  };
  await post(report, host, window);
  await post(report, 'https://evil.test');
  await post({ ...report, address: 'https://evil.test/login_saml' }, 'https://evil.test');
  expect(loggedIn).not.toHaveBeenCalled();
  await post(report);
  expect(loggedIn).toHaveBeenCalledWith(expect.objectContaining({ userID: 7 }));
  expect(props.loginCompleted).toHaveBeenCalledTimes(1);
});

test.each(['[]', 'Server Error', '{"userID":7}', '[null]'])(
  'an end page with %s leads back to the ways in',
  async (text) => {
    await draw();
    await press('Our account');
    await post({ address: `${host}/aspx/saml2/login_saml.aspx`, text });
    expect(store.getState().modal.modalType).toBe(modals.error);
    expect(props.setIsInCompanyLogin).toHaveBeenLastCalledWith(false);
    await press('Password');
    expect(props.changeStatus).toHaveBeenCalledWith('normal');
  },
);

test('a company that gives no texts has those of the app', async () => {
  fakeServers({});
  await draw();
  expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual([
    'Back',
    'Internal User Login',
    'External User Login',
  ]);
});
