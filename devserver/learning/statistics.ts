import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { CourseStats } from '../../src/net/records';
import { unitsIn, type Activity } from '../company/courses/model';
import type { Call } from '../rest/routes';
import { isOver } from './clock';
import { enrolmentOf } from './enrolments';
import { completionDate, reachedBy } from './progress';

const kindOfFormat = {
  [formats.inClass]: 'InclassCourseExpDuration',
  [formats.video]: 'VideoExpDuration',
  [formats.podcast]: 'PodcastExpDuration',
  [formats.app]: 'ApplicationExpDuration',
  [formats.virtualClass]: 'VirtualClassExpDuration',
} as const;

function statisticsOf(call: Call, activities: Activity[]): Required<CourseStats> {
  const stats = {
    TotalCourseCount: activities.length,
    NotStartedCourseCount: 0,
    ContinuingCourseCount: 0,
    CompletedCourseCount: 0,
    ExpiredAndNotCompletedCourseCount: 0,
    CompletedContentCount: 0,
    TotalExpDuration: 0,
    InteractiveCourseExpDuration: 0,
    InclassCourseExpDuration: 0,
    VideoExpDuration: 0,
    PodcastExpDuration: 0,
    ApplicationExpDuration: 0,
    VirtualClassExpDuration: 0,
  };
  for (const activity of activities) {
    const { completionStatus, timeSpentOn } = reachedBy(call, activity);
    if (completionStatus === 1) stats.CompletedCourseCount++;
    else if (isOver(call.world, activity.record.endDate)) stats.ExpiredAndNotCompletedCourseCount++;
    else if (completionStatus === 2) stats.ContinuingCourseCount++;
    else stats.NotStartedCourseCount++;

    const { progress } = enrolmentOf(call.world, call.person, activity);
    stats.TotalExpDuration += timeSpentOn;
    let rest = timeSpentOn;
    for (const { record } of unitsIn(activity.content)) {
      const { completionStatus: reached, timeSpent = 0 } = progress.get(record.id) ?? {};
      if (reached === 1) stats.CompletedContentCount++;
      const kind = kindOfFormat[record.course?.contentFormat as keyof typeof kindOfFormat];
      if (!kind) continue;
      stats[kind] += timeSpent;
      rest -= timeSpent;
    }
    stats.InteractiveCourseExpDuration += rest;
  }
  return stats;
}

/** What was completed before the servers started belongs to earlier years. */
export function courseStatistics(call: Call) {
  const own = (call.world.activities.get(call.company.code) ?? []).filter(
    (activity) => enrolmentOf(call.world, call.person, activity).state === 'registered',
  );
  return {
    CourseStats: statisticsOf(call, own),
    YearlyCourseStats: statisticsOf(
      call,
      own.filter((activity) => completionDate(call, activity) !== ''),
    ),
  };
}
