import { unitType } from '@/core/enumerations/content';
import type {
  ActivityListReply,
  ActivityRecord,
  ContentEntry,
  CourseRecord,
  SessionPerson,
  SessionRecord,
  UnitRecord,
} from './records';
import { countOf, isNamed, isReadable, recordsOf, textOf } from './recordsOf';

const wholeCourse = (course: CourseRecord): CourseRecord => ({
  ...course,
  courseCategories:
    course.courseCategories && recordsOf(course.courseCategories, ({ title }) => textOf(title)),
  collections:
    course.collections && recordsOf(course.collections, ({ id, title }) => isNamed(id, title)),
});

const hasName = ({ name, surname }: SessionPerson) => name || surname;

export const wholeSessions = (
  sessions: readonly SessionRecord[] | null | undefined,
): SessionRecord[] =>
  recordsOf(sessions, ({ id }) => isReadable(id)).map((session) => ({
    ...session,
    instructors: recordsOf(session.instructors, hasName),
    watchers: recordsOf(session.watchers, hasName),
    archiveList: recordsOf(session.archiveList, ({ id, title }) => isNamed(id, title)),
    location: textOf(session.location),
  }));

const wholeUnit = (unit: UnitRecord): UnitRecord => ({
  ...unit,
  course: unit.course && wholeCourse(unit.course),
  sessions: unit.sessions && wholeSessions(unit.sessions),
  ...(unit.exam?.previousExamResults && {
    exam: { ...unit.exam, previousExamResults: recordsOf(unit.exam.previousExamResults) },
  }),
});

function subjectOf({ unitType: type, course, exam, task }: UnitRecord) {
  if (type === unitType.exam) return exam;
  return type === unitType.task ? task : course;
}

/** A unit without what it is about has nothing to show. */
function hasContent(unit: UnitRecord): boolean {
  const subject = subjectOf(unit);
  return Boolean(subject) && isReadable(unit.id, subject?.title);
}

export const wholeUnits = (units?: readonly (UnitRecord | null | undefined)[] | null) =>
  recordsOf(units, hasContent).map(wholeUnit);

const contentOf = (entries?: readonly ContentEntry[] | null): ContentEntry[] =>
  recordsOf(entries).flatMap(({ unit, directory }): ContentEntry[] => {
    const [found] = wholeUnits([unit]);
    if (found) return [{ unit: found }];
    return recordsOf([directory]).map((folder) => ({
      directory: { ...folder, unitordirectories: contentOf(folder.unitordirectories) },
    }));
  });

export const wholeActivity = (activity: ActivityRecord): ActivityRecord => ({
  ...activity,
  unitordirectories: activity.unitordirectories && contentOf(activity.unitordirectories),
  surveys: activity.surveys && recordsOf(activity.surveys, ({ surveyID }) => isReadable(surveyID)),
  activityCategories:
    activity.activityCategories &&
    recordsOf(activity.activityCategories, ({ title }) => textOf(title)),
  companies:
    activity.companies &&
    recordsOf(activity.companies, ({ companyCode, companyName }) =>
      isNamed(companyCode, companyName),
    ),
});

export const wholeActivities = (activities?: readonly ActivityRecord[] | null): ActivityRecord[] =>
  recordsOf(activities, ({ id, title }) => isNamed(id, title)).map(wholeActivity);

/** What replies about activities and units hold, without entries that would break a screen. */
export function readActivityList(body: ActivityListReply): ActivityListReply {
  const list = body?.activityList;
  if (!list) return body;
  const { activity, activities, unit } = list;
  return {
    ...body,
    activityList: {
      ...list,
      activity: activity && wholeActivity(activity),
      ...(activities && {
        activities: wholeActivities(activities),
        received: countOf(activities),
      }),
      unit: unit && wholeUnit(unit),
    },
  };
}
