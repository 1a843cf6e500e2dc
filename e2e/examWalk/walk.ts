import { mkdir } from 'node:fs/promises';
import { english } from '../../src/l10n/english';
import { openApp } from '../phone';
import { compare } from './compare';
import { happenings } from './happenings';
import type { Learner } from './learner';
import { numbersFrom, pick } from './random';
import { openRoom, type Room } from './room';

/** What waits on a page to be sent, and the exams that it still keeps. */
async function keptOn({ page }: Learner) {
  await page.waitForFunction(() => window.app !== undefined);
  return page.evaluate(() => {
    const { exam, loginInfo } = window.app.store.getState();
    return {
      waiting: exam.catchedToSend.map(({ url }) => url),
      isKept: Object.keys(exam.exams).length > 0,
      isSignedIn: Boolean(loginInfo.data),
    };
  });
}

/** All faults have gone: who is still in an exam ends it, and what waits gets its time. */
async function end(room: Room): Promise<void> {
  const { server, learners } = room;
  server.calm();
  await room.connect();
  const isOver = () => room.attempts.at(-1)?.answers !== undefined;
  for (let tries = 0; tries < 8; tries++) {
    // Who finds no way in on one page looks at the other.
    const learner = learners.at(-1 - (tries % learners.length))!;
    const { waiting, isSignedIn } = await keptOn(learner);
    if (isSignedIn && isOver() && !waiting.length) return;
    if (!isSignedIn || (!isOver() && !waiting.length)) {
      const isIn = await learner.enter({ timeout: 6000 }).catch(() => false);
      if (isIn && (await learner.askToFinish())) await learner.press(english.finishExam);
    }
    await room.pass(5);
    await learner.page.waitForTimeout(700);
  }
  const { waiting, isKept } = await keptOn(room.learner);
  if (waiting.length) room.wrong.push(`Still waiting: ${waiting.join(', ')}`);
  if (isKept && !isOver()) room.wrong.push('The exam is still kept');
}

export interface Walk {
  steps: string[];
  wrong: string[];
}

/** Takes a short exam while anything may happen, the same for the same seed. */
export async function walk(seed: number, length = 12): Promise<Walk> {
  const random = numbersFrom(seed);
  const app = await openApp({ expectedErrors: [/./] });
  const steps: string[] = [];
  try {
    const noBreak = random() < 0.3;
    const room = await openRoom(app, noBreak);
    if (noBreak) steps.push('(an exam without a break)');
    const names = Object.keys(happenings);
    let seen = 0;
    /** What arrived since the last step, as `FinishExam 200`. */
    const arrived = () => {
      const fresh = app.server.arrivals.slice(seen);
      seen += fresh.length;
      return fresh
        .filter(({ path }) => path.includes('/exams/'))
        .map(({ path, status }) => `${path.split('/').at(-1)} ${status}`)
        .join(', ');
    };
    const note = (text: string) => {
      const requests = arrived();
      steps.push(requests ? `${text} [${requests}]` : text);
    };
    for (let step = 0; step < length; step++) {
      const name = step === 0 ? 'answer' : pick(random, names);
      // Each step draws from numbers of its own: how one went changes none of the next.
      const own = numbersFrom(seed * 1000 + step);
      const what = await happenings[name]!(room, own).catch(
        (reason: Error) => `failed: ${reason.message.split('\n')[0]}`,
      );
      note(what ? `${name}: ${what}` : name);
    }
    await end(room);
    note('the end');
    const told = room.learners.flatMap((learner) => learner.told);
    steps.push(...told.map((text) => `told: ${text}`));
    const wrong = [...room.wrong, ...compare(room)];
    if (wrong.length) {
      await mkdir('test-results', { recursive: true });
      await room.learner.page.screenshot({ path: `test-results/examWalk-${seed}.png` });
    }
    return { steps, wrong };
  } finally {
    await app.close();
  }
}
