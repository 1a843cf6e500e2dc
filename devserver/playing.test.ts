import type { ActivityRecord } from '../src/net/records';
import { clientOf, unitsOf } from './client';
import { startDevServer, type DevServer } from './index';
import { decipher, encipher } from './keys';
import { readCall } from './soap/envelope';
import { issueToken } from './tokens';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function signIn() {
  const client = clientOf(server);
  const { person } = client;
  const open = async (id: number): Promise<ActivityRecord> =>
    (await client.read(`activities/GetById?id=${id}`)).activityList.activity;

  const userToken = issueToken(server.world, person, 'soap');
  const courseData = async (command: string, unitID: number, text = '') => {
    const values = {
      unitID,
      aicc_sid: '77',
      command,
      aicc_data: text && encipher(text),
      interactionType: 1,
      OwnerPassword: 'Cam<1935>&Sanayi',
      userCode: person.userID,
      appCode: 4,
      userToken,
    };
    const children = Object.entries(values).map(
      ([name, value]) => `<${name}><![CDATA[${value}]]></${name}>`,
    );
    const reply = await fetch(
      `${server.url}/anadolucam/rudidozu60_service/lms_mobileservice.asmx`,
      {
        method: 'POST',
        headers: { 'Content-Type': 'text/xml;charset=utf-8' },
        body: `<soap:Envelope xmlns:soap="http://schemas.xmlsoap.org/soap/envelope/"><soap:Body><GetCourseDataEnc xmlns="http://tempuri.org/">${children.join('')}</GetCourseDataEnc></soap:Body></soap:Envelope>`,
      },
    );
    return readCall(await reply.text()).values.GetCourseDataEncResult ?? 'fault';
  };
  return { ...client, open, courseData };
}

const report = (status: string, location: number, score: number) =>
  `[core]\r\nlesson_status=${status}\r\nlesson_location=${location}\r\nscore=${score}\r\ntime=00:00:40\r\n[core_lesson]\r\n\r\ndate=20.12.2026 10:15:00\r\n[objectives_status]\n  `;

async function videoService(person = signIn()) {
  const variables: { code: number; value: string }[] = await person.ask(
    'POST',
    'system/GetSystemVariables',
    [242, 243],
  );
  const [base, clientid] = variables.map(({ value }) => value) as [string, string];
  const post = (path: string, headers: Record<string, string>) =>
    fetch(base + path, { method: 'POST', headers, body: '{}' });
  const { Token: token } = await (await post('api/auth/token?nonce=0.5', { clientid })).json();
  return { post, video: (id: string) => post(`api/video/${id}`, { token }) };
}

test('a video is found by a token, which runs out, and comes in parts', async () => {
  const person = signIn();
  const { post, video } = await videoService(person);
  expect((await post('api/auth/token?nonce=0.5', { clientid: 'nobody' })).status).toBe(401);

  const [, , stretching] = unitsOf((await person.open(1009)).unitordirectories);
  const info = await (await video(stretching!.playUrl!.playUrl)).json();
  const part = await fetch(info.VideoUri, { headers: { Range: 'bytes=4-7' } });
  expect([part.status, await part.text()]).toEqual([206, 'ftyp']);
  expect(info.Subtitles).toHaveLength(6);
  for (const { subtitleSource } of info.Subtitles)
    for (const address of [subtitleSource, `${subtitleSource}.vtt`])
      expect(await (await fetch(address)).text()).toMatch(
        /^WEBVTT\n\n1\n00:04\.000 --> 00:13\.900 .*\n.+\n/,
      );

  server.setClock(new Date(Date.now() + 16 * 60_000));
  expect((await video(stretching!.playUrl!.playUrl)).status).toBe(401);
  server.setClock(new Date());
});

test('videos come as a stream, a page or a file that has moved, too', async () => {
  const { video } = await videoService();
  const info = async (id: string) => (await video(id)).json();
  const { AdaptiveStreamUrl } = await info('V1004001');
  const playlist = await (await fetch(AdaptiveStreamUrl)).text();
  const segments = new URL(/^\w+\.mp4$/m.exec(playlist)![0], AdaptiveStreamUrl);
  expect((await fetch(segments, { headers: { Range: 'bytes=0-9' } })).status).toBe(206);

  const page = await info('V1012001');
  expect(page).toMatchObject({ VideoUri: null, AdaptiveStreamUrl: null });
  expect(await (await fetch(page.FrameUri)).text()).toContain('<video');

  const redirected = await fetch((await info('V1016001')).VideoUri);
  expect([redirected.redirected, redirected.headers.get('Content-Type')]).toEqual([
    true,
    'video/mp4',
  ]);
  expect((await video('V1')).status).toBe(404);
});

