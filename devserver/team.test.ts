import { unitsIn } from './company/courses/model';
import { startDevServer, type DevServer } from './index';
import { issueToken } from './tokens';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test.each([
  ['anadolucam', 'users/GetByUserProperties', 'courses/PostByID/'],
  ['northwind', 'users', 'courses/'],
])('a manager at %s requests a course for the team, others don’t', async (code, list, request) => {
  const { world, url } = server;
  const lead = world.addPerson({ companyCode: code });
  const employee = world.addPerson({ companyCode: code, managerID: lead.userID });
  const course = world.activities
    .get(code)!
    .flatMap(({ content }) => unitsIn(content))
    .find(({ record }) => record.course)!.record.course!;
  const send = (person: typeof lead, path: string, body?: unknown) =>
    fetch(`${url}/${code}/api/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: {
        'Access-Token': issueToken(world, person, 'rest'),
        'Content-Type': 'application/json',
      },
      body: JSON.stringify(body),
    });
  const query = `${list}?courseID=${course.id}&opener=1&isManagerRequest=true&skip=0&take=30`;
  expect((await send(employee, query)).status).toBe(403);
  const { users } = await (await send(lead, query)).json();
  expect(users[0].id).toBe(employee.userID);
  const body = { userIDs: [employee.userID], explanation: '' };
  expect(await (await send(lead, request + course.id, body)).json()).toEqual({ isSuccess: true });
  expect([...world.courseRequests.get(employee.userID)!]).toEqual([course.id]);
});
