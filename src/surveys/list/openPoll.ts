/*
 * Opens the detail page for a survey that was tapped. The click is logged first, unless `objectID`
 * is -1; then the survey is requested for its compulsory flag, and the page opens once the reply
 * is there. Without a reply nothing opens.
 */
import { LogPagesEnumaration } from '@/core/enumerations';
import { NavigationService } from '@/core/navigation';
import { ask } from '@/core/session/ask';
import { getSurveyInfo } from '@/net/surveys';
import { sendClickUserLog } from '@/net/usageLogs';
import type { Poll } from './polls';

const none = -1;

/** Opens a survey of the list, which doesn't say whether it is compulsory. */
export async function openPoll(poll: Poll, ItemOrder: number): Promise<void> {
  const { objectID: ObjectID, surveyID, activity, operationType, myUser } = poll;
  // `||` rather than `??`, so that a `unitID` of 0 becomes -1 as well as a missing one. The
  // request below treats `activity` the same way, while the route gets `activity` as it stands.
  const unitID = poll.unitID || none;
  if (ObjectID !== none)
    sendClickUserLog({
      ObjectID,
      ItemOrder,
      Page: LogPagesEnumaration.Anketler,
    });
  const reply = await ask(() => getSurveyInfo(surveyID, activity || none, unitID, operationType));
  if (!reply) return;
  // The owner goes along only when id, name and surname are all filled; if one is missing, all
  // three owner params are undefined.
  const owner = myUser?.id && myUser.name && myUser.surname ? myUser : undefined;
  void NavigationService.navigate('SurveyDetail', {
    surveyID,
    unitID,
    operationType,
    surveyType: poll.surveyType,
    activityID: activity,
    numberOfQuestions: poll.numberOfQuestions,
    notAnswered: poll.notAnswered,
    fromSurveyList: true,
    isCompulsory: reply.data.surveySideLoaded?.survey.info.isCompulsory,
    ownerOfTheSurveyAnsweredByTheManager: owner?.id,
    ownerNameOfTheSurveyAnsweredByTheManager: owner?.name,
    ownerSurnameOfTheSurveyAnsweredByTheManager: owner?.surname,
  });
}
