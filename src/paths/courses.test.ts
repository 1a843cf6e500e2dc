/*
 * Checks the rules for the courses of a path without drawing anything: which course is unfolded at
 * first, what a press leads to, and the texts about state, units and dates. Small partial records
 * are filled up by `course`, and the tables combine them into cases. The expected texts are
 * English, so the language is set before the first test.
 */
import { languageTypes, setLanguage } from '@/core/language';
import type { LearningPathActivity as Run, LearningPathCourse as Course } from '@/net/records';
import { stepFor, unfoldedAtFirst } from './courses';
import { datesText, stateOf, unitsText } from './courseTexts';

beforeAll(() => setLanguage(languageTypes.english));

/**
 * Each run gets its place as `ID`, so 'open 1' below means the second run. `fields` comes last and
 * can replace any default.
 */
const course = (fields: Partial<Course>, ...runs: Partial<Run>[]): Course => ({
  ...{ Id: 1, Title: 'Course', Activities: runs.map((run, ID) => ({ ID, Name: 'Run', ...run })) },
  ...fields,
});

/**
 * `unknown` has no `IsRegistered`, which is neither `true` nor `false` to the code and so matches
 * neither search.
 */
const [done, mine, open, unknown]: Partial<Course>[] = [
  { IsCompleted: true, IsRegistered: true },
  { IsRegistered: true },
  { IsRegistered: false },
  {},
];
// The place of a course is its `Id`, so [2] is the third one. For [done, unknown] neither search
// finds a course, and the choice falls back to the very first, though it is completed.
test.each([
  ['all completed: the last', [done, done], [1]],
  ['the first that the user is in', [done, open, mine, mine], [2]],
  ['else the first to register to', [done, unknown, open, open], [2]],
  ['else the first', [done, unknown], [0]],
  ['no courses', [], []],
])('unfolded at first: %s', (_, courses, ids) => {
  expect(unfoldedAtFirst(courses.map((fields, Id) => course({ ...fields, Id })))).toEqual(ids);
});

const over = '2020-01-01T00:00:00';
/**
 * All three values are needed to resume; `inClass` differs by a single class, which is enough to
 * rule it out.
 */
const begun = { UserActivityStatus: 0, ClassUnitCount: 0, VirtualClassUnitCount: 0 };
const inClass = { ...begun, ClassUnitCount: 1 };
const own = { IsRegistered: true };
/**
 * Differs from `finished` only in its `CompletionStatus`: both are over, but only this one counts
 * as missed.
 */
const missed = { ...own, EndDate: over, CompletionStatus: 2 } as const;
const finished = { ...missed, CompletionStatus: 1 } as const;
// `row` is a press on the course, `button` one on its register button. `inCatalogue` is given only
// where catalogue mode changes the outcome; elsewhere the same pair is expected in both modes.
test.each<[string, Partial<Run>[], row: string, button: string, inCatalogue?: [string, string]]>([
  ['no date yet', [], 'explain', 'explain'],
  ['one, registered', [own], 'open 0', 'open 0'],
  ['one, registered and over', [missed], 'open 0', 'open 0'],
  ['one, not registered', [{}], 'open 0', 'register 0'],
  ['one, begun', [begun], 'open 0', 'register 0', ['askToResume 0', 'askToResume 0']],
  ['one, begun, with a class', [inClass], 'open 0', 'register 0'],
  ['three, none registered', [begun, {}, {}], 'offerDates', 'offerDates'],
  ['three, the second registered', [{}, own, own], 'open 1', 'open 1'],
  ['three, the registered one missed', [{}, missed, {}], 'offerDates', 'offerDates'],
  ['three, the registered one completed', [{}, finished, {}], 'open 1', 'open 1'],
])('dates: %s', (_, runs, row, button, inCatalogue = [row, button]) => {
  // Makes a step readable as text, with the run's `ID` if the step has one.
  const step = (isButton: boolean, isCatalogue: boolean) => {
    const found = stepFor(course({}, ...runs), isButton, isCatalogue);
    return 'run' in found ? `${found.does} ${found.run.ID}` : found.does;
  };
  expect([step(false, false), step(true, false)]).toEqual([row, button]);
  expect([step(false, true), step(true, true)]).toEqual(inCatalogue);
});

test('what stands behind the title', () => {
  expect(stateOf(course(open!, missed))?.text).toBe('You must enroll');
  // The registered run decides, though it is the second.
  expect(stateOf(course(mine!, {}, missed))?.text).toBe('Expired');
  expect(stateOf(course(mine!, finished))).toBeUndefined();
  // With two registered runs the first one counts, so the missed one behind it adds no text.
  expect(stateOf(course(mine!, own, missed))).toBeUndefined();
  expect(stateOf(course({}))).toBeUndefined();
});

test('units are told in their order, without those that there are none of', () => {
  // Given out of order on purpose: the result follows the order of `unitKinds`. `X` isn't in that
  // list and is ignored, 0 exams are dropped, and the two kinds named E-Course aren't added up.
  const UnitCounts = { VemoraUnitCount: 2, VideoUnitCount: 3, InteractiveUnitCount: 1, X: 4 };
  expect(unitsText(course({ UnitCounts: { ...UnitCounts, ExamUnitCount: 0 } }))).toBe(
    '1 E-Course, 3 Video, 2 E-Course',
  );
  expect(unitsText(course({}))).toBe('');
});

const limitless = 'No time constraint to take the course';
test.each([
  ['2026-03-29T02:30:00', '2100-01-01T00:00:00', limitless],
  ['2026-03-28T09:05:00', '2026-03-28T17:30:00', '28.03.2026 09:05 - 17:30'],
  ['2026-03-28T23:00:00', '2026-04-02T01:00:00', '28.03.2026 - 02.04.2026'],
  [undefined, '2026-04-02T01:00:00', ''],
])('the first run tells when a course takes place: from %s to %s', (StartDate, EndDate, text) => {
  // The second run has dates of its own, which would show in the text if any but the first were
  // read.
  const run = { ID: 1, Name: 'Run', StartDate, EndDate };
  expect(datesText(course({}, run, { StartDate: over, EndDate: over }))).toBe(text);
});
