import { act, cleanup, fireEvent } from '@testing-library/react';
import axios, { type AxiosResponse } from 'axios';
import * as React from 'react';
import { startDevServer, type DevServer } from '../../devserver';
import { unitsIn } from '../../devserver/company/courses/model';
import { pushesOfEveryType } from '../../devserver/company/news';
import type { Person } from '../../devserver/company/people';
import { questionsOf } from '../../devserver/exams/paper';
import { enrolmentOf, findActivity } from '../../devserver/learning/enrolments';
import type { World } from '../../devserver/world';
import { feature as activity } from '@/activity/feature';
import { feature as catalog } from '@/catalog/feature';
import { feature as exams } from '@/exams/feature';
import { feature as home } from '@/home/feature';
import { feature as paths } from '@/paths/feature';
import { feature as personal } from '@/personal/feature';
import { feature as posts } from '@/posts/feature';
import { feature as recommend } from '@/recommend/feature';
import { feature as search } from '@/search/feature';
import { feature as social } from '@/social/feature';
import { feature as surveys } from '@/surveys/feature';
import { registerFeatures } from '@/core/feature';
import type { ParamsOf, RouteName } from '@/core/navigation/routes';
import {
  alreadyLoggedInAndStarting,
  handleNessessoryProcessAfterLogin,
} from '@/core/session/start';
import { restoreState, store, type RootState } from '@/core/store';
import { parseToObject, restApi } from '@/net/rest';
import { asSent, breakFields, roundsOf, type Break, type Reply } from './brokenReplies';
import { everyScreen, finishedExam, type Shown } from './everyScreen';
import { openScreen } from './openScreen';
import { signInSomebody } from './signIn';

/** What the app makes of the body that came for a request. */
const mockReaders = new Map<string, Reply['read']>();
jest.mock('@/net/calls', () => ({
  ...jest.requireActual<object>('@/net/calls'),
  readReply: async (call: Promise<AxiosResponse<unknown>>, read: Reply['read']) => {
    const reply = await call;
    const request = reply.config.headers.get('Request') as string;
    if (!mockReaders.has(request)) mockReaders.set(request, read);
    return { ...reply, data: read(reply.data) };
  },
}));
jest.mock('@/core/session/customerLogos', () => ({ getSplashAndAboutLogos: jest.fn() }));
jest.mock('@/platform/remoteConfig', () => ({ readRemoteText: async () => 'true' }));

/** As the stand-in servers sent them: they are asked only once. */
const replies = new Map<string, Promise<AxiosResponse<string>>>();
const asked = new Set<string>();
let waiting = 0;
let broken: readonly Break[] = [];

function breakReplies(): void {
  const ask = axios.getAdapter(restApi.defaults.adapter);
  restApi.defaults.adapter = async (config) => {
    const request = [config.method, config.url, config.data].filter(Boolean).join(' ');
    asked.add(request);
    waiting++;
    try {
      if (!replies.has(request)) replies.set(request, ask(config));
      const reply = await replies.get(request)!;
      const breaks = broken.filter((one) => one.request === request);
      config.headers.set('Request', request);
      const data = breaks.length
        ? JSON.stringify(breakFields(parseToObject(reply.data), breaks))
        : reply.data;
      return { ...reply, data, config };
    } finally {
      waiting--;
    }
  };
}

function finishExam(world: World, person: Person): void {
  const taken = findActivity(world, world.companyOf(person), finishedExam)!;
  const unit = unitsIn(taken.content)[0]!;
  const answers = questionsOf(unit).map(({ record }) => `${record.questionCode}<dis>`);
  enrolmentOf(world, person, taken).progress.set(unit.record.id, {
    ...{ completionStatus: 1, successStatus: 0, score: 13 },
    attempt: { began: 0, log: [], finishes: [], answers: answers.join('') },
  });
}

// React notes where each element was made, which takes a quarter of the time; nobody reads it here.
const reactInternals = '__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE';
Object.defineProperty(Object(Reflect.get(React, reactInternals)), 'recentlyCreatedOwnerStacks', {
  get: () => Infinity,
  set: () => undefined,
});

const Nothing = () => null;
let server: DevServer;
let state: RootState;
const errors: string[] = [];
beforeAll(async () => {
  registerFeatures([activity, catalog, exams, home, paths, personal, posts, recommend, search]);
  registerFeatures([social, surveys]);
  server = await startDevServer();
  breakReplies();
  const { userID } = await signInSomebody(server);
  server.world.addPerson({ managerID: userID });
  pushesOfEveryType().forEach((push) => server.world.notify({ ...push, userID }));
  finishExam(server.world, server.world.findPerson(userID));
  await alreadyLoggedInAndStarting();
  await handleNessessoryProcessAfterLogin();
  state = store.getState();
  // React tells here what a boundary has caught; the rest is advice. A spy would keep every screen.
  const error = (...said: unknown[]) => {
    const caught = said.find((one) => one instanceof Error);
    if (caught) errors.push(caught.stack?.split('\n', 3).join(' ') ?? caught.message);
  };
  Object.assign(console, { error, warn: () => undefined });
});
afterAll(() => server.close());

