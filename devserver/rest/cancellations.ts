import { sayFor } from '../company/courses/say';
import { activityInList } from '../learning/activities';
import { findActivity } from '../learning/enrolments';
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes, type Call } from './routes';

/** Somebody asks to be taken out of an activity. */
export interface Cancellation {
  userID: number;
  activityId: number;
  reasonID: number;
  explanation: string;
}

function reasonsOf({ company }: Call) {
  const say = sayFor(company);
  return [
    say('Tarih bana uymuyor', 'The date doesn’t suit me'),
    say('Eğitimi daha önce aldım', 'I have taken this training before'),
    say('Görevimle ilgisi yok', 'It has nothing to do with my work'),
    say('Raporluyum veya izindeyim', 'I am ill or on leave'),
  ].map((reasonName, place) => ({ reasonID: place + 1, reasonName }));
}

export const cancellations: Area = (router) => {
  const { get, post } = userRoutes(router);

  get('activities/GetCancelReasons', (call) => json({ cancelReasons: reasonsOf(call) }));

  post('activities/AddUserCancelRequest', (call) => {
    const { world, company, person, request } = call;
    const { activityId, reasonID, explanation } = request.body as Cancellation;
    const activity = findActivity(world, company, activityId);
    if (!activity || !activityInList(call, activity).canUserCancel)
      return refusal('Nothing to cancel.', 404);
    if (!explanation.trim() || !reasonsOf(call).some((reason) => reason.reasonID === reasonID))
      return refusal('A reason is needed.', 400);
    const say = sayFor(company);
    const isKnown = world.cancellations.some(
      (known) => known.userID === person.userID && known.activityId === activityId,
    );
    if (!isKnown)
      world.cancellations.push({ userID: person.userID, activityId, reasonID, explanation });
    const message = isKnown
      ? say('Bekleyen bir talebin var.', 'You have asked before; an answer is on its way.')
      : say('Yöneticin karar verecek.', 'Your manager will decide.');
    return json({ activityUserCancel: { isCancelled: !isKnown, message } });
  });
};
