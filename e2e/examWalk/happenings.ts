/*
 * Holds the steps a walk can take, each a function of the room and a random source that returns a
 * short note on how it went. Steps that use the exam enter it first through the learner and record
 * what was seen in the room. Others disturb the server, the network, the session or the clock.
 * Where the app can no longer know the server's time, isTimeUnsure is set, and the time checks are
 * left out from then on.
 */
import { english } from '../../src/l10n/english';
import { screenIn } from '../screens';
import { openLink, signOut, tabs } from '../signIn';
import { Learner } from './learner';
import { paper, seconds, type Room } from './room';
import { pick } from './random';

type Random = () => number;
type Happening = (room: Room, random: Random) => Promise<string | void>;

const exams = '/*/api/exams/';
/**
 * FinishExam stands twice, so two in five picks hit it.
 */
const calls = ['BeginExam', 'GetExamDetailInfos', 'ExamLog', 'FinishExam', 'FinishExam'];

/**
 * Enters the exam, answers a random question and notes the result under the newest attempt. The
 * attempt is looked up after entering, because entering may have begun a new one.
 */
async function answer(room: Room, random: Random) {
  const { learner, given, attempts } = room;
  const again = random() < 0.5;
  if (!(await learner.enter({ again }))) return 'no way in';
  const question = Math.floor(random() * paper.length);
  const { text, kind } = paper[question]!;
  // A classic answer is numbered by the answers so far, which keeps it unlike earlier ones.
  // Otherwise an option from 1 to 5 is named: 0.5 gives 1 + 2, option 3.
  const wanted =
    kind === 'classic' ? `because ${given.length}` : `${text} ${1 + Math.floor(random() * 5)}`;
  const value = await learner.answer(question, wanted);
  // What the page shows is noted, not what was wanted, so a tap that came too late is held as ''.
  given.push({ attempt: room.attempts.length - 1, question, value });
  // Never below zero, as the timer isn't either.
  const left = () => Math.max(0, room.secondsLeft());
  const before = left();
  const shown = await learner.timeShown();
  // Reading takes time, so the value may lie between the two measurements, with 5 s to spare: with
  // 50 s before and 48 s after, 43 to 55 pass.
  if (attempts.length && !room.isTimeUnsure && (shown > before + 5 || shown < left() - 5))
    room.wrong.push(`${shown} s are shown and ${left().toFixed()} s are left`);
  return `${value || `not ${wanted}`} (${shown} s)`;
}

/**
 * Opens the question first and confirms only if it came, since both steps press a button of the
 * same name.
 */
async function finish({ learner }: Room) {
  if (!(await learner.enter())) return 'no way in';
  if (!(await learner.askToFinish())) return 'no question came';
  return learner.press(english.finishExam);
}

async function disturb(room: Room, random: Random, fault: object) {
  const call = pick(random, calls);
  // One to three calls are hit.
  const times = 1 + Math.floor(random() * 3);
  // Who goes on without the servers' time goes on with the device's.
  if (call === 'GetExamDetailInfos') room.isTimeUnsure = true;
  room.server.disturb({ path: exams + call, times, ...fault });
  return `${call}, ${times} times`;
}

async function tell(room: Room, message: string) {
  // An attempt that has answers is finished, and a message would reach nobody.
  const attempt = room.attempts.at(-1);
  if (!attempt || attempt.answers !== undefined) return 'nobody is in the exam';
  attempt.message = message;
  // The message may change the time or end the exam, so the reckoned time no longer holds.
  room.isTimeUnsure = true;
  return message;
}

/** Back from what was tapped, as long as the exam lies below. */
async function comeBack({ page }: Learner, wasIn: boolean) {
  await page.waitForTimeout(500);
  // Outside an exam nothing is closed. Otherwise Escape is pressed at most three times, until the
  // exam is on top again.
  for (let tries = 0; wasIn && tries < 3 && (await screenIn(page)) !== 'Exam'; tries++) {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(400);
  }
}

/** All that can happen to somebody who takes an exam, before it, in it and after it. */
export const happenings: Record<string, Happening> = {
  answer,
  'answer again': answer,
  'answer once more': answer,
  finish,
  reload: async ({ learner }) => void (await learner.page.reload()),
  'close and reopen': ({ learner }) => learner.reopen(),
  'second page': async (room) => {
    // A second page is opened once; after that the two swap places.
    if (room.learners.length > 1) return void room.learners.reverse();
    const page = await room.context.newPage();
    await page.goto(new URL('/', room.learner.page.url()).href);
    room.learners.push(new Learner(page, room.person, room.unit));
  },
  link: ({ server, person, learner: { page } }) => openLink(page, server, person, 'groupID=503'),
  push: async ({ server, person, learner }) => {
    // Asked before the push goes out, as the push may change the screen.
    const wasIn = (await screenIn(learner.page)) === 'Exam';
    const { status } = await fetch(`${server.url}/__dev/push`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        user: person.userID,
        objectInfo: { pushType: 9 },
      }),
    });
    await comeBack(learner, wasIn);
    return `${status}`;
  },
  'sign out': async ({ learner: { page } }) => {
    await page.reload();
    await page.waitForTimeout(1500);
    if (!(await tabs(page).isVisible())) return 'not signed in';
    page.setDefaultTimeout(4000);
    // Signing out may be blocked by whatever is open, so it gives up after 4 s. The longer timeout
    // comes back even when it fails.
    await signOut(page).finally(() => page.setDefaultTimeout(30_000));
  },
  'token expires': async ({ server, person }) =>
    server.expireTokens({ user: person.userID, service: 'rest' }),
  'session ends': async ({ server, person }) => server.revokeTokens({ user: person.userID }),
  'lost reply': (room, random) => disturb(room, random, { losesAnswer: true }),
  'no answer': (room, random) => disturb(room, random, { noAnswer: true }),
  'slow server': (room, random) => disturb(room, random, { delay: 3000 }),
  busy: (room, random) => disturb(room, random, { status: 503 }),
  'refused once': async ({ server }, random) => {
    // Only the finish is refused, and once, so a repeated one can get through.
    const status = pick(random, [404, 409, 413, 422]);
    server.disturb({ path: `${exams}FinishExam`, status, times: 1 });
    return `${status}`;
  },
  "a filter's page": (room, random) =>
    disturb(room, random, { status: 403, reply: '<html>This page is blocked</html>' }),
  offline: (room) => room.cutOff(),
  online: (room) => room.connect(),
  'online again': (room) => room.connect(),
  abortExam: (room) => tell(room, 'abortExam'),
  // The new time is part of the message, as in 'updateTime_20'.
  updateTime: (room, random) => tell(room, `updateTime_${pick(random, [20, 100, seconds])}`),
  'half a minute': (room) => room.pass(30),
  'nearly time up': async (room) => {
    const left = room.attempts.length ? room.secondsLeft() : 0;
    // Leaves 4 s on the clock: with 60 s left, 56 pass. At 10 s or less, or before the first
    // attempt, nothing is skipped.
    if (left > 10) await room.pass(left - 4);
  },
  'time up': (room) => room.pass(seconds + 5),
};
