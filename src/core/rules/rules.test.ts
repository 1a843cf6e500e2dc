/*
 * Checks the rules for dates, units and sessions through the folder's index, with the clock
 * standing still so that each distance to now is known. Most cases are rows of a table that hold
 * the input and the expected result. Small builders make the units, directories and sessions, so a
 * row names only what matters to it. Literal texts such as "Last hour" hold only for the language
 * that is set before each test.
 */
import type { ContentEntry, UnitRecord } from '@/net/records';
import { language, setLanguage } from '../language';
import * as rules from '.';

beforeEach(() => {
  setLanguage(1);
  // Months count from 0, so 4 is May: now is 4 May 2026, 10:00:00 in local time. The date texts
  // below carry no zone and are read as local time too, so the distances hold in any time zone.
  jest.useFakeTimers({ now: new Date(2026, 4, 4, 10, 0, 0) });
});
afterEach(() => jest.useRealTimers());

/**
 * One second on either side of the frozen now.
 */
const past = '2026-05-04T09:59:59';
const future = '2026-05-04T10:00:01';

// The columns are the date, whether it has started and whether it has ended. The year 1 counts as
// started but not as ended; without a date neither holds.
test.each([
  [past, true, true],
  [future, false, false],
  ['0001-01-01T00:00:00', true, false],
  ['2100-01-01T00:00:00', false, false],
  [null, false, false],
  [undefined, false, false],
])('%s has started: %s, has ended: %s', (date, started, ended) => {
  expect([rules.hasActivityStarted(date), rules.hasActivityEnded(date)]).toEqual([started, ended]);
});

test('now lies strictly between two dates', () => {
  expect(rules.isActivityBetween(past, future)).toBe(true);
  // The end is exactly now here, and that is no longer between.
  expect(rules.isActivityBetween(past, '2026-05-04T10:00:00')).toBe(false);
  expect(rules.isActivityBetween(null, future)).toBe(false);
  expect(rules.isActivityBetween(past, undefined)).toBe(false);
});

// The columns are hours, whether it counts down to a start, minutes, text and picture. Many rows
// sit on an edge: 47 hours still read as hours, 48 as 2 days; 239 / 24 is 9.96, so 9 days, and 240
// changes the icon. 8639 hours are 359 full days, told as 11 months, while 8640, which is 360
// days, gives no text any more.
test.each([
  [-1, true, 0, undefined, undefined],
  [0, true, 30, '30 minutes to start', 'lockIcon'],
  [1, true, 60, 'Left 1 hours to start', 'lockIcon'],
  [24, true, 1440, '1 days to start', 'lockIcon'],
  [720, true, 0, '1 months to start', 'lockIcon'],
  [17300, true, 0, '2 years to start', 'lockIcon'],
  [-1, false, 0, undefined, undefined],
  [0, false, 59, 'Last hour', 'alarmClockIcon'],
  [47, false, 0, 'Last 47 hours', 'alarmClockIcon'],
  [48, false, 0, 'Last 2 days', 'bellIcon'],
  [239, false, 0, 'Last 9 days', 'bellIcon'],
  [240, false, 0, 'Last 10 days', 'calendarIcon'],
  [8639, false, 0, 'Last 11 months', 'calendarIcon'],
  [8640, false, 0, undefined, undefined],
])('%i hours, to a start: %s, %i minutes: %s, %s', (hours, isStart, minutes, text, picture) => {
  const countdown = rules.generateTextFromDifference(hours, isStart, minutes);
  expect(countdown.text).toBe(text);
  // Without an icon JSON.stringify returns undefined, the optional call passes that on, and
  // `picture && true` is undefined as well, so both sides agree.
  expect(JSON.stringify(countdown.icon)?.includes(`${picture}.png`)).toBe(picture && true);
});

