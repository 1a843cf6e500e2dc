import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { ContentEntry, UnitRecord } from '../../src/net/records';
import { unitsIn, type Activity, type Entry, type Unit } from '../company/courses/model';
import { sayFor } from '../company/courses/say';
import type { Call } from '../rest/routes';
import { isAhead, isOver, readable } from './clock';
import { enrolmentOf, type Enrolment } from './enrolments';
import { likesOf } from './likes';
import { sessionsFor } from './sessions';
import { taskFacts } from './tasks';

export const titleOf = ({ course, exam, task }: UnitRecord) => (course ?? exam ?? task)?.title;

/** Why somebody can't open a unit now; nothing when they can. */
function lockReason(
  { world, company }: Call,
  { record: activity, content }: Activity,
  { record, waits }: Unit,
  { progress }: Enrolment,
): string | undefined {
  const say = sayFor(company);
  // A unit's own dates count in place of the activity's.
  const start = record.unitStartDate ?? activity.startDate;
  if (isAhead(world, start)) {
    const date = readable(company, start);
    return say(`Bu içerik ${date} tarihinde açılacak.`, `This opens on ${date}.`);
  }
  // What was handed in can still be read.
  if (!record.task && isOver(world, record.unitEndDate ?? activity.endDate))
    return say('Bu içeriğin süresi doldu.', 'The time for this is over.');
  if (!waits) return undefined;
  const units = unitsIn(content).map((unit) => unit.record);
  const before = units[units.indexOf(record) - 1];
  if (!before || progress.get(before.id)?.completionStatus === 1) return undefined;
  return say(
    `Önce “${titleOf(before)}” içeriğini tamamlamalısın.`,
    `Complete “${titleOf(before)}” first.`,
  );
}

/** Videos and podcasts go by their id at the video service. */
function playAddress(
  { address, person }: Call,
  { record: { id, course }, address: own }: Unit,
): string {
  const format = course?.contentFormat;
  if (format === formats.video || format === formats.podcast) return `V${id}`;
  if (format === formats.pdf) return `${address}documents/${course!.id}`;
  const fileName = course?.fileInfo?.fileName;
  if (fileName) return `${address}files/${id}/${person.userID}`;
  return own ?? `${address}content/${id}/index.html?u=${person.userID}`;
}

/** The numbering of a document's pages hangs on the third part of the system id. */
const windowParams = ({ record: { id }, reading }: Unit) =>
  `aiccSystemId=EC_${id}_${reading?.fromZero ? 1 : 0}_,interactionId=${id}-1`;

/** A unit as one person finds it now. Only who is registered gets the address of its content. */
export function unitFor(call: Call, activity: Activity, unit: Unit): UnitRecord {
  const { record } = unit;
  const enrolment = enrolmentOf(call.world, call.person, activity);
  const isRegistered = enrolment.state === 'registered';
  const progress = isRegistered ? enrolment.progress.get(record.id) : undefined;
  const reason = isRegistered ? lockReason(call, activity, unit, enrolment) : undefined;
  const { completionStatus = 5, successStatus = 2, score } = progress ?? {};
  const isDone = completionStatus === 1;
  return {
    ...record,
    completionStatus,
    successStatus,
    score,
    timeSpentOn: progress?.timeSpent ?? 0,
    isLocked: reason !== undefined,
    lockReasonText: reason,
    ...(record.course && {
      course: { ...record.course, isRegistered, ...likesOf(call, record.course.objectID) },
      // Sessions have addresses of their own.
      playUrl:
        isRegistered && !reason && !record.sessions
          ? { playUrl: playAddress(call, unit), windowParams: windowParams(unit) }
          : undefined,
    }),
    ...(record.task && taskFacts(activity, record)),
    ...(record.exam && {
      canRetakeExam: isDone,
      canSeeExamResult: isDone,
      examDiscontinue: Boolean(unit.paper?.noBreak),
    }),
    ...(record.sessions && { sessions: sessionsFor(call, record, isRegistered, progress) }),
  };
}

export const contentFor = (call: Call, activity: Activity, content: Entry[]): ContentEntry[] =>
  content.map((entry) =>
    'record' in entry
      ? { unit: unitFor(call, activity, entry) }
      : {
          directory: {
            title: entry.title,
            unitordirectories: contentFor(call, activity, entry.content),
          },
        },
  );
