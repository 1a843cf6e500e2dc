import axios, { AxiosError, AxiosHeaders } from 'axios';
import { store } from '../store';
import { setLoginInfo } from '../store/loginInfo';
import { saveErrorToFirestore } from './errorReport';

const sent: { address?: string; body: string }[] = [];
axios.defaults.adapter = async (config) => {
  sent.push({ address: config.url, body: String(config.data) });
  throw new Error('The report is refused');
};

/** The report as it left, with its texts read. */
async function reportOf(error: unknown, type?: unknown, unit?: unknown) {
  sent.length = 0;
  saveErrorToFirestore(error, type, unit);
  await new Promise((resolve) => setTimeout(resolve));
  expect(sent).toHaveLength(1);
  const report = JSON.parse(sent[0]!.body) as Record<string, string>;
  return { report, details: JSON.parse(report.errorDetails!) as Record<string, string> };
}

/** Every place where a failed request keeps what signs the user in. */
function failedRequest() {
  const config = {
    url: 'video/token?id=5&token=hush1',
    method: 'post',
    headers: new AxiosHeaders({ 'Access-Token': 'hush2', Authorization: 'Bearer hush3' }),
    data: '{"userCode":"ayse","password":"hush4"}',
  };
  const request = { _url: 'video/token?id=5', _headers: { apikey: 'hush5' }, _response: 'hush6' };
  const response = {
    status: 403,
    statusText: 'Forbidden',
    headers: { 'set-cookie': 'hush7' },
    config,
    request,
    data: {
      reason: 'Expired',
      userToken: 'hush8',
      inner: '{"why":"late","OwnerPassword":"hush 9"}',
      envelope: '<s:Envelope><userToken><![CDATA[hush10]]></userToken></s:Envelope>',
    },
  };
  const error = new AxiosError('Refused: {"Access-Token": "hush 11"}', 'ERR', config, request);
  return Object.assign(error, {
    response,
    detail: { self: error, text: 'Authorization: Bearer hush12' },
  });
}

test('tells what failed and no secret', async () => {
  store.dispatch(setLoginInfo({ companyUniqueName: 'ornek', userToken: 'hush' } as never));
  const unit = { unitID: 5, launch: 'https://a.example/?x=1&userToken=hush13' };
  const { report, details } = await reportOf(failedRequest(), 'getVideoToken', unit);

  expect(sent[0]!.address).toMatch(/\/Errors$/);
  expect(sent[0]!.body).not.toContain('hush');
  expect(report.companyCode).toBe('ornek');
  expect(report.errorType).toBe('"getVideoToken"');
  expect(JSON.parse(report.unit!)).toMatchObject({ unitID: 5 });
  expect(Date.parse(report.dateTime!)).not.toBeNaN();
  expect(JSON.parse(details.requestError!)).toEqual({ _url: 'video/token?id=5' });
  expect(JSON.parse(details.responseError!)).toMatchObject({
    status: 403,
    config: { method: 'post' },
    data: { reason: 'Expired', inner: '{"why":"late"}' },
  });
  expect(details.stack).toContain('errorReport.test');
});

test('what is absent or has no JSON form is empty', async () => {
  const { report, details } = await reportOf(undefined, 1n);
  expect([report.unit, report.errorType]).toEqual(['', '']);
  expect(new Set(Object.values(details))).toEqual(new Set(['']));
  expect(Object.keys(details)).toHaveLength(6);
});
