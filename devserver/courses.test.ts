import type { ActivityRecord } from '../src/net/records';
import { clientOf, unitsOf } from './client';
import { startDevServer, type DevServer } from './index';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function signIn(companyCode = 'anadolucam') {
  const client = clientOf(server, server.world.addPerson({ companyCode }));
  const route = companyCode === 'northwind' ? 'activities' : 'activities/GetById';
  const open = async (id: number | string, more = ''): Promise<ActivityRecord | null> =>
    (await client.read(`${route}?id=${id}${more}`)).activityList.activity;
  return { ...client, open };
}

const servers = [
  ['new', 'anadolucam', 'activities/1007', 'activities/GetById?id=1007'],
  ['old', 'northwind', 'activities?id=1007', 'activities/1007'],
] as const;

test.each(servers)(
  'on a %s server, only who registers gets into an activity',
  async (_, company, registration, check) => {
    const { ask, read, open } = signIn(company);
    const isIn = async () => Boolean((await read(check)).activityList.activity);
    expect([await open(1007), await isIn()]).toEqual([null, false]);
    const offered = await open(1007, '&registerable=true');
    expect(offered).toMatchObject({ canRegister: true, isRegistered: false });
    expect(unitsOf(offered?.unitordirectories).filter(({ playUrl }) => playUrl)).toEqual([]);

    expect(await ask('PUT', registration)).toEqual({ isSuccess: true, message: '1007' });
    expect(await isIn()).toBe(true);
    const joined = await open(1007);
    expect(joined).toMatchObject({ canRegister: false, isRegistered: true });
    expect(unitsOf(joined?.unitordirectories)[0]?.playUrl?.windowParams).toMatch(/^aicc.*,inter/);
    expect((await open(1007, '&registerable=true'))?.isRegistered).toBe(true);

    await ask('DELETE', 'activities/1007');
    expect([await open(1007), await isIn()]).toEqual([null, false]);
  },
);

test('a registration may lead to another activity, or wait for approval', async () => {
  const { ask, read, open } = signIn();
  const { message } = await ask('PUT', 'activities/1010');
  expect(message).not.toBe('1010');
  expect([await open(1010), (await open(message))?.isRegistered]).toEqual([null, true]);

  expect(await ask('PUT', 'activities/1017')).toEqual({ isSuccess: true, message: '0' });
  expect(await ask('PUT', 'activities/1017')).toEqual({ isSuccess: false, message: '-1' });
  const { activities } = await read('activities/GetByExport?export=&take=50&skip=0');
  expect(activities).toContainEqual({ id: 1017, approveStatus: 2 });
});

test('taking an exam again does not end the registration', async () => {
  const { ask, open } = signIn();
  const [, exam] = unitsOf((await open(1012))?.unitordirectories);
  expect(exam).toMatchObject({ completionStatus: 1, canRetakeExam: true });
  await ask('DELETE', `activities/1012?unitID=${exam?.unitID}`);
  expect(unitsOf((await open(1012))?.unitordirectories)[1]).toMatchObject({ completionStatus: 5 });
});

test('likes and favourites are kept, each for who gave them', async () => {
  const [one, other] = [signIn(), signIn()];
  const { objectID, likeCount = 0 } = (await one.open(1001))!;
  await one.ask('PUT', `objects/${objectID}/like`);
  await one.ask('PUT', `Objects/ObjectAction/${objectID}/favorite`);
  const liked = { likeCount: likeCount + 1, userHasLiked: true, userHasFavorited: true };
  expect(await one.open(1001)).toMatchObject(liked);
  expect(await other.open(1001)).toMatchObject({
    ...liked,
    userHasLiked: false,
    userHasFavorited: false,
  });
  const { activityList } = await one.read('activities?skip=0&take=10&listType=4');
  expect(activityList).toMatchObject({ activities: [{ id: 1001 }], meta: { total: 1 } });
  await one.ask('PUT', `objects/${objectID}/undoLike`);
  expect(await one.open(1001)).toMatchObject({ likeCount, userHasLiked: false });
});

test('a locked unit opens at its time', async () => {
  const { open } = signIn();
  const find = async () =>
    unitsOf((await open(1001))?.unitordirectories).find(({ unitStartDate }) => unitStartDate)!;
  const locked = await find();
  expect(locked.isLocked).toBe(true);
  expect(locked.playUrl).toBeUndefined();
  expect(locked.lockReasonText).toContain('açılacak');
  server.setClock(new Date(locked.unitStartDate!));
  const unlocked = await find();
  expect([unlocked.isLocked, unlocked.lockReasonText]).toEqual([false, undefined]);
  server.setClock(new Date());
});

test('everybody starts with activities in every state, and each has its picture', async () => {
  const { web, read } = signIn();
  const listed = async (type: number): Promise<ActivityRecord[]> =>
    (await read(`activities?skip=0&take=50&listType=${type}`)).activityList.activities;
  const lists = await Promise.all([0, 1, 2, 3].map(listed));
  expect(lists.map(({ length }) => length > 0)).toEqual([true, true, true, true]);
  const certified = lists[2]!.find(({ certificate }) => certificate);
  const paths = [
    certified?.certificateLink,
    ...lists.flat().map(({ imageFileName }) => imageFileName),
  ];
  const replies = await Promise.all(paths.map((path) => fetch(web + path)));
  expect(replies.map(({ status }) => status)).toEqual(paths.map(() => 200));
});

test('featured lists are paged, also for somebody who takes nothing yet', async () => {
  const { read, person } = signIn();
  person.isNewHere = true;
  const { activityLists } = await read('activityLists');
  const page = async (list: string, skip = 0) =>
    (await read(`activities?${list}&skip=${skip}&take=10`)).activityList;
  const [first, second] = activityLists.map(({ id }: { id: number }) => `listID=${id}`);
  const { activities, meta } = await page(first);
  expect([activities.length, (await page(first, 10)).activities.length]).toEqual([
    10,
    meta.total - 10,
  ]);
  expect((await page(second)).activities).toEqual([]);
  const own = await Promise.all([0, 1, 2, 3].map((type) => page(`listType=${type}`)));
  expect(own.flatMap(({ activities }) => activities)).toEqual([]);
});
