/*
 * Checks the home screen's lists, cards, suggestions, sessions and learning paths through requests
 * to a running dev server. One server is started for all the tests, and each test signs in a
 * person of its own, so what one registers for or dismisses is tried on that person. The clock
 * belongs to the server and is shared, so a test that moves it has to set it back. The numbers
 * expected here, such as 25 lists or activity 1007, come from the server's sample data and change
 * with it.
 */
import type { ObjectListRecord, ObjectListItem, ShowcaseAnnouncement } from '../src/net/records';
import { clientOf } from './client';
import { startDevServer, type DevServer } from './index';

let server: DevServer;
// `void` drops the value of the assignment, so the hook resolves to undefined and not to the
// server.
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

const signIn = (companyCode = 'anadolucam') =>
  clientOf(server, server.world.addPerson({ companyCode }));

type Read = ReturnType<typeof signIn>['read'];

/**
 * Reads page after page until the count in the last reply is reached. `pages` starts at 1 so that
 * the first request is made before any count is known; 25 lists take three requests, with skip 0,
 * 10 and 20.
 */
async function readLists(read: Read, pinned: boolean) {
  const lists: ObjectListRecord[] = [];
  for (let page = 0, pages = 1; page < pages; page++) {
    const reply = await read(`objectlists?skip=${page * 10}&take=10&pinned=${pinned}`);
    lists.push(...reply.objectLists);
    pages = reply.meta.numberOfPages;
  }
  return lists;
}

/**
 * A missing path isn't skipped: it is joined as the word "null" or "undefined" and requested like
 * any other. Pass an empty `web` when the path is a full address.
 */
const isFound = async (web: string, path?: string | null) => (await fetch(web + path)).ok;

test('the home screen has lists over several pages, with every kind of content', async () => {
  const { web, read } = signIn();
  const [pinned, unpinned] = [await readLists(read, true), await readLists(read, false)];
  expect([pinned.length <= 5, unpinned.length]).toEqual([true, 25]);
  // Ids that came twice, on two pages or both pinned and unpinned, would make the set smaller than
  // the sum.
  expect(new Set([...pinned, ...unpinned].map(({ id }) => id)).size).toBe(pinned.length + 25);

  const items = pinned.flatMap(({ objectItems }) => objectItems ?? []);
  // Sorted, because the order of the cards doesn't matter here. The comparison is exact, so a kind
  // of card that isn't named fails as well as one that is missing.
  expect([...new Set(items.map(({ objectType }) => objectType))].sort()).toEqual([
    ...['ACTIVITY', 'COLLECTION', 'COURSE_UNIT', 'LEARNING_PATH', 'LINK', 'OBJECT_LIST'],
    ...['PORTAL_CONTENT', 'SOCIAL_GROUP'],
  ]);
  const banners: ShowcaseAnnouncement[] = await read(
    'announcements/GetMainPageAnnouncementsForMobile',
  );
  const links: ObjectListRecord[] = (await read('objectlists/links?skip=0&take=12')).objectLists;
  const pictures = [
    ...banners.map(({ bannerUrl }) => bannerUrl),
    ...[...items, ...links.map(({ objectItems }) => objectItems![0]!)].map(
      ({ imageFileName }) => imageFileName,
    ),
  ];
  const found = await Promise.all(pictures.map((path) => isFound(web, path)));
  // Comparing the paths that failed with an empty list makes a failure name the pictures, where a
  // plain true or false would not.
  expect(pictures.filter((_, place) => !found[place])).toEqual([]);
});

test('what a card stands for can be opened', async () => {
  const { web, read } = signIn();
  const [spotlight] = await readLists(read, true);
  // Expects the first pinned list to hold a card of each kind asked for; without one, reading its
  // fields throws and the test fails.
  const find = (type: string) => spotlight!.objectItems!.find((item) => item.objectType === type)!;
  const id = (type: string) => find(type).referenceID;
  const { title, referenceID } = find('COURSE_UNIT');
  // A card's `referenceID` is the id that the matching route takes, here that of the course and
  // not of the unit. Equal titles show that both lead to the same thing.
  expect((await read(`units?course=${referenceID}`)).activityList.unit.course.title).toBe(title);
  const list = await read(`ObjectLists/GetListObjects/${id('OBJECT_LIST')}?type=-2&skip=0&take=10`);
  expect(list.objectList.title).toBe(find('OBJECT_LIST').title);
  const { collection } = await read(`Collections?id=${id('COLLECTION')}`);
  expect(collection.title).toBe(find('COLLECTION').title);
  const units = await read(`collectionUnits?collectionID=${collection.id}&skip=0&take=2`);
  expect([units.collectionUnits.length, units.meta.total > 2]).toEqual([2, true]);
  expect((await read(`socialgroups/group?groupID=${id('SOCIAL_GROUP')}`)).Title).toBe(
    find('SOCIAL_GROUP').title,
  );
  expect((await read(`learningpath/${id('LEARNING_PATH')}`)).Title).toBe(
    find('LEARNING_PATH').title,
  );
  // The link has a full address of its own, while the portal page below is relative to the server.
  expect(await isFound('', find('LINK').url)).toBe(true);
  expect(await isFound(web, find('PORTAL_CONTENT').url)).toBe(true);
});

