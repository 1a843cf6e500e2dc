import type { BrowserContext } from 'playwright-core';
import { unitsIn, type Unit } from '../../devserver/company/courses/model';
import type { Person } from '../../devserver/company/people';
import type { Attempt } from '../../devserver/exams/attempts';
import type { Question } from '../../devserver/exams/paper';
import type { DevServer } from '../../devserver';
import { now } from '../../devserver/now';
import { enrol } from '../courses';
import type { App } from '../phone';
import { addReader, signIn } from '../signIn';
import { Learner } from './learner';

/** An answer as the learner saw it standing there. */
export interface Given {
  attempt: number;
  question: number;
  value: string;
}

const choice = (text: string): Question => ({
  kind: 'standart',
  text,
  options: [1, 2, 3, 4, 5].map((place) => `${text} ${place}`),
  right: [0],
});
export const paper = [choice('Red'), choice('Blue'), { kind: 'classic', text: 'Why?' }] as const;

export const seconds = 300;

/** Where an exam is taken: somebody, their pages, and the servers with what they know. */
export class Room {
  readonly given: Given[] = [];
  readonly wrong: string[] = [];
  /** The servers have set another time; the device learns it only if a log meets no fault. */
  isTimeUnsure = false;
  learners: Learner[];
  readonly server: DevServer;
  readonly person: Person;
  readonly unit: Unit;
  readonly context: BrowserContext;
  readonly #attempts: () => Attempt[];

  constructor(app: App, person: Person, unit: Unit, attempts: () => Attempt[]) {
    this.server = app.server;
    this.person = person;
    this.unit = unit;
    this.#attempts = attempts;
    this.context = app.page.context();
    this.learners = [new Learner(app.page, person, unit)];
  }

  get attempts(): Attempt[] {
    return this.#attempts();
  }
  /** The page that the learner looks at. */
  get learner(): Learner {
    return this.learners.at(-1)!;
  }

  /** The pages themselves come from the device, as in an installed app. */
  async cutOff(): Promise<void> {
    this.isTimeUnsure = true;
    await this.context.route(`${this.server.url}/**`, (request) => request.abort());
  }
  async connect(): Promise<void> {
    await this.context.unroute(`${this.server.url}/**`);
  }

  secondsLeft(): number {
    const { began } = this.attempts.at(-1)!;
    return seconds - (now(this.server.world).getTime() - began) / 1000;
  }

  /** For the pages and the servers; who sleeps so long misses what happened meanwhile. */
  async pass(time: number): Promise<void> {
    this.server.world.clockAhead += time * 1000;
    await this.context.clock.fastForward(time * 1000);
  }
}

export async function openRoom(app: App, noBreak: boolean): Promise<Room> {
  const { page, server } = app;
  const person = addReader(server);
  // The one for the first unit may come in between.
  server.world.awards.set(person.userID, new Set(['arrival']));
  const { activity, enrolment } = enrol(server, person, 1031);
  const unit = unitsIn(activity.content)[0]!;
  unit.record.exam!.duration = seconds / 60;
  unit.paper = { questions: () => [...paper], noBreak };
  await page.context().clock.install();
  await page.reload();
  await signIn(page, person);
  return new Room(app, person, unit, () => enrolment.attempts.get(unit.record.id) ?? []);
}
