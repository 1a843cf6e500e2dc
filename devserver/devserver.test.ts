/*
 * Tests the development server over real HTTP. A new server starts before each test and closes
 * after it, so faults, a moved clock and recorded requests can't reach the next test. Requests go
 * through ask, and control calls through command, which posts JSON below /__dev/. The last group
 * puts the file reply behind a plain Node server of its own, to check byte ranges apart from the
 * routes.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { startDevServer, type DevServer } from './index';
import { file, send } from './replies';

let server: DevServer;
beforeEach(async () => void (server = await startDevServer()));
afterEach(() => server.close());

const ask = (path: string, init?: RequestInit) => fetch(server.url + path, init);
const command = (path: string, body: unknown) =>
  ask(`/__dev/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

test('a browser may call it from another address, with any header', async () => {
  const preflight = await ask('/health', {
    method: 'OPTIONS',
    headers: { Origin: 'http://app', 'Access-Control-Request-Headers': 'access-token,mobile-app' },
  });
  expect(preflight.status).toBe(204);
  expect(preflight.headers.get('Access-Control-Allow-Headers')).toBe('access-token,mobile-app');

  // A refusal needs the header as well: without it a browser hides the 503 from the app and
  // reports a network failure instead.
  server.disturb({ path: '/health', status: 503 });
  const refused = await ask('/health', { headers: { Origin: 'http://app' } });
  expect(refused.headers.get('Access-Control-Allow-Origin')).toBe('http://app');
});

test('what arrived can be read, and a reset forgets it with the clock', async () => {
  // Written by hand, so the line ends must be CRLF and "end" must equal the boundary in the header
  // below.
  const form = '--end\r\nContent-Disposition: form-data; name="note"\r\n\r\ntamam\r\n--end--\r\n';
  await ask('/HEALTH?a=1');
  const headers = { 'Content-Type': 'multipart/form-data; boundary=end' };
  await ask('/nowhere', { method: 'POST', headers, body: form });
  expect(await (await ask('/__dev/arrived')).json()).toMatchObject([
    { method: 'GET', path: '/HEALTH', query: { a: '1' }, status: 200 },
    { method: 'POST', path: '/nowhere', body: { note: 'tamam' }, status: 404 },
  ]);

  await command('clock', { now: '2031-05-01T09:00:00Z' });
  expect(await (await ask('/health')).text()).toContain('2031-05-01T09:00');
  expect((await command('reset', {})).status).toBe(204);
  expect(await (await ask('/health')).text()).not.toContain('2031');
  expect(server.arrived('/nowhere')).toEqual([]);
});

test('a fault meets as many requests as it says', async () => {
  // Both faults match /health. The first request uses up this one, the second meets the wildcard
  // and gets no answer, so fetch rejects, and the third finds both used up.
  await command('fault', { path: '/health', times: 1, status: 500, reply: 'InvalidToken' });
  await command('fault', { path: '/*', times: 1, noAnswer: true });
  const refused = await ask('/health');
  expect([refused.status, await refused.text()]).toEqual([500, 'InvalidToken']);
  await expect(ask('/health')).rejects.toThrow();
  expect((await ask('/health')).status).toBe(200);
});

test.each([
  ['clock', { now: 'soon' }],
  ['fault', { path: '/health' }],
  ['fault', { path: '/health', status: 500, time: 1 }],
  ['expire', { token: 'unknown' }],
])('a wrong control call is refused: %s %j', async (path, body) => {
  expect((await command(path, body)).status).toBe(400);
});

describe('a file', () => {
  let files: Server;
  beforeAll(async () => {
    // The file served is this test's own source, so the expected texts depend on how it begins and
    // ends.
    files = createServer((request, response) => void send(request, response, file(__filename)));
    // Port 0 lets the system choose a free port, which the tests read from address().
    await new Promise<void>((resolve) => files.listen(0, '127.0.0.1', resolve));
  });
  afterAll(() => void files.close());

  // Both ends of a range count: 3-5 is three bytes. A start beyond the end of the file gives 416.
  test.each([
    ['bytes=0-5', 206, 'import'],
    ['bytes=3-5', 206, 'ort'],
    ['bytes=-4', 206, '});\n'],
    ['bytes=9999999-', 416, ''],
  ])('is sent in parts: %s', async (Range, status, text) => {
    const { port } = files.address() as AddressInfo;
    const part = await fetch(`http://127.0.0.1:${port}`, { headers: { Range } });
    expect([part.status, await part.text()]).toEqual([status, text]);
  });
});
