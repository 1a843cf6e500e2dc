import { unitsIn } from './company/courses/model';
import { clientOf } from './client';
import { startDevServer, type DevServer } from './index';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test.each([
  ['anadolucam', 'users/GetByUserProperties', 'courses/PostByID/'],
  ['northwind', 'users', 'courses/'],
])('a manager at %s requests a course for the team, others don’t', async (code, list, request) => {
  const { world } = server;
  const lead = world.addPerson({ companyCode: code });
  const employee = world.addPerson({ companyCode: code, managerID: lead.userID });
  const course = world.activities
    .get(code)!
    .flatMap(({ content }) => unitsIn(content))
    .find(({ record }) => record.course)!.record.course!;
  const query = `${list}?courseID=${course.id}&opener=1&isManagerRequest=true&skip=0&take=30`;
  expect((await clientOf(server, employee).send('GET', query)).status).toBe(403);
  const { ask, read } = clientOf(server, lead);
  const { users } = await read(query);
  expect(users[0].id).toBe(employee.userID);
  const body = { userIDs: [employee.userID], explanation: '' };
  expect(await ask('POST', request + course.id, body)).toEqual({ isSuccess: true });
  expect([...world.courseRequests.get(employee.userID)!]).toEqual([course.id]);
});
