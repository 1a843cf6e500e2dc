import { clientOf } from '../client';
import { startDevServer, type DevServer } from '../index';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function signIn() {
  const { send } = clientOf(server);
  return async (method: string, path: string, draft: object) =>
    (await send(method, `comments/${path}`, { MentionedObjects: [], ...draft })).status;
}

test('a comment is its author’s to edit, and stays an answer', async () => {
  const [author, other] = [signIn(), signIn()];
  const { comments, activities } = server.world;
  const { objectID } = activities.get('anadolucam')![0]!.record;
  const draft = { objectID, commentBody: '<p>a</p>' };
  expect(await author('POST', 'AddComment', draft)).toBe(200);
  const first = comments.at(-1)!;
  expect(await author('POST', 'AddComment', { ...draft, repliesTo: first.id })).toBe(200);

  const answer = comments.at(-1)!;
  const edit = { commentBody: '<p>b</p>', objectID };
  expect(await other('PUT', `UpdateComment/${answer.id}`, edit)).toBe(403);
  expect(await author('PUT', `UpdateComment/${answer.id}`, edit)).toBe(200);
  expect(answer).toMatchObject({ text: '<p>b</p>', repliesTo: first.id });
});

test.each([
  { commentBody: '<p>@[1#2#Eli#u#34]</p>' },
  { commentBody: '<p>a</p>', MentionedObjects: ['34'] },
  { commentBody: '<p>@[1#2#Eli#u#34]</p>', MentionedObjects: [34] },
  { commentBody: '<p>a</p>', Images: [1] },
])('%j isn’t taken', async (draft) => {
  const { objectID } = server.world.activities.get('anadolucam')![0]!.record;
  expect(await signIn()('POST', 'AddComment', { objectID, ...draft })).toBe(400);
});
