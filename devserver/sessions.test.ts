import { enrolmentOf, findActivity } from './learning/enrolments';
import { clientOf } from './client';
import { startDevServer, type DevServer } from './index';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test('a check-in counts once, for who takes part, while the session is open', async () => {
  const { person, send } = clientOf(server);
  const checkIn = async (sessionNo: number, place = '40.5,-3.75') => {
    const query = `activityID=1003&unitID=2003001&sessionNo=${sessionNo}&locationInfo=${place}`;
    const reply = await send('PUT', `sessions?${query}`);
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
