import { contentFormatType, unitCompletetionTypes, unitType } from '@/core/enumerations';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { isCompleted } from './congratulated';

/** What can follow from a report, in the order in which it does. */
export type Step =
  | 'congratulate'
  | 'awards for the activity'
  | 'rating'
  | 'awards for the unit'
  | 'next unit'
  | 'survey';

interface Completion {
  activity: ActivityRecord;
  activityIsNews: boolean;
  /** A survey with suggestions of its own takes the place of the congratulation. */
  surveyCongratulates: boolean;
  /** None when the activity was loaded again for another reason. */
  report?: UnitReport;
}

export interface UnitReport {
  unit?: UnitRecord;
  completionIsNews: boolean;
  /** The server wants units rated, and the user can see the question. */
  asksForRating: boolean;
  /** The unit's completion status as the screen opened. */
  atFirst?: number;
  /** And after each of its reports, this one last. */
  statuses: readonly (number | undefined)[];
}

const { completed, continue: continues } = unitCompletetionTypes;
const neverRated: readonly number[] = [
  unitType.task,
  unitType.exam,
  unitType.inClass,
  unitType.virtualClass,
];

const canBeRated = ({ unit, asksForRating }: UnitReport) =>
  asksForRating &&
  unit !== undefined &&
  !neverRated.includes(unit.unitType) &&
  unit.course?.contentFormat !== contentFormatType.app;

/** Who leaves a unit for the first time is asked too, though it isn't completed yet. */
const isWorthRating = ({ atFirst, statuses }: UnitReport) =>
  statuses.length > 1
    ? statuses.at(-2) === continues && statuses.at(-1) === completed
    : atFirst !== completed;

export function completionSteps(completion: Completion): Step[] {
  const { activity, activityIsNews, surveyCongratulates, report } = completion;
  const hasSurvey = Boolean(activity.surveys?.length);
  const rated = report !== undefined && canBeRated(report);
  const survey = hasSurvey && (isCompleted(activity) || (report !== undefined && !rated));

  const steps: [Step, boolean][] = [
    ['congratulate', activityIsNews && !(hasSurvey && surveyCongratulates)],
    ['awards for the activity', activityIsNews],
    ['rating', rated && isWorthRating(report)],
    ['awards for the unit', Boolean(report?.completionIsNews)],
    // Nothing plays under a survey.
    ['next unit', report !== undefined && !survey],
    ['survey', survey],
  ];
  return steps.filter(([, follows]) => follows).map(([step]) => step);
}
