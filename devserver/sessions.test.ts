import { enrolmentOf, findActivity } from './learning/enrolments';
import { startDevServer, type DevServer } from './index';
import { issueToken } from './tokens';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test('a check-in counts once, for who takes part, while the session is open', async () => {
  const person = server.world.addPerson({ companyCode: 'anadolucam' });
  const headers = { 'Access-Token': issueToken(server.world, person, 'rest') };
  const checkIn = async (sessionNo: number, place = '40.5,-3.75') => {
    const query = `activityID=1003&unitID=2003001&sessionNo=${sessionNo}&locationInfo=${place}`;
    const address = `${server.url}/anadolucam/api/sessions?${query}`;
    const reply = await fetch(address, { method: 'PUT', headers });
    return reply.ok ? (await reply.json()).Status : reply.status;
  };
  expect(await checkIn(2, '1e-7,5')).toBe(400);
  expect([await checkIn(2), await checkIn(2), await checkIn(3), await checkIn(4)]).toEqual([
    1, 2, 3, 404,
  ]);
  const company = server.world.companies[0]!;
  const activity = findActivity(server.world, company, 1003)!;
  expect(enrolmentOf(server.world, person, activity).progress.get(1003001)?.attended).toEqual([
    1, 2,
  ]);
  enrolmentOf(server.world, person, activity).state = 'none';
  expect(await checkIn(2)).toBe(403);
});
