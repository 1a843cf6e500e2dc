import { waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../devserver';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { userLoggedOut } from '@/core/store/reducer';
import { finishExam, sendExamLater, settleExam } from './examQueue';
import { getNotifications } from './notifications';
import { restApi } from './rest';
import { signInSomebody } from '@/testing/signIn';

// The queue waits for the connection to settle; a test doesn't.
jest.mock('@/core/text/waiting', () => ({
  ...jest.requireActual('@/core/text/waiting'),
  delayedPromise: async () => undefined,
}));

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

const exams = '/anadolucam/api/exams/';
const waiting = () => store.getState().exam.catchedToSend.map(({ url }) => url);

/** No answer comes, or the page of a network that wants a sign-in. */
async function finishOffline(id: number) {
  const how = id % 2 ? { noAnswer: true } : { status: 200, reply: '<html>Join this Wi-Fi</html>' };
  server.disturb({ path: exams + id, ...how, times: 1 });
  await restApi.post(`exams/${id}?name=R%26D`, { answers: [id] }).catch(sendExamLater);
}

/** Any answer shows that the network is back; the queue has gone through when nothing arrives. */
async function flush() {
  await getNotifications();
  let seen = -1;
  while (seen !== server.arrivals.length) {
    seen = server.arrivals.length;
    await new Promise((done) => setTimeout(done, 50));
  }
}

test('nothing of an attempt is left when the next one begins', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await signInSomebody(server);
  const finish = `${exams}FinishExam`;
  const log = `${exams}ExamLog`;
  const end = () => finishExam({ examID: 7 }, () => false);
  server.disturb({ path: log, noAnswer: true, times: 1 });
  await restApi.post('/exams/ExamLog', { examID: 7 }).catch(sendExamLater);
  server.disturb({ path: finish, noAnswer: true, times: 1 });
  server.disturb({ path: finish, status: 503, times: 1 });
  expect(await end()).toMatchObject({ fate: 'waits' });
  await expect(settleExam(7)).rejects.toMatchObject({ response: { status: 503 } });
  await settleExam(8);
  expect(waiting()).toEqual(['/exams/FinishExam', '/exams/ExamLog']);
  // The first reply was lost: the server has the answers, and refuses them from now on.
  server.disturb({ path: finish, status: 403, times: 1 });
  server.disturb({ path: log, status: 503, times: 1 });
  await Promise.all([settleExam(7), settleExam(7)]);
  expect(server.arrived(finish)).toHaveLength(3);
  expect(waiting()).toEqual([]);
});

test.each([
  [503, false, 'isForUser', 0],
  [503, true, 'waits', 1],
  [403, true, 'isRefused', 0],
])('a finish answered by %d, last try %s: %s', async (status, mustArrive, fate, left) => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await signInSomebody(server);
  server.disturb({ path: `${exams}FinishExam`, status, times: 1 });
  const finishing = finishExam({ examID: 9 }, () => mustArrive);
  // A page that closes now has kept it.
  expect(waiting()).toEqual(['/exams/FinishExam']);
  expect(await finishing).toMatchObject({ fate });
  expect(waiting()).toHaveLength(left);
  server.disturb({ path: `${exams}FinishExam`, status: 200, times: left });
  await settleExam(9);
});

test('finished exams wait for the network and for their own user', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { userCode } = await signInSomebody(server);
  for (const id of [1, 2, 3, 4]) await finishOffline(id);
  const all = [4, 3, 2, 1].map((id) => `exams/${id}?name=R%26D`);
  expect(waiting()).toEqual(all);

  store.dispatch(userLoggedOut());
  await signInSomebody(server);
  const before = server.arrived(`${exams}*`).length;
  await flush();
  expect(server.arrived(`${exams}*`)).toHaveLength(before);
  expect(waiting()).toEqual(all);

  // Back again: the newest is refused for good, the next arrives, then the network goes.
  await signInSomebody(server, { userCode, userID: server.world.findPerson(userCode).userID });
  expect(sessionOwner()).toBe(store.getState().exam.catchedToSend[0]?.owner);
  server.disturb({ path: `${exams}4`, status: 400 });
  server.disturb({ path: `${exams}3`, status: 200 });
  server.disturb({ path: `${exams}2`, noAnswer: true, times: 1 });
  server.disturb({ path: `${exams}*`, status: 200 });
  const sent = server.arrived(`${exams}*`).length;
  // Any answer shows that the network is back.
  await waitFor(async () => {
    await getNotifications();
    expect(waiting()).toEqual([]);
  });
  expect(server.arrived(`${exams}3`).at(-1)).toMatchObject({
    query: { name: 'R&D' },
    body: { answers: [3] },
    status: 200,
  });
  const order = server.arrived(`${exams}*`).slice(sent);
  const taken = order.map(({ path }) => path.split('/').at(-1)).filter((id) => id !== '4');
  expect(taken).toEqual(['3', '2', '2', '1']);
});