test('the distance to a date counts in whole hours, on either side of now', () => {
  const of = (date?: string) => rules.differenceBetweenNow(date).differenceAsHour;
  // 12:59 is 2 hours 59 minutes ahead and 07:01 is as far behind: both are cut to 2, without a
  // sign. No date gives -1.
  expect([of('2026-05-04T12:59:00'), of('2026-05-04T07:01:00'), of()]).toEqual([2, 2, -1]);
  expect(rules.differenceBetweenNow('2026-05-04T10:20:30', new Date(), true).text).toBe(
    '20 minutes to start',
  );
  const left = rules.differenceBetweenNowDetailed;
  expect(left('2026-05-05T11:02:03')).toEqual({ hours: 25, mins: 2, secs: 3 });
  // Here the past keeps its sign, in the hours and the minutes alike: 07:58 was 2 hours and 2
  // minutes ago.
  expect(left('2026-05-04T07:58:00')).toEqual({ hours: -2, mins: -2, secs: 0 });
  expect(left(null)).toEqual({ hours: -1 });
});

const unit = (id: number): ContentEntry => ({
  unit: { id, unitID: id, activity: 1, unitType: 0 } satisfies UnitRecord,
});
const folder = (title: string, ...unitordirectories: ContentEntry[]): ContentEntry => ({
  directory: { title, unitordirectories },
});

test('units of nested directories', () => {
  const content = [
    unit(1),
    folder('A', folder('A1', unit(2), folder('A1a', unit(3))), unit(4), unit(5)),
    folder('B', folder('B1')),
    unit(6),
  ];
  const ids = (units: { id: number }[] | null) => units?.map(({ id }) => id);
  // The top level and the directories right below it are read. Units 2 and 3 lie deeper, in A1 and
  // A1a, and are left out.
  expect(ids(rules.convertUnitOrDirectories(content))).toEqual([1, 4, 5, 6]);
  expect(rules.convertUnitOrDirectories(undefined)).toEqual([]);
  expect(rules.getUnits(content)).toEqual([
    { ...unit(1), count: 1 },
    { ...unit(6), count: 2 },
  ]);

  // The sections are added to the array that is passed in, a directory before those inside it. The
  // count starts again at 1 in each, and B and B1 give no section, having no units of their own.
  const sections: Parameters<typeof rules.directorySeperator>[0] = [];
  rules.directorySeperator(sections, content);
  expect(sections.map(({ title, data }) => [title, data.map((u) => [u.unit.id, u.count])])).toEqual(
    [
      [
        'A',
        [
          [4, 1],
          [5, 2],
        ],
      ],
      ['A1', [[2, 1]]],
      ['A1a', [[3, 1]]],
    ],
  );
});

const session = (id: number, state: string, startsOn: string, endsOn: string) => ({
  id,
  virtualClassStatus: state,
  startsOn: `2026-05-04T${startsOn}:00`,
  endsOn: `2026-05-04T${endsOn}:00`,
});
type Session = ReturnType<typeof session>;

// A row holds a name, the sessions and the index of the one to show. In the last row session 2
// wins with 15:00 over session 3 with 12:00: the earliest start counts only while all sessions
// wait, otherwise the order of the list does.
test.each<[string, Session[], index: number]>([
  ['none', [], -1],
  ['a single one', [session(1, 'SESSION_ENDED', '08:00', '09:00')], 0],
  [
    'all are over: the last',
    [session(1, 'ATTENDED', '08:00', '09:00'), session(2, 'SESSION_ENDED', '07:00', '08:00')],
    1,
  ],
  [
    'none has started: the earliest, then the one that ends first',
    [
      session(1, 'NOT_STARTED', '15:00', '16:00'),
      session(2, 'NOT_STARTED', '14:00', '16:00'),
      session(3, 'NOT_STARTED', '14:00', '15:00'),
    ],
    2,
  ],
  [
    'of those that go on, the last that runs now',
    [
      session(1, 'CONTINUING', '09:00', '11:00'),
      session(2, 'CONTINUING', '09:30', '11:00'),
      session(3, 'CONTINUING', '08:00', '09:00'),
    ],
    1,
  ],
  [
    'none of those that go on runs now: the last',
    [
      session(1, 'CONTINUING', '07:00', '08:00'),
      session(2, 'CONTINUING', '08:00', '09:00'),
      session(3, 'NEXT_SESSION', '12:00', '13:00'),
    ],
    1,
  ],
  [
    'the next one comes before those that have not started',
    [
      session(1, 'ATTENDED', '07:00', '08:00'),
      session(2, 'NOT_STARTED', '15:00', '16:00'),
      session(3, 'NEXT_SESSION', '12:00', '13:00'),
    ],
    2,
  ],
  [
    'else the first that has not started',
    [
      session(1, 'ATTENDED', '07:00', '08:00'),
      session(2, 'NOT_STARTED', '15:00', '16:00'),
      session(3, 'NOT_STARTED', '12:00', '13:00'),
    ],
    1,
  ],
])('the session to show: %s', (_name, sessions, index) => {
  const { targetSession, targetIndex } = rules.getActiveSession(sessions);
  expect(targetIndex).toBe(index);
  // `toBe` asks for the caller's own record, not a copy. For the empty list, index -1 reads
  // undefined, which is the expected session.
  expect(targetSession).toBe(sessions[index]);
});

