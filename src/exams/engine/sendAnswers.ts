/*
 * Hands the finished answers to the exam queue and turns the fate it reports into what the user
 * sees and whether the exam screen is done. Only the fate isForUser gives false, which keeps the
 * exam open; a refusal still ends it, after a message.
 */
import { modals, show } from '@/core/modal';
import type { ParamsOf } from '@/core/navigation';
import { followUnit } from '@/core/navigation/followUnit';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { finishExam } from '@/net/examQueue';
import { failureText } from '@/net/failure';
import type { ExamRecord } from '../records';
import { encodeAnswers } from './encoding';
import { explanationOf, refusalText } from './refusal';

const tell = (text: string) => void store.dispatch(show(modals.error, { text }));

/** True when the exam is over: the server has the answers, gets them later, or never takes them. */
export async function sendAnswers(
  { examCode: examID, activityCode: activityID, examDiscontinue }: ExamRecord,
  { unit, getActivityDetail }: ParamsOf<'Exam'>,
  answers: string,
  examTime: number,
  isTimeUp: () => boolean,
): Promise<boolean> {
  // Kept from before the wait, to notice below that somebody else has signed in meanwhile.
  const owner = sessionOwner();
  const body = { examID, activityID, examInfo: encodeAnswers(answers), examTime };
  // Once time is up this agrees even to refused answers; before that, only for an exam with
  // examDiscontinue and only without a refusal.
  const sent = await finishExam(
    unit.id,
    body,
    (isRefused) => isTimeUp() || (Boolean(examDiscontinue) && !isRefused),
  );
  // Messages and reloads would reach the wrong user, so the exam just counts as over.
  if (owner !== sessionOwner()) return true;
  switch (sent.fate) {
    case 'hasArrived': {
      // Another device may have ended it before.
      const explanation = explanationOf(sent.reason);
      if (explanation) tell(explanation);
      void followUnit(unit, getActivityDetail);
      return true;
    }
    case 'isRefused':
      tell(refusalText(sent.reason));
      void getActivityDetail(unit.activity).catch(() => undefined);
      return true;
    case 'isForUser':
      tell(explanationOf(sent.reason) || failureText(sent.reason));
      return false;
    case 'waits':
      return true;
  }
}
