import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { startDevServer, type DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import { editionFor } from '../devserver/edition';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { issueToken } from '../devserver/tokens';
import { eventually as inTime } from '../e2e/eventually';
import { english } from '../src/l10n/english';
import { turkish } from '../src/l10n/turkish';
import { Device, type Arrival } from './device';
import type { System } from './engine';
import { startPhone, type Phone } from './phone';
import type { Screen } from './screen';
import { signIn, signInAgain, signOut } from './signIn';

/**
 * Longer than what is new takes to be stored. In many steps: while another phone's bundle is evaluated
 * this one stands still, and a single wait would be over at once.
 */
async function aWhile(): Promise<void> {
  for (let step = 0; step < 20; step++) await pause(50);
}

const eventually = (check: () => void) => inTime(check, 30_000);

interface Play {
  server: DevServer;
  device: Device;
  /** Starts the app; one that runs is left and ended before. */
  start: (by?: Arrival) => Promise<Phone>;
  tomas: Person;
  /** Starts it for the first time, and Tomas signs in. */
  enter: () => Promise<Phone>;
}

const play = (name: string, systems: System[], follow: (play: Play) => Promise<void>) => {
  for (const system of systems)
    test(`${system}: ${name}`, { timeout: 300_000 }, async () => {
      const server = await startDevServer();
      const device = new Device(system, editionFor(server.url));
      let phone: Phone | undefined;
      const start = async (by?: Arrival) => {
        phone?.leave();
        if (phone) await aWhile();
        phone?.end();
        return (phone = startPhone(device, by));
      };
      const tomas = server.world.findPerson('tomas.lindqvist');
      const enter = async () => {
        const entered = await start();
        await signIn(entered.screen, tomas);
        await isIn(entered);
        return entered;
      };
      try {
        await follow({ server, device, start, tomas, enter });
        assert.deepEqual(phone?.engine.errors, []);
      } catch (error) {
        console.log(`${phone?.screen.texts().join('\n')}\n${phone?.engine.errors.join('\n')}`);
        throw error;
      } finally {
        phone?.end();
        await server.close();
      }
    });
};

const isIn = ({ screen }: Phone) => screen.sees('Other');
const isOut = ({ screen }: Phone) => screen.sees(english.boardingHeader1);

const follow = async (screen: Screen, ...buttons: string[]) => {
  for (const name of buttons) await screen.press(name);
};

const linkFor = (server: DevServer, person: Person) => {
  const token = encodeURIComponent(issueToken(server.world, person, 'link'));
  return `ravoke://?token=${token}&companyCode=${person.companyCode}`;
};

const [activityId, videoId, examsId] = [1009, 1009003, 1031];
const [course, video] = ['Breathe: Small Breaks in a Long Day', 'Stretching at Your Desk'];

describe('starts and ends', { concurrency: 4 }, () => {
  play('a sign-in link is followed once', ['ios', 'android'], async (app) => {
    const { server, start, tomas } = app;
    const followed = () =>
      server.arrivals.filter(({ body }) => String(body).includes('<CheckSSOToken ')).length;
    const grace = server.world.findPerson('grace.okafor');
    let phone = await start({ link: linkFor(server, tomas) });
    await phone.screen.press(english.continue);
    await isIn(phone);
    await aWhile();
    // As the app restarts itself.
    phone.reload();
    await isIn(phone);
    await aWhile();
    phone = await start();
    await isIn(phone);
    await signOut(phone.screen);
    await isOut(await start());
    assert.equal(followed(), 1);

    phone = await start({ link: linkFor(server, grace) });
    await phone.screen.press(english.continue);
    await isIn(phone);
    assert.equal(followed(), 2);
    await isIn(await start());
    assert.ok(server.world.devices.has(grace.userID));
  });

  play('a link leads there whenever it is tapped', ['ios', 'android'], async (app) => {
    const { start, enter } = app;
    const link = `ravoke://?activityID=${activityId}`;
    await enter();
    for (let tap = 0; tap < 3; tap++) await (await start({ link })).screen.sees(video);
  });

  play('whoever comes by a link sets an expired password', ['ios', 'android'], async (app) => {
    const { server, start, enter } = app;
    await enter();
    const zeynep = server.world.findPerson('zeynep.kaya');
    const { screen } = await start({ link: linkFor(server, zeynep) });
    await screen.sees(turkish.validPassword);
  });

  play('texts are first drawn in their own faces', ['ios', 'android'], async (app) => {
    const { device, start } = app;
    // Well before the app gives them up, however busy the machine.
    device.facesCome = pause(200);
    const { screen } = await start();
    await eventually(() => assert.ok(screen.texts().length));
    assert.equal(device.faces.length, 5);
    device.facesCome = new Promise(() => undefined);
    await isOut(await start());
  });

  play('a new root view outlives the old one', ['ios'], async ({ start, tomas }) => {
    const phone = await start();
    const connectAgain = async () => {
      phone.mountRoot();
      await aWhile();
      phone.unmountOldRoot();
      await aWhile();
    };
    await isOut(phone);
    await connectAgain();
    await signIn(phone.screen, tomas);
    await isIn(phone);
    await connectAgain();
    await follow(phone.screen, 'Education', course);
    await phone.screen.sees(video);
  });

  play('a push is followed once, by the one it was for', ['ios', 'android'], async (app) => {
    const { server, device, start, tomas, enter } = app;
    const receive = () => {
      const target = { pushType: 1, activityID: activityId };
      const texts = { groupName: 'Academy', notificationText: course, sentDate: '2026-01-05' };
      const { pushUniqueID: pushNo } = server.world.notify({
        ...{ ...target, ...texts, isSeen: false, userID: tomas.userID },
      });
      return device.receive(course, { objectInfo: JSON.stringify(target), pushNo });
    };
    const [first, second, third] = [receive(), receive(), receive()];
    const numbers = [first, second].map(({ fields }) => (fields as { pushNo: number }).pushNo);
    const followed = () =>
      server.arrived('/*/UpdateClickTime').map(({ query }) => Number(query.pushNotificationID));

    let phone = await enter();
    phone = await start({ push: first });
    await phone.screen.sees(video);
    await eventually(() => assert.deepEqual(followed(), numbers.slice(0, 1)));
    phone.comeBack({ push: second });
    await eventually(() => assert.deepEqual(followed(), numbers));
    // Should a system hand it out again.
    phone = await start({ push: first });
    await isIn(phone);
    await aWhile();

    await signOut(phone.screen);
    await eventually(() => assert.deepEqual(device.drawer, []));
    phone.comeBack({ push: third });
    await signInAgain(phone.screen, server.world.findPerson('grace.okafor'));
    await isIn(phone);
    await aWhile();
    assert.deepEqual(followed(), numbers);
    assert.ok(!phone.screen.texts().includes(video));
  });

  play(
    'what was watched without a network until a headset paused it outlives the app',
    ['ios', 'android'],
    async ({ server, device, start, tomas, enter }) => {
      let phone = await enter();
      await follow(phone.screen, 'Education', course, video);
      await eventually(() => assert.equal(phone.players.at(-1)?.status, 'readyToPlay'));
      const player = phone.players.at(-1)!;
      await phone.screen.press(english.startNow);
      await eventually(() => assert.ok(player.currentTime > 1));
      device.isOnline = false;
      phone.leave();
      await eventually(() => assert.ok(player.currentTime > 6));
      player.pause();
      await aWhile();
      phone.end();

      device.isOnline = true;
      phone = await start();
      const activity = findActivity(server.world, server.world.companyOf(tomas), activityId)!;
      const { progress } = enrolmentOf(server.world, tomas, activity);
      await eventually(() => assert.ok(Number(progress.get(videoId)?.bookmark?.location) > 5));
    },
  );

  play('an answer given without a network outlives the app', ['android'], async (app) => {
    const { server, device, start, tomas, enter } = app;
    const activity = findActivity(server.world, server.world.companyOf(tomas), examsId)!;
    const enrolment = enrolmentOf(server.world, tomas, activity);
    enrolment.state = 'registered';
    let phone = await enter();
    const openExam = (way: string) => {
      const objectInfo = JSON.stringify({ pushType: 1, activityID: examsId });
      phone.comeBack({ push: device.receive('Your exam', { objectInfo, pushNo: 1 }) });
      return follow(phone.screen, 'Every Kind of Question', way);
    };
    await openExam(english.startNow);
    await follow(phone.screen, english.start1);
    await phone.screen.sees('Take another door');
    device.isOnline = false;
    await phone.screen.press('Take another door');

    phone = await start();
    device.isOnline = true;
    await isIn(phone);
    await openExam(english.examContinue);
    await phone.screen.sees(english.examDuration);
    await follow(phone.screen, english.examContinue, english.finishExam);
    await phone.screen.sees(english.sureToFinishExam);
    await phone.screen.press(english.finishExam);
    const answers = () => enrolment.progress.get(1031001)?.attempt?.answers;
    await eventually(() => assert.match(answers() ?? '', /^\d+<ic>\d+4<dis>/));
  });

  play('signing out lasts on a full disk', ['ios', 'android'], async ({ device, start, enter }) => {
    await enter();
    const phone = await start();
    await isIn(phone);
    device.storage.disk.room = 0;
    await signOut(phone.screen);
    await isOut(await start());
  });

  play('a key that is lost is replaced', ['android'], async ({ device, start, tomas, enter }) => {
    let phone = await enter();
    device.storage.keys.isBusy = true;
    await isOut(await start());
    device.storage.keys.isBusy = false;
    await isIn(await start());

    device.storage.keys.lost = ['key_v1'];
    for (let starts = 0; starts < 3; starts++) await isOut((phone = await start()));
    await signIn(phone.screen, tomas);
    await isIn(phone);
    await isIn(await start());
  });
});
