import { read } from '../schema';
import { activityListReply } from './activity';
import { sessionRecord } from './unit';

const named = { id: 1, title: 'Fire drill' };
const unit = (id: number, content: object) => ({
  unit: { id, unitID: id, activity: 1, unitType: 0, ...content },
});
const folder = (...unitordirectories: unknown[]) => ({
  directory: { title: 'Folder', unitordirectories },
});
const activityOf = (fields: object) =>
  read(activityListReply, { activityList: { activity: { ...named, ...fields } } })?.activityList
    .activity;
const contentOf = (...unitordirectories: unknown[]) =>
  JSON.parse(JSON.stringify(activityOf({ unitordirectories })?.unitordirectories));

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

test('a unit whose type, ids and title are odd is still shown', () => {
  const odd = { id: '5', unitID: null, activity: {}, unitType: 'x', course: { title: 2024 } };
  expect(contentOf({ unit: odd })).toEqual([
    { unit: { id: 5, unitID: 0, activity: 0, unitType: 0, course: { id: 0, title: '2024' } } },
  ]);
});

test('categories and producers are read without an entry that has no text to draw', () => {
  const lists = {
    activityCategories: [{ title: {} }, null, { title: 'Safety' }],
    companies: [
      { companyCode: 'a', companyName: {} },
      { companyCode: 7, companyName: 'B' },
    ],
  };
  expect(activityOf(lists)).toMatchObject({
    activityCategories: [{ title: 'Safety' }],
    companies: [{ companyCode: '7', companyName: 'B' }],
  });
});

test('people and recordings without a name are left out of a session', () => {
  const session = read(sessionRecord, {
    id: 1,
    instructors: [{}, null, { name: 'Ada' }],
    watchers: [7, { surname: 'Byron' }],
    archiveList: [{}, { id: 3, title: 'Morning' }],
  });
  expect(session).toMatchObject({
    instructors: [{ name: 'Ada' }],
    watchers: [{ surname: 'Byron' }],
    archiveList: [{ id: 3, title: 'Morning' }],
  });
});

test('only a reply about activities is one', () => {
  expect(read(activityListReply, '<html>')).toBeUndefined();
  expect(read(activityListReply, { activityList: {} })?.activityList.activity).toBeUndefined();
});
