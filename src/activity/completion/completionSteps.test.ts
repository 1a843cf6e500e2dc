/*
 * Checks which steps completionSteps returns for one report, and in which order. Rows override a
 * base completion in which nothing is news and no report came, so each names just the fields that
 * its case turns on. The fixtures are shared, and rows spread them instead of changing them.
 */
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { completionSteps, type Step, type UnitReport } from './completionSteps';

/**
 * Still going on: isCompleted is false for completionStatus 2, so a survey waits unless a unit
 * that can't be rated reports.
 */
const activity = { id: 1, completionStatus: 2, successStatus: 2 } as ActivityRecord;
const done: ActivityRecord = { ...activity, completionStatus: 1 };
const surveys = [{ surveyID: 9 }] as ActivityRecord['surveys'];

const video = { unitType: 0, course: { contentFormat: 2 } } as UnitRecord;
/**
 * Worth rating as it stands: with a single status isWorthRating looks at atFirst, and 5 isn't the
 * completed 1. With two statuses the last pair decides, so [6, 1] asks and [1, 1] doesn't.
 */
const report: UnitReport = {
  unit: video,
  completionIsNews: false,
  asksForRating: true,
  atFirst: 5,
  statuses: [1],
};
/**
 * This type is in neverRated, which also lets a survey open before the activity is completed.
 */
const exam = { ...video, unitType: 1 } as UnitRecord;
/**
 * The unit type is the video's; the content format alone rules the rating out.
 */
const app = { unitType: 0, course: { contentFormat: 7 } } as UnitRecord;

test.each<[string, Partial<Parameters<typeof completionSteps>[0]>, Step[]]>([
  ['loaded again for another reason', {}, []],
  [
    'the last unit completes the activity',
    { activity: done, activityIsNews: true, report: { ...report, completionIsNews: true } },
    ['congratulate', 'awards for the activity', 'rating', 'awards for the unit', 'next unit'],
  ],
  [
    'a survey with suggestions congratulates',
    { activity: { ...done, surveys }, activityIsNews: true, surveyCongratulates: true },
    ['awards for the activity', 'survey'],
  ],
  [
    'another survey follows the congratulation',
    { activity: { ...done, surveys }, activityIsNews: true },
    ['congratulate', 'awards for the activity', 'survey'],
  ],
  ['an old completion keeps its survey', { activity: { ...done, surveys } }, ['survey']],
  ['a first report', { report: { ...report, statuses: [6] } }, ['rating', 'next unit']],
  ['completed before the screen opened', { report: { ...report, atFirst: 1 } }, ['next unit']],
  ['left and then completed', { report: { ...report, statuses: [6, 1] } }, ['rating', 'next unit']],
  ['completed once more', { report: { ...report, statuses: [1, 1] } }, ['next unit']],
  ['ratings are off', { report: { ...report, asksForRating: false } }, ['next unit']],
  ['an exam', { report: { ...report, unit: exam } }, ['next unit']],
  ['an application', { report: { ...report, unit: app } }, ['next unit']],
  [
    'an exam with a survey',
    { activity: { ...activity, surveys }, report: { ...report, unit: exam } },
    ['survey'],
  ],
  [
    'a rating comes before the survey of an activity that goes on',
    { activity: { ...activity, surveys }, report },
    ['rating', 'next unit'],
  ],
  [
    'nothing plays under a survey',
    { activity: { ...done, surveys }, report: { ...report, atFirst: 1 } },
    ['survey'],
  ],
])('%s', (_, completion, steps) =>
  expect(
    completionSteps({ activity, activityIsNews: false, surveyCongratulates: false, ...completion }),
  ).toEqual(steps),
);
