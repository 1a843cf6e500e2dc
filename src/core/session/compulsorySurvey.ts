import { shallowEqual } from 'react-redux';
import { getCompulsorySurvey } from '@/net/surveys';
import type { ActivityRecord, UnitProgressId, WaitingSurvey } from '@/net/records';
import { NavigationService } from '../navigation';
import { isIdle, untilLedBack } from '../navigation/arrivals';
import { isWatching } from '../navigation/watching';
import { store } from '../store';
import { handleSurveyBlacklist, type HiddenSurveyEntry } from '../store/survey';
import { getHiddenSurveysQueryString } from './hiddenSurveys';
import { mustSetPassword, sessionOwner } from '../store/owner';
import { fireAnnouncements } from './start';
import { canBeShown } from './unshownSurveys';

export interface SurveyDetailParams {
  surveyID?: number;
  activityID?: number;
  unitID?: UnitProgressId;
  /** -1 participation, 0 information, 1 and 2 evaluation, 3 and 4 behaviour. */
  surveyType?: number;
  operationType?: number;
  isCompulsory?: boolean;
  isMainPageSurvey?: boolean;
  numberOfQuestions?: number;
  notAnswered?: boolean;
  /** Where the survey was opened, and with that where its end leads. */
  fromSurveyList?: boolean;
  fromMainPage?: boolean;
  fromPush?: boolean;
  fromNotificationsScreen?: boolean;
  /** Runs after the survey. */
  fireAnnouncement?: () => Promise<void>;
  /** The activity whose completion led to the survey. */
  completedActivityData?: ActivityRecord;
  /** What leaving the survey without an answer postpones; a compulsory one has none. */
  hideSurveyData?: { type: 'add'; data: HiddenSurveyEntry };
  /** Whose survey a manager answers. */
  ownerOfTheSurveyAnsweredByTheManager?: number | null;
  ownerNameOfTheSurveyAnsweredByTheManager?: string | null;
  ownerSurnameOfTheSurveyAnsweredByTheManager?: string | null;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    SurveyDetail: SurveyDetailParams;
  }
}

/** The survey that waits for the user, if there is one. */
async function CheckCompulsorySurvey(query: string | null = null): Promise<WaitingSurvey | null> {
  return (await getCompulsorySurvey(query))?.data.survey ?? null;
}

function paramsFor(survey: WaitingSurvey): SurveyDetailParams {
  const { surveyID, activityID, unitID, operationType, relatedUserID } = survey;
  const { surveyType, isCompulsory, isMainPageSurvey, numberOfQuestions } = survey.info;
  const ids = { surveyID, activityID, unitID };
  const data = { ...ids, RelatedUserID: relatedUserID || -1, isMainPageSurvey };
  return {
    ...ids,
    operationType,
    surveyType,
    isCompulsory,
    isMainPageSurvey,
    numberOfQuestions,
    fromMainPage: true,
    fireAnnouncement: fireAnnouncements,
    ownerOfTheSurveyAnsweredByTheManager: relatedUserID ?? null,
    ownerNameOfTheSurveyAnsweredByTheManager: survey.relatedUserName ?? null,
    ownerSurnameOfTheSurveyAnsweredByTheManager: survey.relatedUserSurname ?? null,
    ...(!isCompulsory && { hideSurveyData: { type: 'add', data } }),
  };
}

/** Time for the screen to stand before an announcement covers it. */
const announcementDelay = 1000;

/** The user may have postponed it since the server was asked. */
const isPostponed = ({ hideSurveyData }: SurveyDetailParams): boolean =>
  store.getState().survey.hiddenSurveys.some((entry) => shallowEqual(entry, hideSurveyData?.data));

/** Opens the survey that the server wants answered first, else the announcements if asked to. */
export async function controlOfSurveyAndNavigate(retryAnnouncements = false): Promise<void> {
  const owner = sessionOwner();
  if (!owner || mustSetPassword() || store.getState().detachVideo.show) return;
  const survey = await CheckCompulsorySurvey(getHiddenSurveysQueryString());
  if (owner !== sessionOwner()) return;
  // The next move asks again.
  if (!isIdle()) return;
  // An exam's time runs, a survey can wait.
  if (await untilLedBack()) return controlOfSurveyAndNavigate(retryAnnouncements);
  const params = survey && canBeShown(survey) && paramsFor(survey);
  if (params && !isPostponed(params)) {
    if (!isWatching()) void NavigationService.navigate('SurveyDetail', params);
    return;
  }
  if (!retryAnnouncements) return;
  setTimeout(() => {
    if (owner === sessionOwner()) void fireAnnouncements().catch(() => undefined);
  }, announcementDelay);
}

/** Takes a survey back among those that the server may bring; true when it was there already. */
export function removeSurveyInBlacklist(surveyID: number): true | undefined {
  const isHidden = () =>
    store.getState().survey.hiddenSurveys.some((entry) => entry.surveyID === surveyID);
  if (!isHidden()) return true;
  // One request removes one entry; the same survey can be hidden for several activities.
  while (isHidden()) store.dispatch(handleSurveyBlacklist({ type: 'remove', data: { surveyID } }));
  return undefined;
}