test('a session is shown with its state', () => {
  const stateOf = (state: string) =>
    rules.getActiveSession([session(1, state, '08:00', '09:00')]).sessionState;
  expect(stateOf('NOT_STARTED')).toBe(language.hasNotBeenStartedSession);
  expect(stateOf('CONTINUING')).toBe(language.continuesSession);
  expect(stateOf('CANCELLED')).toBe('');
});

const at = (time: string) => new Date(`2026-05-04T${time}:00`).getTime();

// A waiting session counts at its start less the tolerance, 10:00 - 15 minutes = 09:45, and one
// that goes on at its end plus the tolerance, 10:30 + 15 minutes = 10:45. The next session keeps
// its plain start.
test.each([
  ['NOT_STARTED', 15, '09:45'],
  ['CONTINUING', 15, '10:45'],
  ['CONTINUING', 0, '10:30'],
  ['NEXT_SESSION', 15, '10:00'],
])('a session in state %s counts, with %i minutes of tolerance, at %s', (state, minutes, time) => {
  const coming = session(1, state, '10:00', '10:30');
  const over = session(2, 'SESSION_ENDED', '08:00', '09:00');
  // Writing the reckoned time into the frozen session would throw, so it has to go into a copy.
  // The session that is over starts earlier, yet it doesn't count.
  const { smallest } = rules.getSmallestSession([over, Object.freeze(coming)], minutes);
  expect(smallest).toEqual({ ...coming, startsOn: at(time) });
  expect(rules.getSmallestSession([over], minutes).smallest).toBeNull();
});

// In the first row two points tie at 12:00, but 10:00 is earlier and stands alone, hence no ids.
// In the third, "b" is the last with a status; in the fourth, "end" wins although "a" comes after
// it.
test.each<[string, [time: string, status?: string][], smallest: number, together: number[]]>([
  ['a later tie changes nothing', [['12:00', 'end'], ['10:00'], ['12:00', 'end']], 1, []],
  ['a tie', [['10:00'], ['10:00']], 0, [0, 1]],
  ['the last with a status', [['10:00', 'a'], ['10:00', 'b'], ['10:00']], 1, [0, 1, 2]],
  ['an end before all', [['10:00', 'end'], ['10:00', 'a'], ['11:00']], 0, [0, 1]],
])('the earliest point: %s', (_name, times, smallest, together) => {
  // Servers' texts and reckoned times meet in one list.
  const points = times.map(([time, status], id) => ({
    id,
    startsOn: id % 2 ? at(time) : `2026-05-04T${time}:00`,
    status,
  }));
  const result = rules.getSmallestTimeOfSession(points);
  expect([result.smallest?.id, result.startedTogetherIds]).toEqual([smallest, together]);
});

test.each([
  ['2026-05-04T09:05:00', '04 May 09:05'],
  ['0001-01-01T00:00:00', ''],
  ['soon', ''],
  [null, ''],
  [undefined, ''],
])('%s is written as "%s"', (date, text) => {
  expect(rules.writtenDate(date, 'DD MMM HH:mm')).toBe(text);
});

test('a session without dates is neither the first nor running', () => {
  const session = (id: number, startsOn?: string) =>
    ({ id, startsOn, endsOn: startsOn, virtualClassStatus: 'NOT_STARTED' }) as never;
  // Session 1 has no start and counts as infinitely late, so session 2 is the earliest.
  expect(rules.getActiveSession([session(1), session(2, future)])).toMatchObject({
    targetIndex: 1,
  });
  expect(rules.differenceBetweenNow('soon').text).toBeUndefined();
});
