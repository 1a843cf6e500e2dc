/*
 * Takes a person through an exam, from beginning it to handing in the answers. Each route goes
 * through `about`, which finds the unit and the person's enrolment and refuses whoever isn't
 * registered. BeginExam puts one attempt object into both the list of attempts and the progress,
 * so what ExamLog and FinishExam write into it later shows in both. These two refuse to work
 * without an attempt, so BeginExam has to come first.
 */
import { unitsIn, type Activity, type Progress, type Unit } from '../company/courses/model';
import { decode, decodeAnswers, messageFor, secondsLeft, type Attempt } from '../exams/attempts';
import { scoreOf } from '../exams/grade';
import { examOf, questionsOf, secondsOf } from '../exams/paper';
import { enrolmentOf, findActivity, type Enrolment } from '../learning/enrolments';
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import { refusal, userRoutes, type Call } from './routes';

/**
 * `progress` and `attempts` come straight from the enrolment and are keyed by the unit's id.
 * `reached` is missing until the unit has progress, and `attempt` until the exam has begun.
 */
interface Found {
  activity: Activity;
  unit: Unit;
  progress: Enrolment['progress'];
  attempts: Enrolment['attempts'];
  reached?: Progress;
  attempt?: Attempt;
}

/** Answers about an exam of an activity that the person takes part in. */
const about =
  (answer: (call: Call, found: Found) => Reply) =>
  (call: Call): Reply => {
    const { request, world, company, person } = call;
    // The ids may come in the query or in the body. The body is spread last, so it wins when both
    // have one.
    const asked = { ...Object.fromEntries(request.query), ...(request.body as object | undefined) };
    const { examID, activityID } = asked as Record<string, unknown>;
    const activity = findActivity(world, company, activityID);
    // An unknown activity leaves `unit` undefined as well, so one refusal covers both cases. A
    // missing examID becomes NaN, which equals no id.
    const unit =
      activity &&
      unitsIn(activity.content).find(({ record }) => record.exam?.id === Number(examID));
    if (!unit) return refusal('No such exam.', 404);
    const { state, progress, attempts } = enrolmentOf(world, person, activity);
    if (state !== 'registered') return json('You do not take part in this training.', 403);
    const reached = progress.get(unit.record.id);
    return answer(call, {
      ...{ activity, unit, progress, attempts, reached },
      attempt: reached?.attempt,
    });
  };

/**
 * FinishExam sets this 1. A unit without progress gives undefined and so isn't over.
 */
const isOver = ({ reached }: Found) => reached?.completionStatus === 1;
const over = () => json('You have finished this exam already.', 403);

export const exams: Area = (router) => {
  const { get, post } = userRoutes(router);

  post(
    'exams/BeginExam',
    about(({ world }, found) => {
      const { progress, attempts, unit } = found;
      if (isOver(found)) return over();
      let { attempt } = found;
      // Beginning again while the exam is open keeps the attempt, with its log and its time of
      // beginning.
      if (!attempt) {
        attempt = { began: now(world).getTime(), log: [], finishes: [] };
        // Earlier attempts at the unit stay in front of the new one.
        attempts.set(unit.record.id, [...(attempts.get(unit.record.id) ?? []), attempt]);
      }
      progress.set(unit.record.id, {
        ...found.reached,
        ...{ completionStatus: 6, successStatus: 2, attempt },
      });
      return json(true);
    }),
  );

  get(
    'exams/GetExamInfos',
    about((call, { unit, attempt }) =>
      json({
        startTime: secondsOf(unit),
        remainingTime: secondsLeft(call, unit, attempt),
        questionCount: questionsOf(unit).length,
        examInstruction: unit.paper?.instruction ?? '',
        examDiscontinue: Boolean(unit.paper?.noBreak),
      }),
    ),
  );

  get(
    'exams/GetExamDetailInfos',
    about((call, found) => {
      const { unit, attempt } = found;
      if (isOver(found)) return over();
      return attempt
        ? json(examOf(unit, secondsLeft(call, unit, attempt)))
        : text('The exam has not begun.');
    }),
  );

  post(
    'exams/ExamLog',
    about((call, { unit, attempt }) => {
      if (!attempt) return refusal('The exam has not begun.', 409);
      // One request can bring several entries: a decoded text of "a#b" adds "a" and "b".
      attempt.log.push(...decode((call.request.body as { logInfo: string }).logInfo).split('#'));
      return json({ message: messageFor(call, unit, attempt) });
    }),
  );

  post(
    'exams/FinishExam',
    about((call, found) => {
      const { request, world } = call;
      const { unit, progress, reached, attempt } = found;
      if (!attempt) return refusal('The exam has not begun.', 409);
      // Whoever comes late is counted once; while the time runs, the last one counts.
      if (isOver(found) && secondsLeft(call, unit, attempt) === 0) return over();
      const { examInfo, examTime } = request.body as { examInfo: string; examTime: number };
      const answers = decodeAnswers(examInfo);
      Object.assign(attempt, { answers, examTime });
      // The attempt itself holds the latest answers, while `finishes` keeps each hand-in with its
      // time.
      attempt.finishes.push({ answers, examTime, at: now(world).getTime() });
      const score = scoreOf(unit, answers);
      // With a minPoint of 50, a score of 50 passes and 49 fails. An exam without one needs 0
      // points. The earlier progress is spread first, so the attempt stays in it.
      progress.set(unit.record.id, {
        ...reached,
        completionStatus: 1,
        successStatus: score >= (unit.record.exam?.minPoint ?? 0) ? 1 : 0,
        score,
        timeSpent: examTime,
        completedOn: now(world).toISOString(),
      });
      return json(true);
    }),
  );
};