test('reported progress is read again, completes the activity and brings awards once', async () => {
  const client = signIn();
  const { person, read, open, courseData } = client;
  const awards = async () =>
    (await read('gamification/calculate/')).map(
      ({ parameters }: { parameters: { imageFileName: string } }) =>
        /(\S+)\.webp/.exec(parameters.imageFileName)![1]!.replace('images/badges/', ''),
    );
  expect([await awards(), await awards()]).toEqual([['arrival'], []]);
  const units = unitsOf((await open(1009)).unitordirectories);
  const [first, second] = units.map(({ unitID }) => unitID) as [number, number];
  const stored = async () => JSON.parse(decipher(await courseData('getParam', first)));
  expect((await stored()).aicc_data).toContain('LESSON_LOCATION=\r\n');

  const half = report('I', 24, 50);
  expect(await courseData('putParam', first, half)).toBe('true');
  expect(server.world.logs.courseData).toEqual([
    { userID: person.userID, unitID: first, text: half },
  ]);
  expect(await stored()).toEqual({
    aicc_sid: '77',
    aicc_data:
      '[core]\r\nLESSON_STATUS=I\r\nLESSON_LOCATION=24\r\nSCORE=50\r\nTIME=00:00:40\r\n[core_lesson]\r\n\r\ndate=20.12.2026 10:15:00\r\n[objectives_status]\n  ',
  });
  expect(await open(1009)).toMatchObject({ completionStatus: 2, nextUnit: units[0]!.id });

  await courseData('putParam', first, report('C', 48, 100));
  expect(await open(1009)).toMatchObject({ nextUnit: units[1]!.id, timeSpentOn: 80 });
  // It is for the app not to tell less than before.
  await courseData('putParam', first, report('I', 10, 20));
  expect((await stored()).aicc_data).toMatch(
    /STATUS=I\r\nLESSON_LOCATION=10\r\nSCORE=20\r\nTIME=00:02:00\r\n[^]*date=20\.12\.2026 10:15:00\r/,
  );
  expect(await open(1009)).toMatchObject({ nextUnit: units[0]!.id, timeSpentOn: 120 });
  await courseData('putParam', first, report('C', 48, 100));
  expect([await awards(), await awards()]).toEqual([['first-step'], []]);

  await courseData('putParam', second, report('C', 48, 100));
  await courseData('putParam', units[2]!.unitID, report('C', 60, 100));
  const finished = await open(1009);
  expect(finished).toMatchObject({ completionStatus: 1, score: 100 });
  expect(finished.nextUnit).toBeUndefined();
  expect(await awards()).toEqual(['finisher']);
  expect((await read(`users/UserID/${person.userID}`)).user).toMatchObject({
    points: 80,
    badges: [1, 2, 4],
    nextLevel: { score: 100 },
  });
  const place = async (asker: ReturnType<typeof signIn>) =>
    (await asker.read('activities/GetActivityCompletedUsers?activityID=1009&skip=0&take=50'))
      .FinishingOrder;
  expect([await place(client), await place(signIn())]).toEqual([1, 0]);

  server.expireTokens({ user: person.userID, service: 'soap' });
  expect(await courseData('getParam', first)).toBe('InvalidToken');
});

test('a unit is rated by who was asked', async () => {
  const [one, other] = [signIn(), signIn()];
  const unitID = 1_000_000 + 1007001;
  const { answerID } = await one.ask('POST', 'survey/courseEvaluation', {
    activityID: 1007,
    unitID,
  });
  const rating = { answerID, stars: 4, explanation: '' };
  expect(await other.ask('PUT', 'survey/courseEvaluation', rating)).toHaveProperty('Message');
  expect(await one.ask('PUT', 'survey/courseEvaluation', rating)).toBe(true);
  expect(server.world.ratings.get(answerID)).toMatchObject({ unitID, stars: 4 });
});
