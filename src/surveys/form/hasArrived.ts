import { getSurveyInfo } from '@/net/surveys';
import { answerItems } from '../finish/answerItems';
import type { AnsweredSurveyQuestion, PostedSurvey, SurveyParams, SurveyRecord } from '../records';
import { SurveyForm } from './SurveyForm';

/** What servers tell of the answers: of a question for several sessions only one. */
function essence(questions: readonly AnsweredSurveyQuestion[]): string {
  const answers = new Map<number, unknown>();
  for (const { questionNo, selectedOptions, userComment } of answerItems(questions))
    if (!answers.has(questionNo))
      answers.set(questionNo, [[...selectedOptions].sort((a, b) => a - b), userComment]);
  return JSON.stringify([...answers]);
}

const storedIn = (record: SurveyRecord) => essence(new SurveyForm(record).answeredQuestions());

/** Whether the server has these answers, and hadn't when the form was opened. */
export async function hasArrived(
  { surveyID, unitID, operationType, userID }: PostedSurvey,
  questions: readonly AnsweredSurveyQuestion[],
  opened: SurveyParams,
): Promise<boolean> {
  // About colleagues the server doesn't tell whose answers it has.
  if (userID) return false;
  const { activityID } = opened.survey;
  const { data } = await getSurveyInfo(surveyID, activityID, unitID ?? -1, operationType);
  const stored = data.surveySideLoaded && storedIn(data.surveySideLoaded);
  return stored === essence(questions) && stored !== storedIn(opened);
}
