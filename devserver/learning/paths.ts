/*
 * Puts together a learning path as one person sees it, from the path's steps down to single
 * activities. `pathFor` turns each step into a course with `courseFor`, which gathers the
 * activities behind it through `runsOf` and describes them with `runFor`. Progress travels the
 * other way: a completed activity completes its course, and completed courses add up to the state
 * of the path. A step is either the ID of an activity or a course of its own with a list of runs.
 */
import type {
  LearningPathActivity,
  LearningPathCourse,
  LearningPathRecord,
} from '../../src/net/records';
import type { Activity } from '../company/courses/model';
import { learningPathsOf, type PathCourse } from '../company/offers';
import { coverAddress } from '../company/pictures';
import type { Call } from '../rest/routes';
import { activityInList } from './activities';
import { findActivity, statusIn } from './enrolments';
import { likesOf, othersWhoLike } from './likes';

/**
 * Days stay 0 and hours may pass 24: 135 minutes give 2 and 15, 1500 give 25 and 0. Code that
 * reads these back relies on that.
 */
const estimated = (minutes: number) => ({
  EstimatedTimeDay: 0,
  EstimatedTimeHours: Math.floor(minutes / 60),
  EstimatedTimeMinutes: minutes % 60,
});

function runFor(call: Call, activity: Activity): LearningPathActivity {
  const { record } = activity;
  const shown = activityInList(call, activity);
  // Besides being passed on, this decides `RegisteredActivityType`, which is 0 at status 2
  // whatever the record's type.
  const status = statusIn(call, activity);
  return {
    ID: record.id,
    ObjectID: record.objectID,
    Name: record.title,
    IsRegistered: shown.isRegistered,
    IsMandatory: record.isMandatory ?? false,
    Status: shown.isRegistered ? 'ACTIVE' : undefined,
    StartDate: record.startDate,
    EndDate: record.endDate,
    CompletionStatus: shown.completionStatus,
    SuccessStatus: shown.successStatus,
    CompletionPercentage: shown.completionPercentage,
    UserActivityStatus: status,
    // Without an approval it is none yet.
    RegisteredActivityType: status === 2 ? 0 : record.type,
    ClassUnitCount: record.classUnitCount ?? 0,
    VirtualClassUnitCount: record.virtualClassUnitCount ?? 0,
  };
}

/**
 * Stems of the count fields: `virtualClass` reads `virtualClassUnitCount` and becomes
 * `VirtualClassUnitCount`. A new kind must be spelled like the record's field, or its count is 0.
 */
const unitKinds = 'interactive exam task class file video podcast application virtualClass'.split(
  ' ',
);

/** The activities behind a step: the course itself and its dates. */
function runsOf({ world, company }: Call, step: number | PathCourse): Activity[] {
  // Gives one activity, or an empty array for a missing or unknown ID, so flattening drops what
  // can't be found.
  const find = (id?: number) => (id && findActivity(world, company, id)) || [];
  if (typeof step !== 'number') return step.runs.flatMap(find);
  // A plain ID stands for its activity and the one its `dated` names, if any: step 7 with `dated`
  // 12 gives 7, then 12. The order matters, since `courseFor` describes the course by the first.
  return [find(step)].flat().flatMap((activity) => [activity, ...[find(activity.dated)].flat()]);
}

function courseFor(call: Call, step: number | PathCourse): LearningPathCourse {
  const runs = runsOf(call, step);
  const Activities = runs.map((run) => runFor(call, run));
  // The first run stands for the course in description, category, duration and unit counts. A
  // course of its own may have no runs and then gets 0 for the numbers; a plain ID must lead to an
  // activity, because its title and picture come from there.
  const record = runs[0]?.record;
  const counts = (record ?? {}) as Record<string, number | undefined>;
  const own = typeof step === 'number' ? undefined : step;
  return {
    Id: own?.id ?? record!.id,
    Title: own?.title ?? record!.title,
    Description: record?.activityDescription,
    Image: own ? coverAddress(own.cover) : record!.largeImageFileName,
    CourseType: record && { Name: record.activityCategories?.[0]?.title ?? '' },
    IsRegistered: Activities.some(({ IsRegistered }) => IsRegistered),
    IsCompleted: Activities.some(({ CompletionStatus }) => CompletionStatus === 1),
    ...estimated(record?.activityExpectedDuration ?? 0),
    UnitCounts: Object.fromEntries(
      unitKinds.map((kind) => [
        `${kind[0]!.toUpperCase()}${kind.slice(1)}UnitCount`,
        counts[`${kind}UnitCount`] ?? 0,
      ]),
    ),
    Activities,
  };
}

/** A learning path with how far the person has come; nothing where there are none. */
export function pathFor(call: Call, id: unknown): LearningPathRecord | undefined {
  const { company } = call;
  const path = learningPathsOf(company).find((known) => known.id === Number(id));
  // Paths exist only where customization 337 is "1", even when the company has some defined.
  if (!path || company.customizations[337] !== '1') return undefined;
  const Courses = path.steps.map((step) => courseFor(call, step));
  const completed = Courses.filter(({ IsCompleted }) => IsCompleted).length;
  // Any status but 0 counts, so a completed run is a beginning too. With one of three courses
  // completed the path gets 2, with all three 1, and with nothing touched 0.
  const hasBegun = Courses.some(({ Activities }) =>
    Activities!.some(({ CompletionStatus }) => CompletionStatus),
  );
  const ObjectID = path.objectID;
  const { numberOfLikes, userHasLiked } = likesOf(call, ObjectID, othersWhoLike(call, ObjectID));
  // The duration adds up only the first run of each step, because the others are alternatives for
  // the same course.
  return {
    ID: path.id,
    ObjectID,
    Title: path.title,
    Description: path.description,
    Image: coverAddress(path.cover),
    IsNew: path.isNew,
    ...estimated(
      path.steps.reduce<number>(
        (sum, step) => sum + (runsOf(call, step)[0]?.record.activityExpectedDuration ?? 0),
        0,
      ),
    ),
    NumberOfLikes: numberOfLikes,
    UserHasLiked: userHasLiked,
    TotalCourseNumber: Courses.length,
    CompletedCourseNumber: completed,
    CompletionStatus: completed === Courses.length ? 1 : hasBegun ? 2 : 0,
    Courses,
  };
}
