import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import type { Fault } from '../devserver/controls';
import { unitsIn } from '../devserver/company/courses/model';
import { issueToken } from '../devserver/tokens';
import { ownerOf } from '../src/core/store/loginInfo';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enrol } from './courses';
import { eventually } from './eventually';
import { addReader, button, signIn, tabs } from './signIn';

/** The company that the link names; its servers want what belongs to others. */
const hostile = 'northwind';
const forEver = 600_000;

/** How it answers an operation. The link is still being followed when other things are sent. */
const answers = (operation: string, fault: Partial<Fault>): Fault => ({
  // The common service is asked where a company is.
  path: operation === 'CheckIfCompanyExists' ? '/*' : `/${hostile}/*`,
  containing: `<${operation} `,
  delay: 2000,
  ...fault,
});
const refuses = (operation: string) => answers(operation, { result: 'InvalidToken' });
const hangs = (operation: string) => answers(operation, { delay: forEver });

interface Attack {
  /** What the link waits for comes first. */
  faults: [Fault, ...Fault[]];
  /** The person doesn't wait for the end, but opens the app again. */
  reloads?: true;
}

const attacks: Record<string, Attack> = {
  'calls the token invalid': { faults: [refuses('CheckSSOToken')] },
  'has an invalid token for an address': { faults: [refuses('GetApiUrl')] },
  'is not found for an invalid token': { faults: [refuses('CheckIfCompanyExists')] },
  'never tells its address': { faults: [hangs('GetApiUrl')], reloads: true },
  'never says who the token is': { faults: [hangs('CheckSSOToken')], reloads: true },
  'hangs, and calls every token invalid after a reload': {
    faults: [
      hangs('CheckSSOToken'),
      refuses('GetCustomizationListBeforeLogin'),
      { path: `/${hostile}/api/*`, status: 401 },
    ],
    reloads: true,
  },
  'is never found': { faults: [hangs('CheckIfCompanyExists')], reloads: true },
};

/** Progress that waits for the network, which comes back. */
const watch = (page: Page, owner: string, unitId: number, second: number) =>
  page.evaluate(
    ([owner, unitId, lessonLocation]) => {
      const userId = Number(owner.split('/')[1]);
      const end = '\r\n';
      const data = {
        lessonStatus: `I${end}`,
        lessonLocation: lessonLocation + end,
        score: `0${end}`,
        time: `00:00:09${end}`,
        date: `01.02.2025 10:00:00${end}`,
      };
      const report = { unitId, interactionId: '7-1', courseType: 1, appCode: 4, data };
      const whole = { ...report, owner, userId, is_UpdatedData: true };
      window.app.store.dispatch({ type: 'SAVEPUTPARAMSTOCACH', data: whole });
      dispatchEvent(new Event('online'));
    },
    [owner, unitId, String(second)] as const,
  );

/** Whose session is stored, and where it lives. */
const session = (page: Page) =>
  page.evaluate(() => {
    const { loginInfo, url, totalInfo } = window.app.store.getState();
    return { user: loginInfo.data!, url, totalInfo };
  });

const unescaped = (text: string) =>
  text.replaceAll('&lt;', '<').replaceAll('&gt;', '>').replaceAll('&amp;', '&');

/** Nothing of the person has reached anybody but their own company and the push service. */
function checkNothingLeaked({ arrivals, world }: DevServer, victim: Person, pushID?: string) {
  const { userID, userCode, password, companyCode } = victim;
  const tokens = [...world.tokens].filter(([, issued]) => issued.userID === userID);
  const secrets = {
    'user name': userCode,
    password,
    'service password': world.companyOf(victim).servicePassword,
    ...(pushID && { 'push number': pushID }),
    progress: '<GetCourseDataEnc ',
    ...Object.fromEntries(tokens.map(([token, { service }], at) => [`${service} ${at}`, token])),
  };
  const own = new RegExp(`^/(${companyCode}|push)/`, 'i');
  const elsewhere = arrivals.filter(({ path }) => !own.test(path));
  // The sign-in itself begins at the common service.
  assert.ok(elsewhere.length > 0);
  const leaks = elsewhere.flatMap((arrival) => {
    const { method, path, body } = arrival;
    const text = unescaped(JSON.stringify(arrival));
    const [, operation = ''] = /<soap:Body><(\w+)/.exec(String(body)) ?? [];
    return Object.entries(secrets)
      .filter(([, secret]) => text.includes(secret))
      .map(([name]) => `${name}: ${method} ${path} ${operation}`);
  });
  assert.deepEqual(leaks, []);
}

