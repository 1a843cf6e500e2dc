/*
 * Translates between the text in which course content reports its state and the progress kept in
 * an enrolment. Storing parses the text and writes over the unit's entry; reading builds the same
 * form again from that entry. Both are asked by unitID, while progress is kept by the id of the
 * unit's record, and both throw for an unknown unit.
 */
import type { Company } from '../company/companies';
import type { Progress } from '../company/courses/model';
import type { Person } from '../company/people';
import { now } from '../now';
import type { World } from '../world';
import { enrolmentOf, findUnit } from './enrolments';

export interface Learner {
  world: World;
  company: Company;
  person: Person;
}

/**
 * Leaves progress undefined for who isn't registered; storing then returns false, reading throws.
 */
function progressIn({ world, company, person }: Learner, unitID: number) {
  const found = findUnit(world, company, (unit) => unit.unitID === unitID);
  if (!found) throw new Error('No such unit.');
  const { state, progress } = enrolmentOf(world, person, found.activity);
  return { id: found.unit.record.id, progress: state === 'registered' ? progress : undefined };
}

/** The values of the first section, and the later sections as they are. */
function readReport(text: string) {
  // The first section ends at the next "[", wherever it stands, so a value can't contain one. All
  // from there on is kept untouched as notes.
  const [, core, notes = ''] = /^\s*\[core\]\r?\n([^[]*)([^]*)$/i.exec(text) ?? [];
  if (core === undefined) throw new Error('The course data has no [core].');
  const values = [...core.matchAll(/^(\w+)=(.*?)\r?$/gm)];
  return {
    core: Object.fromEntries(values.map(([, key, value]) => [key!.toLowerCase(), value!])),
    notes,
  };
}

/**
 * Hours, minutes and seconds: "01:02:03" gives (1 * 60 + 2) * 60 + 3 = 3723. Missing or unreadable
 * parts count as 0.
 */
const secondsIn = (time = '') =>
  time.split(':').reduce((sum, part) => sum * 60 + (Number(part) || 0), 0);
/**
 * Hours don't wrap at a day: 90061 seconds give "25:01:01".
 */
const clockTime = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');

/**
 * Stores what a player or reader reports, also when it is less than before; only times are added up.
 * False for who isn't registered.
 */
export function storeCourseData(learner: Learner, unitID: number, text: string): boolean {
  const { world, person } = learner;
  // Logged first, so that reports that are refused or can't be read are in the log too.
  world.logs.courseData.push({ userID: person.userID, unitID, text });
  const { id, progress } = progressIn(learner, unitID);
  const { core, notes } = readReport(text);
  if (!progress) return false;
  const before: Partial<Progress> = progress.get(id) ?? {};
  const isDone = core.lesson_status === 'C';
  // A repeated completion keeps its first date, while a later report that isn't done removes it.
  progress.set(id, {
    ...before,
    completionStatus: isDone ? 1 : 6,
    successStatus: isDone ? 1 : 2,
    score: Number(core.score) || 0,
    timeSpent: (before.timeSpent ?? 0) + secondsIn(core.time),
    completedOn: isDone ? (before.completedOn ?? now(world).toISOString()) : undefined,
    bookmark: { location: core.lesson_location ?? '', notes },
  });
  return true;
}

/** What was stored, as the content reads it when it is opened again. */
export function courseDataFor(learner: Learner, unitID: number): string {
  const { id, progress } = progressIn(learner, unitID);
  if (!progress) throw new Error('Not registered.');
  const { completionStatus, score, timeSpent = 0, bookmark } = progress.get(id) ?? {};
  const isDone = completionStatus === 1;
  // Stored notes bring their own section headings. The default sections stand in only where
  // nothing was stored; empty notes stay empty.
  return [
    '[core]',
    `LESSON_STATUS=${isDone ? 'C' : 'I'}`,
    `LESSON_LOCATION=${bookmark?.location ?? ''}`,
    `SCORE=${score ?? (isDone ? 100 : '')}`,
    `TIME=${clockTime(timeSpent)}`,
    bookmark?.notes ?? '[core_lesson]\r\n\r\n[objectives_status]\r\n',
  ].join('\r\n');
}