const settle = () =>
  act(async () => {
    for (let quiet = 0; quiet < 3; quiet++) {
      await new Promise((resolve) => setTimeout(resolve, 0));
      if (waiting) quiet = 0;
    }
  });

const told = ['aria-label', 'aria-valuetext', 'placeholder', 'title', 'alt'];
function shownTexts(): string[] {
  const elements = [...document.body.querySelectorAll(':not(style, script)')];
  return elements.flatMap((element) => [
    ...told.flatMap((name) => element.getAttribute(name) ?? []),
    ...[...element.childNodes].flatMap((node) => (node as Partial<Text>).data ?? []),
  ]);
}

const findControl = (label: string) =>
  [...document.querySelectorAll('*')].findLast(
    (one) =>
      one.getAttribute('aria-label') === label ||
      (one.childElementCount === 0 && one.textContent === label),
  );

/** Opens the screen with these fields broken, and lists what nobody should see. */
async function faultsOf({ name, params = {}, press }: Shown, breaks: readonly Break[]) {
  broken = breaks;
  errors.length = 0;
  const texts: string[] = [];
  act(() => void store.dispatch(restoreState(state)));
  const opened =
    typeof params === 'function' ? await act(() => params().catch(() => undefined)) : params;
  if (opened) {
    openScreen(name, opened as ParamsOf<RouteName>);
    await settle();
    texts.push(...shownTexts());
    // Those of the app's own bar have a test id.
    const tabs = document.querySelectorAll('[role=tab][aria-selected=false]:not([data-testid])');
    for (const next of press ?? tabs) {
      const control = typeof next === 'string' ? findControl(next) : next;
      if (!control) {
        if (!breaks.length) errors.push(`There is no "${String(next)}".`);
        break;
      }
      act(() => void fireEvent.click(control));
      await settle();
      texts.push(...shownTexts());
    }
    cleanup();
  } else if (!breaks.length) errors.push('There is nothing to open.');
  return [
    ...errors,
    ...texts.filter((text) => /null|undefined|NaN|\[object|Invalid Date/.test(text)),
  ];
}

/** Names the fields that are to blame. */
async function blame(shown: Shown, breaks: readonly Break[]): Promise<string[]> {
  const faults = await faultsOf(shown, breaks);
  if (faults.length === 0) return [];
  const [{ request, field, kind }] = breaks as [Break];
  if (breaks.length === 1) return [`${request}: ${field} as ${kind} shows ${faults[0]}`];
  const middle = Math.ceil(breaks.length / 2);
  const halves = [breaks.slice(0, middle), breaks.slice(middle)];
  const found = [...(await blame(shown, halves[0]!)), ...(await blame(shown, halves[1]!))];
  return found.length ? found : [`${breaks.length} fields together show ${faults[0]}`];
}

/** What empties a screen in one place does so in all. */
const losses: { [Name in RouteName]?: Set<string> } = {};

/** Opens the screen as it should be, and lists the rounds in which its replies are to be broken. */
async function breaksOf(shown: Shown): Promise<Break[][]> {
  // It lies below every other screen.
  const MainScreen = shown.name === 'MainScreen' ? home.screens!.MainScreen! : Nothing;
  registerFeatures([{ screens: { MainScreen } }]);
  asked.clear();
  expect(await faultsOf(shown, [])).toEqual([]);
  const sent: Reply[] = [];
  for (const request of asked) {
    const reply = await replies.get(request)!.catch(() => undefined);
    const read = mockReaders.get(request) ?? asSent;
    if (reply) sent.push({ request, read, body: parseToObject(reply.data) });
  }
  return roundsOf(sent, (losses[shown.name] ??= new Set()));
}

/**
 * Breaks every field that these screens get. A screen is drawn anew for each of up to thirty
 * rounds, too much for one test on a busy machine. Files of tests run side by side.
 */
export const testScreens = (part: keyof typeof everyScreen): void =>
  describe.each(Object.entries(everyScreen[part]))('%s', (_, shown) => {
    let rounds: Break[][];
    beforeAll(async () => {
      rounds = await breaksOf(shown);
    });
    test.each([0, 1])('outlives half of its breaks: %i', async (half) => {
      const found: string[] = [];
      for (const breaks of rounds.filter((_round, place) => place % 2 === half))
        found.push(...(await blame(shown, breaks)));
      expect(found).toEqual([]);
    });
  });
