/*
 * Plays exams through the HTTP calls of a person and compares the replies with the attempts the
 * server holds in memory. One server is shared by all tests, but candidate adds a new person each
 * time, so attempts stay apart while the list of recorded requests is common. Time passes by
 * moving `began` back, not by waiting.
 */
import { unitsIn } from './company/courses/model';
import { clientOf } from './client';
import { startDevServer, type DevServer } from './index';
import { enrolmentOf, findActivity } from './learning/enrolments';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

/**
 * "1<" becomes "00490060". A character code above 9999 would take five digits and shift everything
 * after it.
 */
const encode = (text: string) =>
  [...text].map((sign) => String(sign.charCodeAt(0)).padStart(4, '0')).join('');

/** Somebody in front of an exam of the exam centre. */
function candidate(place: number) {
  const { world } = server;
  const person = world.addPerson();
  const activity = findActivity(world, world.companyOf(person), 1031)!;
  const unit = unitsIn(activity.content)[place]!;
  const enrolment = enrolmentOf(world, person, activity);
  enrolment.state = 'registered';
  const { ask, read } = clientOf(server, person);
  const exam = { examID: unit.record.exam!.id, activityID: 1031, unitID: unit.record.unitID };
  return {
    attempts: () => enrolment.attempts.get(unit.record.id) ?? [],
    begin: () => ask('POST', 'exams/BeginExam', exam),
    finish: (answers: string) =>
      ask('POST', 'exams/FinishExam', { ...exam, examInfo: encode(answers), examTime: 5 }),
    log: () => ask('POST', 'exams/ExamLog', { ...exam, logInfo: '' }),
    again: () => ask('DELETE', `activities/1031?unitID=${unit.record.unitID}`),
    infos: () => read(`exams/GetExamInfos?examID=${exam.examID}&activityID=1031`),
    unit: () => read(`units?id=${unit.record.id}`),
  };
}

test('the last finish counts while the time runs, a late one only when it is the first', async () => {
  const { attempts, begin, finish, again } = candidate(0);
  await begin();
  await finish('1<dis>');
  await finish('2<dis>');
  const [first] = attempts();
  expect(first!.answers).toBe('2<dis>');
  // An hour back is more than this exam lasts, so the next finish is late. As one was taken
  // before, it is refused and the answers stay.
  first!.began -= 3_600_000;
  await finish('3<dis>');
  expect(first!.finishes.map(({ answers }) => answers)).toEqual(['1<dis>', '2<dis>']);

  // The old attempt stays in the list, so the new one is at place 1. A finish between again and
  // begin has no open attempt and gets 409.
  await again();
  await finish('4<dis>');
  await begin();
  attempts()[1]!.began -= 3_600_000;
  // Nothing in a finish tells which attempt it means.
  await finish('3<dis>');
  expect(attempts().map(({ answers }) => answers)).toEqual(['2<dis>', '3<dis>']);
  expect(server.arrived('/*/FinishExam').map(({ status }) => status)).toEqual([
    ...[200, 200, 403, 409, 200],
  ]);
});

test('an exam without a break says so, and a new time holds for the servers too', async () => {
  const { attempts, begin, infos, unit, log } = candidate(2);
  await begin();
  expect(await infos()).toMatchObject({ examDiscontinue: true });
  expect((await unit()).activityList.unit).toMatchObject({ examDiscontinue: true });
  // The log call hands the message out and moves `began`, so that 90 seconds are left for the
  // server's own count as well.
  attempts()[0]!.message = 'updateTime_90';
  expect(await log()).toEqual({ message: 'updateTime_90' });
  expect(await infos()).toMatchObject({ remainingTime: 90 });
});

test('an answer can be lost after the servers have acted', async () => {
  const { attempts, begin } = candidate(0);
  // The request is carried out before the connection fails: the caller sees an error, yet the
  // attempt exists.
  server.disturb({ path: '/*/BeginExam', losesAnswer: true, times: 1 });
  await expect(begin()).rejects.toThrow();
  expect(attempts()).toHaveLength(1);
});
