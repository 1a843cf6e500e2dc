/*
 * Tells in which activities a course can be found and how the person stands to them. One course
 * may be a unit of several activities, so rights that belong to activities are summed up here for
 * the page of the course. That page takes its facts from the two lists of holders, and each holder
 * can be shown in a short form of its list record.
 */
import { unitType } from '../../src/core/enumerations/content';
import type { UnitRecord } from '../../src/net/records';
import type { OtherActivity } from '../../src/net/units';
import { unitsIn, type Activity } from '../company/courses/model';
import { collectionsOf, type Content } from '../company/offers';
import type { Call } from '../rest/routes';
import { activityInList, canRegister } from './activities';
import { enrolmentOf, statusIn } from './enrolments';

/** The activities with a course: those that the person is in, and those that they may get into. */
export function holdersOf(call: Call, courseID: number) {
  const holders = (call.world.activities.get(call.company.code) ?? []).filter(({ content }) =>
    unitsIn(content).some(({ record }) => record.course?.id === courseID),
  );
  // No activity is in both lists, as canRegister demands the state 'none'. One where the person is
  // still waiting is in neither.
  return {
    registered: holders.filter(
      (activity) => enrolmentOf(call.world, call.person, activity).state === 'registered',
    ),
    canRegister: holders.filter((activity) => canRegister(call, activity)),
  };
}

export function holderInList(call: Call, activity: Activity): OtherActivity {
  // Starts from the full list record, so that completion and score agree with what the lists show.
  const { id, title, startDate, endDate, imageFileName, completionStatus, score, ...more } =
    activityInList(call, activity);
  const types = unitsIn(activity.content).map(({ record }): number => record.unitType);
  return {
    ...{ id, title, startDate, endDate, imageFileName, completionStatus, score },
    activityExpectedDuration: more.activityExpectedDuration,
    activityStatus: statusIn(call, activity),
    isApprovedActivity: activity.entry === 'approval',
    hasInClassUnit: types.includes(unitType.inClass),
    hasVirtualClassUnit: types.includes(unitType.virtualClass),
  };
}

/** What only the page of a unit tells of its content. */
export function withFacts(call: Call, content: Content, unit: UnitRecord): UnitRecord {
  const { company, person } = call;
  const { activity, course } = content;
  // Renamed because canRegister is already the imported function.
  const { registered, canRegister: open } = holdersOf(call, course.id);
  // The unit must have a course. Requests are offered until the person is registered somewhere or
  // has asked for this course, and a manager is whoever at least one person names as theirs.
  // Without any culture the language is 1, as for all but tr-TR in first place.
  return {
    ...unit,
    companyName: company.name,
    companyCode: company.code,
    course: {
      ...unit.course!,
      lang: company.cultures[0]?.CultureCode === 'tr-TR' ? 0 : 1,
      courseCategories: activity.record.activityCategories ?? [],
      collections: collectionsOf(company)
        .filter(({ holds }) => holds(content))
        .map(({ id, title }) => ({ id, title })),
      isRegistered: registered.length > 0,
      canRegisterCourse: open.length > 0,
      canRequestCourse:
        registered.length === 0 && !call.world.courseRequests.get(person.userID)?.has(course.id),
      canRecommendCourse: true,
      canManagerRequest: call.world.people.some(({ managerID }) => managerID === person.userID),
    },
  };
}
