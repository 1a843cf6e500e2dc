/*
 * Turns what was loaded into a navigation to the matching form, with the route params that each
 * form takes. When neither part was loaded, nothing opens.
 */
import { NavigationService } from '@/core/navigation';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import type { Intro } from './loadIntro';

/** Opens the form with all that was loaded for it. */
export function startSurvey({ survey, participation }: Intro, params: SurveyDetailParams): void {
  // Either an object or a falsy value, and spreading a falsy value adds no key. The forms thus get
  // `fromSurveyList: true` or no such key.
  const isFromList = params.fromSurveyList && { fromSurveyList: true };
  if (participation)
    void NavigationService.navigate('SurveyActivityParticipation', {
      budgetSurvey: participation,
      isCompulsory: participation.isCompulsory,
      imageActivity: participation.activityPhotoUrl,
      ...isFromList,
    });
  if (!survey) return;
  // The record is spread first, so the keys written after it win. Flags that are missing become
  // false and other missing values null.
  void NavigationService.navigate('Survey', {
    ...survey,
    operationType: survey.survey.operationType,
    surveyType: params.surveyType,
    hideSurveyData: params.hideSurveyData,
    ...isFromList,
    fromPush: params.fromPush ?? false,
    fromNotificationsScreen: params.fromNotificationsScreen ?? false,
    fireAnnouncement: params.fireAnnouncement ?? null,
    completedActivityData: params.completedActivityData ?? null,
    ownerOfTheSurveyAnsweredByTheManager: params.ownerOfTheSurveyAnsweredByTheManager ?? null,
  });
}
