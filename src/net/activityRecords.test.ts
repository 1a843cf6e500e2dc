import { readActivityList, wholeSessions } from './activityRecords';
import type { ContentEntry } from './records';

const unit = (id: number, content: object): ContentEntry => ({
  unit: { id, unitID: id, activity: 1, unitType: 0, ...content },
});
const named = { id: 1, title: 'Fire drill' };
const folder = (...unitordirectories: unknown[]): ContentEntry => ({
  directory: { title: 'Folder', unitordirectories: unitordirectories as ContentEntry[] },
});
const contentOf = (...unitordirectories: unknown[]) =>
  readActivityList({
    activityList: {
      activity: { id: 1, title: 'A', unitordirectories: unitordirectories as ContentEntry[] },
    },
  }).activityList.activity?.unitordirectories;

test.each([
  ['null', null],
  ['no record', 'text'],
  ['neither unit nor folder', { unit: null }],
  ['a unit without content', unit(5, { course: null })],
  ['an exam without its exam', unit(5, { unitType: 1, course: named })],
  ['a task without its task', unit(5, { unitType: 4 })],
])('contents are read without an entry that is %s, in folders too', (_, entry) => {
  const good = unit(6, { course: named });
  expect(contentOf(entry, good, folder(entry, folder(entry, good)))).toEqual([
    good,
    folder(folder(good)),
  ]);
});

test.each([
  ['class', { unitType: 2, course: named }],
  ['exam', { unitType: 1, exam: named }],
  ['task', { unitType: 4, task: named }],
  ['file', { unitType: -8, course: named }],
])('a %s stays as it is', (_, content) => {
  const entry = unit(5, content);
  expect(contentOf(entry)).toEqual([entry]);
});

test('categories and producers are read without an entry that has no text to draw', () => {
  const activity = {
    ...named,
    activityCategories: [{ title: {} }, null, { title: 'Safety' }],
    companies: [
      { companyCode: 'a', companyName: {} },
      { companyCode: 'b', companyName: 'B' },
    ],
  };
  const { activityList } = readActivityList({ activityList: { activity: activity as never } });
  expect(activityList.activity).toMatchObject({
    activityCategories: [{ title: 'Safety' }],
    companies: [{ companyCode: 'b', companyName: 'B' }],
  });
});

test("a session's address that is no text is left out", () => {
  const sessions = wholeSessions([{ id: 1, location: 5 }, null] as never);
  expect(sessions).toMatchObject([{ id: 1, location: undefined }]);
});

test('people and recordings without a name are left out of a session', () => {
  const [session] = wholeSessions([
    {
      id: 1,
      instructors: [{}, null, { name: 'Ada' }],
      watchers: [7, { surname: 'Byron' }],
      archiveList: [{}, { id: 3, title: 'Morning' }],
    },
  ] as never);
  expect(session).toMatchObject({
    instructors: [{ name: 'Ada' }],
    watchers: [{ surname: 'Byron' }],
    archiveList: [{ id: 3, title: 'Morning' }],
  });
});
