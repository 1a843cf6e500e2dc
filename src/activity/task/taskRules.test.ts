import type { UnitRecord } from '@/net/records';
import type { TaskDetailRecord } from '@/net/tasks';
import { addressesApart, typedAnswer } from './typedAnswer';
import { buttonOf, canRemoveFiles, isJudged, tabs, tabsOf } from './taskRules';

const { about, sent, comments } = tabs;
const [past, future] = ['2020-01-01T00:00:00', '2090-01-01T00:00:00'];

test.each([
  [{ task: { title: '', completionType: 0 } }, [about, sent, comments]],
  [{ task: { title: '', completionType: 1 } }, [about, sent]],
  [{ task: { title: '', completionType: 0 }, isHtmlContent: true }, [about, comments]],
  [{ task: { title: '', completionType: 1 }, isHtmlContent: true }, [about]],
] as [Partial<UnitRecord>, number[]][])('the tabs of %j are %j', (unit, expected) => {
  expect(tabsOf(unit as UnitRecord)).toEqual(expected);
});

type Fields = Partial<TaskDetailRecord['units'][0]>;
const record = (completionType: number, unit: Fields, submission?: number) =>
  ({
    units: [{ startDate: past, endDate: future, ...unit }],
    tasks: [{ completionType }],
    userUnit: { completionStatus: submission },
  }) as unknown as TaskDetailRecord;

test.each<[number, Fields, ReturnType<typeof buttonOf>]>([
  [1, { completionStatus: 5 }, 'complete'],
  [1, { completionStatus: 6, endDate: undefined }, 'complete'],
  [1, { completionStatus: 1, endDate: '0001-01-01T00:00:00' }, 'takeBack'],
  [1, { completionStatus: 8 }, undefined],
  [1, { completionStatus: 5, isLocked: true }, undefined],
  [1, { completionStatus: 1, endDate: past }, undefined],
  [0, { completionStatus: 5 }, undefined],
  [0, { completionStatus: 1 }, undefined],
])('a task of type %i with %j offers: %s', (type, unit, expected) => {
  expect(buttonOf(record(type, unit))).toBe(expected);
});

test('files stay where the answer was judged, and outside the dates', () => {
  expect(canRemoveFiles(record(0, {}))).toBe(true);
  expect(canRemoveFiles(record(0, {}, 1))).toBe(false);
  expect(canRemoveFiles(record(1, {}, 1))).toBe(true);
  expect(canRemoveFiles(record(1, { endDate: past }))).toBe(false);
  expect(isJudged(record(0, { completionStatus: 1 }))).toBe(true);
  expect(isJudged(record(1, { completionStatus: 1 }))).toBe(false);
});

test.each([
  ['a<b and c>d', 'a<b and c>d'],
  ['1 < 2, 3 > 2', '1 < 2, 3 > 2'],
  ['<p class="x">One</p><br />two<br>three\r\nfour', 'One\ntwo\nthree\nfour'],
  ["<a href='y' target=_blank>link</a><!-- a > b -->", 'link'],
  [undefined, ''],
])('the answer %j reads %j', (saved, expected) => {
  expect(typedAnswer(saved)).toBe(expected);
});

test('an answer full of opened brackets is read at once', () => {
  typedAnswer('<a b="'.repeat(50_000));
  typedAnswer('<!--'.repeat(50_000));
  typedAnswer(`<a${' '.repeat(50_000)}`);
});

test('web addresses stand apart', () => {
  expect(addressesApart('See https://a.example/x?y=1 now')).toEqual([
    'See ',
    'https://a.example/x?y=1',
    ' now',
  ]);
});
