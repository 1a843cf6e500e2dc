import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { describe, test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { promisify } from 'node:util';
import type { Person } from '../devserver/company/people';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { eventually as inTime } from '../e2e/eventually';
import { english } from '../src/l10n/english';
import { bundleOf, type System } from './engine';
import type { Phone } from './phone';
import type { Screen } from './screen';
import { signIn } from './signIn';
import { withPhone, type Server } from './withPhone';

const activityId = 1009;
const [course, video, videoId] = [
  'Breathe: Small Breaks in a Long Day',
  'Stretching at Your Desk',
  1009003,
];

const talkedAbout = 'Information Security Awareness';

/** By test identifier, something that the servers have for it. */
const tabs = {
  Search: 'Popular Searches',
  Shared: 'Your Workplace This Year',
  Other: english.logout,
  MainScreen: 'Safety Week',
  Education: course,
};

/** Two phones, the unit tests and the browser flows may run at once. */
const eventually = (check: () => void) => inTime(check, 30_000);

/** Longer than a player or a dialog takes to settle. */
const aWhile = 500;

/** A phone on which somebody has signed in. */
const withUser = (
  system: System,
  follow: (phone: Phone, server: Server, person: Person) => Promise<void>,
) =>
  withPhone(system, async (phone, server) => {
    const person = server.world.findPerson('tomas.lindqvist');
    await signIn(phone.screen, person);
    await follow(phone, server, person);
  });

const walk = (system: System) =>
  withUser(system, async ({ screen, players }, { world }, person) => {
    for (const [tab, content] of Object.entries(tabs)) {
      await screen.press(tab);
      await screen.sees(content);
    }

    await screen.press(course);
    await screen.press(video);
    await eventually(() => assert.equal(players.at(-1)?.status, 'readyToPlay'));
    const player = players.at(-1)!;
    await pause(aWhile);
    assert.equal(player.currentTime, 0, 'It stands until it is started.');

    await screen.press(english.startNow);
    await eventually(() => assert.ok(player.currentTime > 1));

    player.stall();
    await pause(aWhile);
    player.goOn();
    await pause(aWhile);
    assert.ok(player.playing, 'It goes on by itself after a stall.');

    // Brings up the controls.
    await screen.press(english.video);
    await screen.sees(`${english.back}: 10 ${english.second}`);
    await screen.press(english.video);
    await eventually(() => assert.ok(!player.playing));
    await pause(aWhile);
    assert.ok(!player.playing, 'It stays paused.');

    await screen.press(english.video);
    const activity = findActivity(world, world.companyOf(person), activityId)!;
    const { progress } = enrolmentOf(world, person, activity);
    await eventually(() => assert.equal(progress.get(videoId)?.completionStatus, 1));
    assert.equal(player.currentTime, player.duration);
    await screen.sees(english.startOver);
  });

/** Two podcasts and the video follow each other. */
const listen = (system: System, where: 'page' | 'window') =>
  withPhone(system, async (phone, { world }) => {
    const { screen, players } = phone;
    // In this one's company units follow each other, and videos float.
    const person = world.addPerson({ userLanguageCode: 1 });
    await signIn(screen, person);
    const activity = findActivity(world, world.companyOf(person), activityId)!;
    const { progress } = enrolmentOf(world, person, activity);
    const [first, ...following] = ['Dört Sayarak Nefes', 'Omuzları Bırakmak', 'Masada Esneme'];
    for (const name of ['Education', activity.record.title, first, english.startNow])
      await screen.press(name);
    await eventually(() => assert.ok(players[0]!.currentTime > 1));
    if (where === 'window') {
      const placed = players[0];
      await screen.press(english.back);
      await eventually(() => assert.ok(players[0] !== placed && players[0]?.playing));
    }
    const player = players[0]!;
    phone.leave();
    await eventually(() => assert.equal(player.showNowPlayingNotification, true));
    phone.stayAway();

    for (const title of following) {
      await eventually(() =>
        assert.deepEqual([players[0]?.title, players[0]?.playing], [title, true]),
      );
      assert.ok(players[0] === player, `${title} has the same player.`);
      assert.ok(player.showNowPlayingNotification, `${title} is on the lock screen.`);
      assert.equal(player.hasService, system === 'android', `${title} has lost the service.`);
    }
    await eventually(() => assert.ok(!player.showNowPlayingNotification && !player.hasService));
    for (const id of [videoId - 2, videoId - 1, videoId])
      await eventually(() => assert.equal(progress.get(id)?.completionStatus, 1));
  });

async function beginComment(screen: Screen) {
  await screen.press('Education');
  await screen.press(talkedAbout);
  await screen.press(english.other.toUpperCase());
  await screen.press(english.askQuestionAndShare);
  await screen.press(`${english.writeComment}...`);
  await screen.type(english.whatToShare, 'Look');
}

const photo = (name: string) => ({
  ...{ uri: `file:///cache/${name}`, fileName: name, name },
  ...{ fileSize: 5, mimeType: 'image/jpeg' },
});

const write = (system: System) =>
  withUser(system, async ({ screen, sheets }, server) => {
    await beginComment(screen);

    const attach = async (kind: string, name: string) => {
      await screen.press(english.add);
      await pause(aWhile);
      await screen.press(kind);
      await sheets.choose(photo(name));
    };
    // What is told right after a choice is seen.
    await attach(english.addPhoto, 'setup.exe');
    await screen.press(english.ok);
    await attach(english.addPhoto, '1.jpg');
    await screen.sees(`${english.delete}: 1 / 1`);
    // Its menu stays open below the sheet.
    await attach(english.addFile, '2.jpg');
    await screen.sees(`${english.delete}: 2.jpg`);

    await screen.press(english.share.toUpperCase());
    const hasArrived = () =>
      server.arrivals.some(({ body }) => JSON.stringify(body ?? '').includes('Look'));
    await eventually(() => assert.ok(hasArrived()));
  });

/** Only iPhones have it; what is held is asked about, another screen goes. */
const swipe = () =>
  withUser('ios', async ({ screen }) => {
    await beginComment(screen);
    await eventually(() => assert.ok(screen.isHeld));
    screen.swipeBack('middle');
    await pause(aWhile);
    assert.ok(!screen.texts().includes(english.TaskSendedAreYouSureModalText));
    screen.swipeBack();
    await screen.sees(english.TaskSendedAreYouSureModalText);
    await screen.press(english.cancel);
    await screen.sees(english.whatToShare);
    screen.swipeBack();
    await screen.press(english.yes);
    await eventually(() => assert.ok(!screen.texts().includes(english.share.toUpperCase())));
    screen.swipeBack();
    await eventually(() => assert.ok(!screen.texts().includes(`${english.writeComment}...`)));
  });

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Node understands more of the language than the phones' engine. */
const compile = (system: System) =>
  promisify(execFile)(`node_modules/hermes-compiler/hermesc/${compilers[process.platform]}`, [
    ...['-O0', '-w', '-emit-binary', '-out', `dist/${system}/compiled.hbc`],
    bundleOf(`dist/${system}`, system),
  ]);

describe('phones', { concurrency: 4 }, () => {
  test('ios: a swipe back from what is written', { timeout: 300_000 }, swipe);
  test('android: podcasts in a row float on a locked phone', { timeout: 300_000 }, () =>
    listen('android', 'window'),
  );
  for (const system of ['ios', 'android'] as const) {
    test(`${system}: signing in, the tabs, an activity and its video`, { timeout: 300_000 }, () =>
      walk(system),
    );
    test(`${system}: podcasts in a row on a locked phone`, { timeout: 300_000 }, () =>
      listen(system, 'page'),
    );
    test(`${system}: a comment with a photo from the system's sheet`, { timeout: 300_000 }, () =>
      write(system),
    );
    test(`${system}: the phones' engine takes the bundle`, async () =>
      void (await compile(system)));
  }
});
