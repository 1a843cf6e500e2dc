/*
 * Turns the draft of an activity into the full Activity that the servers work with. The units are
 * taken out of their folders in reading order, numbered in place, given the activity's picture if
 * they have a course, and added up into minutes and counts per kind. Ids follow from the
 * activity's id and the place of the unit, so they are the same at every start, but a unit put in
 * the middle shifts the ids after it.
 */
import { contentFormatType as formats, unitType } from '../../../src/core/enumerations/content';
import type { ActivityRecord, UnitRecord } from '../../../src/net/records';
import { coverAddress, type Cover } from '../pictures';
import { unitsIn, type Activity } from './model';

/**
 * Only content, cover and the required fields of the record must be given; activity works out
 * objectID and fills in the rest.
 */
type Draft = Omit<ActivityRecord, 'objectID'> &
  Partial<Omit<Activity, 'record'>> &
  Pick<Activity, 'content'> & { cover: Cover; type?: number };

/**
 * Several formats may share a counter: a PDF counts as a file, and a PPTX as interactive.
 */
const countOfFormat = {
  [formats.interactive]: 'interactiveUnitCount',
  [formats.inClass]: 'classUnitCount',
  [formats.video]: 'videoUnitCount',
  [formats.file]: 'fileUnitCount',
  [formats.podcast]: 'podcastUnitCount',
  [formats.pdf]: 'fileUnitCount',
  [formats.pptx]: 'interactiveUnitCount',
  [formats.app]: 'applicationUnitCount',
  [formats.virtualClass]: 'virtualClassUnitCount',
} as const;

function countOf(unit: UnitRecord) {
  if (unit.unitType === unitType.exam) return 'examUnitCount';
  if (unit.unitType === unitType.task) return 'taskUnitCount';
  // Reached only when the unit is neither exam nor task; without a course or a format it counts as
  // interactive.
  return countOfFormat[unit.course?.contentFormat ?? formats.interactive];
}

/** Whatever can be liked has such an id. */
const objectIDOf = (id: number) => 4_000_000 + id;

/**
 * For activity 1008 and place 2 the id is 1008002, the unitID 2008002 and the course 3008002. An
 * activity has room for 999 units before its ids run into those of the next number.
 */
function number(unit: UnitRecord, activity: number, place: number) {
  const id = activity * 1000 + place;
  const objectID = objectIDOf(id);
  Object.assign(unit, { id, unitID: 1_000_000 + id, activity });
  // One that stands in several activities has its number already.
  const course = unit.course?.id || 2_000_000 + id;
  // The objectID comes from the course and not from the unit, so a course that stands in several
  // activities has the same one in each of them.
  if (unit.course) Object.assign(unit.course, { id: course, objectID: 2_000_000 + course });
  if (unit.exam) Object.assign(unit.exam, { id: 3_000_000 + id, objectID });
  if (unit.task) Object.assign(unit.task, { objectID });
  // One digit is left for sessionNo: session 11 would get the id of session 1 in the next unit.
  unit.sessions?.forEach((session) => (session.id = id * 10 + session.sessionNo));
}

/** Numbers all that is in it and sums it up. */
export function activity(draft: Draft): Activity {
  // Whatever isn't taken out here ends up in the record, so a new field that belongs to the
  // Activity alone must be named in this line.
  const { cover, content, entry, atStart, dated, surveyID, resources, ...fields } = draft;
  const picture = coverAddress(cover);
  const pictures = { imageFileName: picture, largeImageFileName: picture };
  const units = unitsIn(content).map(({ record }) => record);
  const counts: Partial<Record<ReturnType<typeof countOf>, number>> = {};
  let minutes = 0;
  units.forEach((unit, index) => {
    // Places start at 1 because place 0 gives the objectID of the activity itself.
    number(unit, fields.id, index + 1);
    if (unit.course) Object.assign(unit.course, pictures);
    minutes += unit.course?.estimatedMin ?? unit.exam?.duration ?? 0;
    // Kinds that don't occur stay out of the record instead of being 0.
    counts[countOf(unit)] = (counts[countOf(unit)] ?? 0) + 1;
  });
  // The draft's own fields come last and win over the defaults and sums; that is how an activity
  // can have type 0.
  const record = {
    type: 1,
    ...pictures,
    ...counts,
    objectID: objectIDOf(fields.id * 1000),
    unitCount: units.length,
    activityExpectedDuration: minutes,
    activityDescription: '',
    specialNote: '',
    ...fields,
  };
  return {
    record,
    content,
    entry: entry ?? 'open',
    atStart: atStart ?? 'none',
    dated,
    surveyID,
    resources: resources ?? [],
  };
}
