/*
 * Gathers what the finishing dialog works with: its texts, the counts of answered and empty
 * questions, the object to post and the parameters that decide where to go next. The answers come
 * in as an argument, so the caller decides at which moment they are taken.
 */
import { language } from '@/core/language';
import type {
  AnsweredSurveyQuestion,
  FinishSurveyData,
  PostedSurvey,
  SurveyParams,
} from '../records';
import { hasArrived } from './hasArrived';

const participation = -1;
const information = 0;

function returnSurveyObject(params: SurveyParams): PostedSurvey {
  const { survey, operationType, ownerOfTheSurveyAnsweredByTheManager: userID } = params;
  const { surveyID, activityID, unitID, info } = survey;
  // Types 0 and -1 are posted without activityID and unitID; type 1, for example, carries both.
  const isOfActivity = info.surveyType !== information && info.surveyType !== participation;
  return {
    surveyID,
    operationType,
    ...(userID && { userID }),
    ...(isOfActivity && { activityID, unitID }),
  };
}

/** Hidden questions count neither as answered nor as empty. */
function calculateNotAnsweredQNumber(questions: readonly AnsweredSurveyQuestion[]) {
  // With three questions, one of them hidden and one answered, this gives 1 answered and 2 - 1 = 1
  // unanswered.
  const shown = questions.filter(({ isPassive }) => !isPassive);
  const answered = shown.filter(
    ({ selectedOptions, userComment }) => selectedOptions.length > 0 || userComment !== '',
  ).length;
  return { answered, unanswered: shown.length - answered };
}

/** What the dialog needs to finish the survey, and to go on from there. */
export function finishData(
  params: SurveyParams,
  questions: AnsweredSurveyQuestion[],
): FinishSurveyData {
  const { info, activityID } = params.survey;
  const { answered, unanswered } = calculateNotAnsweredQNumber(questions);
  const { fromSurveyList, fromPush, fromNotificationsScreen } = params;
  const { fireAnnouncement, completedActivityData, hideSurveyData = null } = params;
  // The dialog's data and the hasArrived check share this one object.
  const survey = returnSurveyObject(params);
  return {
    header: language.finishSurvey,
    text: language.areYouSureToFinishSurvey,
    numberOfQuestions: answered,
    notAnsweredFunc: unanswered,
    survey,
    questions,
    // The check runs when it is called, and compares with the survey and answers fixed here.
    hasArrived: () => hasArrived(survey, questions, params),
    surveyType: info.surveyType,
    lastArticle: info.lastArticle,
    isCompulsory: info.isCompulsory,
    activityID,
    fromSurveyList,
    fromPush,
    fromNotificationsScreen,
    fireAnnouncement,
    completedActivityData,
    hideSurveyData,
  };
}
