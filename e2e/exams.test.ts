import assert from 'node:assert/strict';
import { english, englishNewer } from '../src/l10n/english';
import { flow, seen } from './app';
import { begin, candidate, choose, finish, forward, reportEvery } from './candidate';
import { eventually } from './eventually';
import { button, finishSignIn, openPanel, openSecondPage } from './signIn';

/** Codes of the first exam's questions and options. */
const question = (number: number) => 31_001_000 + number;
const option = (number: number, place: number) => question(number) * 100 + place;

const typed = 'a < b <b>\n<dis> 北京';

flow('every answer outlives a reload and arrives as it was given', {}, async (app) => {
  const { page } = app;
  const { unit, attempt } = await candidate(app, 0);
  await begin(page, unit);
  await choose(page, 'Wait until somebody comes out');
  await forward(page);
  await choose(page, 'What could have happened');
  await choose(page, 'Where it happened');
  await forward(page);
  await forward(page);
  await choose(page, 'Red');
  await choose(page, 'Stop, or fire equipment');
  await forward(page);
  await page.frameLocator('iframe').getByText('____').last().click();
  await page.getByRole('textbox', { name: english.yourAnswer }).fill('北京');
  await button(page, english.add).tap();
  await forward(page);
  await page.getByPlaceholder(english.enterYourAnswer).fill(typed);
  await page.reload();

  await seen(page.getByRole('tablist').first());
  await begin(page, unit, { goesOn: true });
  assert.equal(await page.getByPlaceholder(english.enterYourAnswer).inputValue(), typed);
  await finish(page);
  await eventually(() => assert.ok(attempt()?.answers));
  assert.deepEqual(attempt()!.answers!.split('<dis>'), [
    `${question(1)}<ic>${option(1, 3)}`,
    `${question(2)}<ic>${option(2, 4)}<ic>${option(2, 1)}`,
    `${question(3)}`,
    `${question(4)}<ic>${option(4, 1)}<es>${option(4, 6)}`,
    `${question(5)}<ic>${option(5, 51)}<es><ic>${option(5, 52)}<es>北京`,
    `${question(6)}<ic>${option(6, 51)}<es>${typed.replace('<dis>', '< dis>')}`,
    ...[`${question(7)}`, `${question(8)}`, ''],
  ]);
  // Opened twice, finished once.
  const states = () => attempt()!.log.map((record) => record.split('|').slice(3, 5).join());
  await eventually(() => assert.ok(states().includes('s7,s9')));
  assert.equal(states().filter((state) => state === 's5,s8').length, 2);
  assert.ok(attempt()!.log.every((record) => record.split('|').length === 10));
});

flow('a session that ends takes no answers along', { expectedErrors: [/500/] }, async (app) => {
  const { page, server } = app;
  const { person, unit } = await candidate(app, 0);
  await page.clock.install();
  await begin(page, unit);
  await choose(page, 'Take another door');
  await forward(page);
  server.revokeTokens({ user: person.userID });
  await page.clock.runFor(reportEvery);
  await seen(page.getByText(englishNewer.sessionHasEnded));
  await button(page, english.ok).tap();
  await openPanel(page);
  await finishSignIn(page, person);
  await begin(page, unit, { goesOn: true });
  await button(page, english.back).tap();
  await seen(page.getByRole('radio', { name: 'Take another door', checked: true }));
});

flow(
  'an exam that is finished without a network arrives once there is one',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    const { unit, attempt } = await candidate(app, 1);
    await begin(page, unit);
    await choose(page, 'Take another door');
    const servers = `${server.url}/**`;
    await page.route(servers, (request) => request.abort());
    await forward(page);
    await choose(page, 'When it happened');
    await finish(page);
    await page.getByRole('timer').waitFor({ state: 'detached' });
    await page.reload();
    await seen(page.getByRole('tablist').first());
    assert.equal(attempt()?.answers, undefined);

    await page.unroute(servers);
    await page.reload();
    await eventually(() => assert.match(attempt()?.answers ?? '', /<ic>\d+<dis>\d+<ic>\d+<dis>/));
    await page.reload();
    await page.waitForTimeout(3000);
    assert.equal(server.arrived('/*/exams/FinishExam').length, 1);
  },
);

flow('a large exam keeps the last answer before a reload, and ends in time', {}, async (app) => {
  const { page } = app;
  const { unit, attempt } = await candidate(app, 3);
  await begin(page, unit);
  await choose(page, 'Stripes');
  await page.evaluate(() => location.reload());
  await seen(page.getByRole('tablist').first());
  // Nearly all of its 400 minutes have gone.
  attempt()!.began -= (400 * 60 - 15) * 1000;
  await begin(page, unit, { goesOn: true });
  await seen(page.getByRole('radio', { name: 'Stripes', checked: true }));
  await seen(page.getByText(english.examTimeFinished));
  await eventually(() => assert.match(attempt()?.answers ?? '', /^\d+<ic>\d+02<dis>/));
  assert.equal(attempt()!.examTime, 400 * 60 + 1);
});

flow('an exam open on two pages ends once, on both', {}, async (app) => {
  const { page, server } = app;
  const { unit, attempt } = await candidate(app, 0);
  await begin(page, unit);
  await choose(page, 'Take another door');
  const other = await openSecondPage(page);
  await begin(other, unit, { goesOn: true });
  await forward(other);
  await seen(page.getByRole('radio', { name: 'Take another door', checked: true }));
  // One of them hears it with its next report.
  attempt()!.message = 'updateTime_3';
  for (const one of [page, other]) await one.getByRole('timer').waitFor({ state: 'detached' });
  await eventually(() => assert.match(attempt()?.answers ?? '', /^\d+<ic>\d+04<dis>/));
  assert.equal(server.arrived('/*/exams/FinishExam').length, 1);
});