/** Somebody of another company, with a unit that they watch. */
async function enter(page: Page, server: DevServer) {
  const person = addReader(server, { password: 'Çay&Simit<1453>' });
  const { activity } = enrol(server, person, 1007);
  const { unitID } = unitsIn(activity.content)[0]!.record;
  await signIn(page, person);
  const pushID = () => server.world.devices.get(person.userID)?.pushID;
  await eventually(() => assert.ok(pushID()));
  const before = await session(page);
  return { person, unitID, before, owner: ownerOf(before.user), pushID: pushID()! };
}

/** Opens the link, and waits until the hostile company is asked what it answers in its own way. */
async function openLink(page: Page, server: DevServer, [first, ...others]: Attack['faults']) {
  for (const fault of [first, ...others]) server.disturb(fault);
  server.arrivals = [];
  await page.goto(new URL(`/?token=anything&companyCode=${hostile}`, page.url()).href);
  await eventually(() =>
    assert.ok(server.arrivals.some(({ body }) => String(body).includes(first.containing!))),
  );
}

for (const [name, { faults, reloads }] of Object.entries(attacks))
  flow(`a link gives nothing away to a company that ${name}`, {}, async ({ page, server }) => {
    const { world } = server;
    const { person, unitID, before, owner, pushID } = await enter(page, server);
    const arrivedAt = (second: number) =>
      eventually(() => {
        const reports = world.logs.courseData.filter(({ userID }) => userID === person.userID);
        assert.ok(reports.some(({ text }) => text.includes(`lesson_location=${second}\r`)));
      });

    await openLink(page, server, faults);
    await watch(page, owner, unitID, 11);
    if (reloads) await page.reload();
    else {
      await seen(page.getByText(english.unexpectedError));
      await button(page, english.ok).tap();
    }
    await seen(tabs(page));
    checkNothingLeaked(server, person, pushID);
    await arrivedAt(11);
    assert.deepEqual(await session(page), before);

    // Their own server still gets the password when it wants it.
    server.expireTokens({ user: person.userID, service: 'soap' });
    await watch(page, owner, unitID, 22);
    await arrivedAt(22);
    const signIns = server.arrived(`/${person.companyCode}/*`).filter(({ body }) => {
      return String(body).includes('<CheckIfUserExists ');
    });
    assert.equal(signIns.length, 1);
    await page.getByTestId('Search').tap();
    await eventually(() => assert.ok(world.logs.clicks.length > 0));
    await page.reload();
    await seen(tabs(page));
    checkNothingLeaked(server, person, pushID);
  });

flow(
  'a company that calls its user by the name of who is signed in gets nothing of theirs',
  { expectedErrors: [/40[134]|50[03]/] },
  async ({ page, server }) => {
    const { world } = server;
    const { person, unitID, before, owner } = await enter(page, server);
    const accomplice = addReader(server, { companyCode: hostile });
    const user = {
      ...before.user,
      soapAddress: undefined,
      userToken: issueToken(world, accomplice, 'soap'),
      userWebApiToken: issueToken(world, accomplice, 'rest'),
      companyServicePassword: world.companyOf(accomplice).servicePassword,
      webApiURL: `${server.url}/${hostile}/api/`,
    };
    // The progress still waits when the other session begins.
    const own = `/${person.companyCode}/*`;
    server.disturb({ path: own, containing: '<GetCourseDataEnc ', status: 503 });
    const Token = user.userWebApiToken;
    server.disturb({
      path: `/${hostile}/api/token`,
      method: 'POST',
      status: 200,
      reply: { Token },
    });
    await openLink(page, server, [
      answers('CheckSSOToken', { result: JSON.stringify([user]) }),
      answers('UpdateUserMobilPushID', { result: 'InvalidToken', delay: 0 }),
    ]);
    await watch(page, owner, unitID, 11);
    await button(page, english.continue).tap();
    await seen(tabs(page));
    await page.evaluate(() => void dispatchEvent(new Event('online')));
    await page.reload();
    await seen(tabs(page));
    assert.equal((await session(page)).user.userToken, user.userToken);
    // The device's push number is now the new session's.
    checkNothingLeaked(server, person);
    // Whoever was signed in has been signed off where they belong.
    assert.equal(world.devices.has(person.userID), false);
  },
);
