import { contentFormatType as formats, unitType } from '../../../src/core/enumerations/content';
import type { CourseRecord, SessionRecord, UnitRecord } from '../../../src/net/records';
import { instructorNamed } from '../instructors';
import type { Folder, Entry, Progress, Reading, Unit } from './model';

type More = Partial<UnitRecord> & Omit<Unit, 'record'>;

/** Its numbers come when the activity is made. */
function unit(
  fields: Partial<UnitRecord>,
  { waits, address, delivery, reading, paper, assignment, atStart, ...more }: More = {},
): Unit {
  const unnumbered = { id: 0, unitID: 0, activity: 0, unitType: unitType.course };
  return {
    record: { ...unnumbered, ...fields, ...more },
    waits,
    address,
    delivery,
    reading,
    paper,
    assignment,
    atStart,
  };
}

const content =
  (contentFormat: CourseRecord['contentFormat'], type: UnitRecord['unitType'] = unitType.course) =>
  (title: string, estimatedMin?: number, more?: More): Unit =>
    unit(
      { unitType: type, course: { id: 0, title, contentFormat, courseType: 1, estimatedMin } },
      more,
    );

export const video = content(formats.video);
export const podcast = content(formats.podcast);
export const pdf = (title: string, estimatedMin: number, reading: Reading, more?: More) =>
  content(formats.pdf)(title, estimatedMin, { reading, ...more });
export const slides = content(formats.pptx);
export const app = content(formats.app);
const inClass = content(formats.inClass, unitType.inClass);
const online = content(formats.virtualClass, unitType.virtualClass);

const marked =
  (marks: Partial<CourseRecord>) =>
  (made: Unit): Unit => {
    Object.assign(made.record.course!, marks);
    return made;
  };
export const withoutSkipping = marked({ videoForwardBlocking: true });
/** The same content in several activities, by the number that it has in the first. */
export const shared = (id: number) => marked({ id });
/** Made for phones, so that it opens in the app; slides open beside it. */
export const page = (...fields: Parameters<ReturnType<typeof content>>) =>
  marked({ isMobile: true })(content(formats.interactive)(...fields));
/** From a catalogue whose content people are asked to rate. */
export const rated = marked({ isUlvenaCatalog: true });

export function file(title: string, fileName: string, fileSize: number, fileType: string): Unit {
  const made = content(formats.file, unitType.file)(title);
  made.record.course!.fileInfo = { fileName, fileSize, fileType };
  return made;
}

export function exam(title: string, numberOfQuestions: number, minPoint: number, more?: More) {
  const asked = { title, minPoint, duration: numberOfQuestions * 2, numberOfQuestions };
  return unit({ unitType: unitType.exam, exam: { id: 0, ...asked } }, more);
}

export const task = (title: string, kind: string, more?: More): Unit =>
  unit({ unitType: unitType.task, task: { title, type: { name: kind }, completionType: 0 } }, more);

/** One that its user completes; the others are judged. */
export function ownTask(...about: Parameters<typeof task>): Unit {
  const made = task(...about);
  made.record.task!.completionType = 1;
  return made;
}

export const folder = (title: string, ...entries: Entry[]): Folder => ({ title, content: entries });

/** One after the other; each as its start, its end and, in a building, its place. */
export type Meeting = Pick<SessionRecord, 'startsOn' | 'endsOn'> &
  Partial<Pick<SessionRecord, 'hall' | 'location' | 'archiveList' | 'watchers'>>;

const meetings = (list: Meeting[], name: string, surname: string): SessionRecord[] =>
  list.map((meeting, index) => ({
    id: 0,
    sessionNo: index + 1,
    virtualClassStatus: 'NOT_STARTED',
    instructors: [{ id: instructorNamed(name, surname).userID, name, surname }],
    watchers: [],
    archiveList: [],
    ...meeting,
  }));

export const classroom = (title: string, teacher: [string, string], list: Meeting[], more?: More) =>
  inClass(title, undefined, { sessions: meetings(list, ...teacher), ...more });
export const virtualClass = (
  title: string,
  teacher: [string, string],
  list: Meeting[],
  more?: More,
) => online(title, undefined, { sessions: meetings(list, ...teacher), ...more });

/** How everybody stands to a unit that they have completed, or begun. */
export const done = (score?: number): { atStart: Progress } => ({
  atStart: { completionStatus: 1, successStatus: score === undefined ? 2 : 1, score },
});
export const begun: { atStart: Progress } = { atStart: { completionStatus: 6, successStatus: 2 } };
