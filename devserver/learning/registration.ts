import type { Activity } from '../company/courses/model';
import type { Call } from '../rest/routes';
import { canRegister } from './activities';
import { enrolmentOf, findActivity } from './enrolments';

const answer = (isSuccess: boolean, message: number | string) => ({
  isSuccess,
  message: String(message),
});

/** Answers the id of the activity that the person is in now, "0" when that has to be approved. */
export function register(call: Call, activity: Activity, startOver: boolean) {
  const { world, company, person } = call;
  const enrolment = enrolmentOf(world, person, activity);
  if (enrolment.state === 'registered') return answer(true, activity.record.id);
  if (enrolment.state === 'waiting') return answer(false, -1);
  if (!canRegister(call, activity)) return answer(false, 'Registration is closed.');
  if (activity.entry === 'approval') {
    enrolment.state = 'waiting';
    return answer(true, 0);
  }
  const target = (activity.dated && findActivity(world, company, activity.dated)) || activity;
  const entered = enrolmentOf(world, person, target);
  entered.state = 'registered';
  if (startOver) entered.progress.clear();
  return answer(true, target.record.id);
}
