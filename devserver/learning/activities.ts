import type { ActivityRecord } from '../../src/net/records';
import { unitsIn, type Activity } from '../company/courses/model';
import { photoAddress } from '../keys';
import { postponedSurveys } from '../rest/surveyCheck';
import type { Call } from '../rest/routes';
import { isOver } from './clock';
import { enrolmentOf, findActivity } from './enrolments';
import { likesOf } from './likes';
import { reachedBy } from './progress';
import { contentFor } from './units';

/** Whether the person may ask to get in. */
export function canRegister({ world, company, person }: Call, activity: Activity): boolean {
  const { entry, dated, record } = activity;
  const run = dated && findActivity(world, company, dated);
  return (
    entry !== 'assigned' &&
    !isOver(world, record.endDate) &&
    enrolmentOf(world, person, activity).state === 'none' &&
    !(run && enrolmentOf(world, person, run).state === 'registered')
  );
}

/** Who neither is in an activity nor may get in doesn't see it. */
export const isShownTo = (call: Call, activity: Activity): boolean =>
  enrolmentOf(call.world, call.person, activity).state !== 'none' || canRegister(call, activity);

/** A link is opened outside the app, so it can't ask for a token: it tells whose it is. */
const certificateLink = ({ person }: Call, { record }: Activity) =>
  photoAddress(person.userID).replace('service/userphoto', `certificates/${record.id}`);

function surveysOf({ request, world, person }: Call, { surveyID, record }: Activity) {
  const isSent = world.sentSurveys.some(
    (sent) => sent.userID === person.userID && sent.surveyID === surveyID,
  );
  if (!surveyID || isSent || postponedSurveys(request).includes(String(surveyID))) return [];
  const info = {
    isCompulsory: false,
    numberOfQuestions: 4,
    surveyType: 1,
    isMainPageSurvey: false,
  };
  return [{ surveyID, activityID: record.id, unitID: 0, operationType: 1, info }];
}

/** An activity as a list shows it. */
export function activityInList(call: Call, activity: Activity): ActivityRecord {
  const { record, content } = activity;
  const { world, person, address } = call;
  const isRegistered = enrolmentOf(world, person, activity).state === 'registered';
  const reached = reachedBy(call, activity);
  const isCompleted = reached.completionStatus === 1;
  const { numberOfLikes, userHasLiked } = likesOf(call, record.objectID, record.likeCount);
  const hasCertificate = Boolean(record.certificate) && isCompleted && reached.successStatus === 1;
  const { activityDescription: _, specialNote: __, summary: ___, ...shown } = record;
  return {
    ...shown,
    ...reached,
    objectType: 'ACTIVITY',
    isRegistered,
    canRegister: canRegister(call, activity),
    likeCount: numberOfLikes,
    userHasLiked,
    userHasFavorited: world.favourites.get(record.objectID)?.has(person.userID) ?? false,
    surveys: isCompleted ? surveysOf(call, activity) : [],
    certificate: hasCertificate,
    certificateLink: hasCertificate ? certificateLink(call, activity) : undefined,
    teaserAddress: record.teaserAddress ? address + record.teaserAddress : undefined,
    // Before the end there is nothing to report.
    sendSuccess: isCompleted && unitsIn(content).some((unit) => unit.record.exam),
    canRecommendActivity: true,
    canUserDelete: isRegistered && !record.isMandatory,
    // Out of what is compulsory somebody else has to let them.
    canUserCancel: isRegistered && Boolean(record.isMandatory),
  };
}

/** An activity with all that is in it. */
export const wholeActivity = (call: Call, activity: Activity): ActivityRecord => ({
  ...activity.record,
  ...activityInList(call, activity),
  unitordirectories: contentFor(call, activity, activity.content),
});