test('a list of 25 comes in parts and can be searched', async () => {
  const { read } = signIn();
  const lists = await readLists(read, false);
  const { id, objectItems } = lists.find(({ title }) => title === '10 Dakikadan Kısa')!;
  const part = async (query: string): Promise<ObjectListItem[]> =>
    (await read(`ObjectLists/GetListObjects/${id}?${query}`)).objectList.objectItems;
  const parts = await Promise.all([0, 12, 24, 36].map((skip) => part(`skip=${skip}&take=12`)));
  // The skips 0, 12, 24 and 36 over 25 items: two full parts, the one that remains, and an empty
  // part past the end instead of an error.
  expect(parts.map(({ length }) => length)).toEqual([12, 12, 1, 0]);
  // The items that come along with the list itself must be the beginning of the full list, in the
  // same order.
  expect(parts.flat().slice(0, objectItems!.length)).toEqual(objectItems);
  const { title } = parts[2]![0]!;
  // Upper case by Turkish rules turns i into İ and ı into I, so the search has to ignore case in
  // the Turkish way to find the title again.
  const found = await part(
    `skip=0&take=12&keyword=${encodeURIComponent(title.toLocaleUpperCase('tr'))}`,
  );
  expect(found.map((item) => item.title)).toContain(title);
  // Without the keyword this request would return a full 12, so fewer shows that the search does
  // narrow the list.
  expect(found.length).toBeLessThan(12);
});

test('who registers finds it in the lists, and no longer among the suggestions', async () => {
  const { send, read } = signIn();
  const suggested = async (): Promise<ObjectListItem[]> =>
    (await read('recommends/GetRecommendedObjects?skip=0&take=50')).objectList.objectItems;
  // Reads the lists anew on each call, so the same card can be compared before and after
  // registering.
  const inList = async () =>
    (await readLists(read, true))[0]!.objectItems!.find(({ referenceID }) => referenceID === 1007);
  expect(await inList()).toMatchObject({ isRegistered: false });
  const before = await suggested();
  expect(before.map(({ referenceID }) => referenceID)).toContain(1007);

  await send('PUT', 'activities/1007');
  expect(await inList()).toMatchObject({ isRegistered: true, activityStatus: 1 });
  const after = await suggested();
  expect(after.map(({ referenceID }) => referenceID)).not.toContain(1007);

  // Taken after the registration, so that 1007 is no longer among them. The next two requests
  // dismiss the first code singly and the second in bulk, and the rest must remain in their order.
  const codes = after.map(({ recommendationCode }) => recommendationCode);
  await send('PUT', `recommends/status?status=3&recommendID=${codes[0]}`);
  await send('PUT', 'recommends/BulkStatus?status=3&isMyRecommendations=true', [codes[1]]);
  expect((await suggested()).map(({ recommendationCode }) => recommendationCode)).toEqual(
    codes.slice(2),
  );
  expect((await send('PUT', 'recommends/status?status=3&recommendID=X')).status).toBe(404);
});

test('sessions are listed until they are over, for who takes part', async () => {
  const { send, read } = signIn();
  const listed = async (): Promise<{ ActivityID: number; SessionNumber: number }[]> =>
    read('objectlists/GetDailySessionsOfUser');
  // Returning an empty array from `flatMap` leaves an entry out, so only the session numbers of
  // activity 1003 remain.
  const firstAid = async () =>
    (await listed()).flatMap((entry) => (entry.ActivityID === 1003 ? entry.SessionNumber : []));
  expect(await firstAid()).toEqual([2, 3]);
  // A day ahead, session 2 is over and 3 is still to come.
  server.setClock(new Date(Date.now() + 24 * 3_600_000));
  expect(await firstAid()).toEqual([3]);
  // Back to the present before going on: the last check must find the list empty because of the
  // cancelled registration, not because time has passed.
  server.setClock(new Date());
  await send('DELETE', 'activities/1003');
  expect(await firstAid()).toEqual([]);
});

test('a learning path counts the courses that are completed', async () => {
  const { read } = signIn();
  const { LearningPaths, Meta } = await read('learningpath/list?skip=2&take=2');
  expect([LearningPaths.length, Meta.total]).toEqual([2, 5]);
  // With skip 2 and take 2 this is the fourth of the five paths.
  expect(LearningPaths[1]).toMatchObject({ CompletedCourseNumber: 2, CompletionStatus: 1 });
  const { Courses } = await read('learningpath/403');
  expect(Courses.at(-1).Activities.map(({ ID }: { ID: number }) => ID)).toEqual([1010, 1011]);
});

test('an old server has neither groups nor learning paths, and its own routes', async () => {
  const { read, send } = signIn('northwind');
  const [{ id, objectItems }] = (await readLists(read, true)) as [ObjectListRecord];
  const types = objectItems!.map(({ objectType }) => objectType);
  expect(types).toContain('COLLECTION');
  expect(types).not.toContain('SOCIAL_GROUP');
  expect(types).not.toContain('LEARNING_PATH');
  // Two forms of address for the same list, both of which must return what the home screen showed;
  // the route that the other tests use gives 404 here.
  const lists = await Promise.all([
    read(`objectlists/${id}?objectId=${id}&skip=0&take=20`),
    read(`ObjectLists?id=${id}&type=-2&skip=0&take=20&keyword=`),
  ]);
  for (const { objectList } of lists) expect(objectList.objectItems).toEqual(objectItems);
  expect((await send('GET', `ObjectLists/GetListObjects/${id}`)).status).toBe(404);
});

test('a collection and a list have more than two pages, the last one short', async () => {
  const { read } = signIn();
  const units = async (skip: number) => {
    const reply = await read(`collectionUnits?collectionID=305&skip=${skip}&take=10`);
    return [reply.collectionUnits.length, reply.meta.total];
  };
  // For 23 units the skips 0, 20 and 23 give 10, 3 and 0, while the total stays 23 even past the
  // end.
  expect([await units(0), await units(20), await units(23)]).toEqual([
    [10, 23],
    [3, 23],
    [0, 23],
  ]);
  const items = async (skip: number) =>
    (await read(`ObjectLists/GetListObjects/204?skip=${skip}&take=10`)).objectList.objectItems;
  expect([(await items(10)).length, (await items(20)).length]).toEqual([10, 5]);
});
