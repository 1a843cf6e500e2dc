import {
  code,
  flag,
  list,
  needed,
  number,
  or,
  page,
  read,
  record,
  text,
  title,
  within,
} from './schema';

const badge = record({ id: needed(number), title });
const person = record({
  id: needed(number),
  name: text,
  likes: or(number, 0),
  isNew: flag,
  kind: code<1 | 2>(),
  badge: within(badge),
  badges: list(badge),
});

test.each([
  [
    'as it should be',
    { name: 'Ada', likes: 3, isNew: true },
    { name: 'Ada', likes: 3, isNew: true },
  ],
  ['sent as text', { likes: '3', kind: '2', isNew: '1' }, { likes: 3, kind: 2, isNew: true }],
  ['sent as numbers', { name: 2024, isNew: 0 }, { name: '2024', isNew: false }],
  ['empty', { name: null, likes: null, badges: null }, { likes: 0 }],
  [
    'something else',
    { name: {}, likes: 'many', isNew: 'maybe', badge: [], badges: 'x' },
    { likes: 0 },
  ],
  ['unknown to the app', { colour: 'red' }, { colour: 'red', likes: 0 }],
])('a field that is %s costs at most itself', (_, sent, expected) => {
  const seen = JSON.parse(JSON.stringify(read(person, { id: 1, ...sent })));
  expect(seen).toEqual({ id: 1, badges: [], likes: 0, ...expected });
});

test('an entry that cannot be shown costs itself, and the next page begins after it', () => {
  const sent = [
    { id: 1, title: 'a' },
    { id: 2 },
    { id: 3, title: ' ' },
    null,
    [],
    'x',
    { title: 'b' },
  ];
  expect(read(page(badge), sent)).toEqual({ entries: [{ id: 1, title: 'a' }], received: 7 });
  expect(read(badge, [])).toBeUndefined();
});
