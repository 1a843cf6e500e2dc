/*
 * Checks over HTTP what an ordinary employee, a manager and somebody outside a group may do with
 * its wall: read pages, load pictures, pin, delete and like. Both tests share one server, so a
 * change to a wall outlasts the test that makes it.
 */
import type { WallPost } from '../../src/net/records';
import { clientOf } from '../client';
import { startDevServer, type DevServer } from '../index';
import { issueToken } from '../tokens';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function signIn(user?: string) {
  const { world } = server;
  const client = clientOf(server, user ? world.findPerson(user) : undefined);
  // Encoded because it is put into the query of a picture's address.
  const token = encodeURIComponent(issueToken(world, client.person, 'soap'));
  return { ...client, token };
}

test('a wall has its posts with their pictures, and keeps what its managers change', async () => {
  const employee = signIn();
  const manager = signIn('murat.ozdemir');
  const wall = (skip = 0): Promise<WallPost[]> =>
    employee.read(`socialgroups/WallPosts?groupID=501&skip=${skip}&take=10`);
  // A full page after 90 and nothing after 100 means the wall has exactly 100 posts.
  expect([(await wall()).length, (await wall(90)).length, (await wall(100)).length]).toEqual([
    10, 10, 0,
  ]);
  const [pinned, plain, pictured] = await wall();
  const picture = employee.web + pictured!.WallPostAttachment![0]!.PreviewUrl;
  // The preview address already has a query, so the token is joined with "&". This fetch sends no
  // header of its own, which leaves the token to decide.
  const found = [`&token=${employee.token}`, '&token=made-up'].map(async (end) => {
    return (await fetch(picture + end)).status;
  });
  expect(await Promise.all(found)).toEqual([200, 401]);

  const change = (who: typeof employee, method: string, path: string) =>
    who.send(method, path).then(({ status }) => status);
  const pin = `SocialGroups/PinWallPost?groupID=501&wallPostID=${pictured!.Id}`;
  const gone = `socialgroups/DeletePost?objectID=${pinned!.ObjectID}`;
  // The refused calls run first, while both posts are still there for the manager.
  expect([await change(employee, 'PUT', pin), await change(employee, 'DELETE', gone)]).toEqual([
    403, 403,
  ]);
  expect([await change(manager, 'PUT', pin), await change(manager, 'DELETE', gone)]).toEqual([
    200, 200,
  ]);
  // The old pinned post is gone and the newly pinned one has moved ahead of the plain one.
  expect((await wall()).slice(0, 2).map(({ Id }) => Id)).toEqual([pictured!.Id, plain!.Id]);
});

test('only its members read a closed group, and like what is written in an open one', async () => {
  const { send } = signIn();
  const status = async (method: string, path: string) => (await send(method, path)).status;
  expect(await status('GET', 'socialgroups/WallPosts?groupID=502')).toBe(403);
  expect(await status('GET', 'socialgroups/WallPosts?groupID=503')).toBe(200);
  // Group 503 can be read from outside, yet a like needs membership.
  const [post] = server.world.groups.get('anadolucam')!.find(({ id }) => id === 503)!.posts;
  expect(await status('PUT', `objects/${post!.objectID}/like`)).toBe(403);
});
