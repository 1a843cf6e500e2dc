import { NavigationService } from '@/core/navigation';
import { canBeShown } from '@/core/session/unshownSurveys';
import type { HiddenSurveyEntry } from '@/core/store/survey';
import type { ActivityRecord, ActivitySurvey } from '@/net/records';

/** Whom the survey is about: only some surveys are about somebody. */
function relatedUser(attachedSurvey?: string): number {
  const text = attachedSurvey?.split('&relatedUserID=')[1]?.split('&')[0];
  return Number(text) || -1;
}

/** Lists of cards may name a survey without telling what it is. */
const canOpen = (survey: ActivitySurvey): boolean => Boolean(survey.info) && canBeShown(survey);

/** Surveys that can't be shown must not bring the user away from the activity again and again. */
export const withoutUnshownSurveys = (activity: ActivityRecord): ActivityRecord => ({
  ...activity,
  surveys: activity.surveys?.filter(canOpen),
});

/** Opens the activity's first survey. One that isn't compulsory can be put off. */
export function openSurvey(activity: ActivityRecord, afterCompletion = false): void {
  const survey = activity.surveys?.find(canOpen);
  if (!survey?.info) return;
  const { surveyID, activityID, unitID, operationType, info } = survey;
  const { isCompulsory, numberOfQuestions, surveyType, isMainPageSurvey } = info;
  const data: HiddenSurveyEntry = {
    surveyID,
    activityID,
    unitID,
    isMainPageSurvey,
    RelatedUserID: relatedUser(activity.attachedSurvey),
  };
  void NavigationService.navigate('SurveyDetail', {
    surveyID,
    activityID,
    unitID,
    isCompulsory,
    numberOfQuestions,
    surveyType,
    operationType,
    ...(afterCompletion && { completedActivityData: activity }),
    ...(!isCompulsory && { hideSurveyData: { type: 'add', data } }),
  });
}
