import { AppState } from 'react-native';
import { modals, show, showCongrats } from '@/core/modal';
import { untilFree } from '@/core/navigation/arrivals';
import { getAwards } from '@/core/session/awards';
import {
  asksForUnitRating,
  isMlSuggestionsOpen,
  isSuggestionsOpen,
  ratingPercentage,
} from '@/core/rules/switches';
import { store } from '@/core/store';
import { probabilityPercentage } from '@/core/text';
import type { ActivityRecord, UnitProgressId } from '@/net/records';
import { getAnswerId } from '@/net/surveys';
import { getSystemParameters } from '@/net/system';
import { completionSteps, type Step, type UnitReport } from './completionSteps';
import { isCompleted, markAsCongratulated, markUnitAsCongratulated } from './congratulated';
import { openSurvey, withoutUnshownSurveys } from './openSurvey';
import { findUnit } from '@/core/rules';

export interface CompletionReport {
  /** As it was just loaded. */
  activity: ActivityRecord;
  /** As the screen first had it. */
  opened: ActivityRecord | null;
  /** The unit whose progress was reported before the load. */
  completedUnitId: UnitProgressId | null;
  /** The completion status after each report. Grows with this one. */
  statuses: Map<UnitProgressId, (number | undefined)[]>;
  moveOn: () => void;
  surveyOpens: () => void;
  /** No survey has opened since the activity was loaded: the next load tells what is left of them. */
  mayAsk: () => boolean;
  /** The user has neither left the screen meanwhile nor started a video. */
  mayShow: () => boolean;
}

function reportOf(unitID: UnitProgressId, report: CompletionReport): UnitReport {
  const { activity, opened, statuses } = report;
  const find = (record: ActivityRecord | null) =>
    findUnit(record?.unitordirectories, (unit) => unit.unitID === unitID);
  const unit = find(activity);
  const all = [...(statuses.get(unitID) ?? []), unit?.completionStatus];
  statuses.set(unitID, all);
  return {
    unit,
    completionIsNews: unit !== undefined && markUnitAsCongratulated(unit),
    asksForRating:
      asksForUnitRating(Boolean(unit?.course?.isUlvenaCatalog)) &&
      AppState.currentState !== 'background',
    atFirst: find(opened)?.completionStatus,
    statuses: all,
  };
}

/** Only some of the users are asked, as many as the server wants. */
async function isDrawn(): Promise<boolean> {
  const variables = await getSystemParameters().catch(() => []);
  return probabilityPercentage(ratingPercentage(variables));
}

async function askForRating({ activity, completedUnitId, mayShow }: CompletionReport) {
  if (completedUnitId === null || !(await isDrawn())) return;
  const reply = await getAnswerId(activity.id, completedUnitId);
  const answerID = reply?.data.answerID;
  if (answerID && mayShow()) store.dispatch(show(modals.contentRating, { answerID }));
}

/** What follows from a report of progress, once the activity has been loaded again. */
export async function runCompletionChain(report: CompletionReport): Promise<void> {
  const { activity, completedUnitId, moveOn, surveyOpens, mayAsk, mayShow } = report;
  const todo: Record<Step, () => unknown> = {
    congratulate: () => store.dispatch(showCongrats(activity)),
    'awards for the activity': getAwards,
    rating: () => askForRating(report),
    'awards for the unit': getAwards,
    'next unit': moveOn,
    survey: () => {
      if (!mayAsk()) return;
      surveyOpens();
      openSurvey(activity, isCompleted(activity));
    },
  };
  // What nobody gets to see here stays news for the next visit.
  await untilFree();
  if (!mayShow()) return;
  const steps = completionSteps({
    activity: withoutUnshownSurveys(activity),
    activityIsNews: markAsCongratulated(activity),
    surveyCongratulates: isSuggestionsOpen() && isMlSuggestionsOpen(),
    report: completedUnitId === null ? undefined : reportOf(completedUnitId, report),
  });
  for (const step of steps) {
    await untilFree();
    if (mayShow()) await todo[step]();
  }
}
