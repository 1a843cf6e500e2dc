/*
 * Breaks an exam's course with failing finishes, pushes, reloads and time running out, and checks
 * which answers the server ends up with. Each flow gets a unit and its attempts from candidate,
 * answers through the page and then polls the attempt with eventually, since a finish may arrive
 * long after the tap. The option chosen is recognised by the last character of its code.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { begin, candidate, choose, finish, forward } from './candidate';
import { eventually } from './eventually';
import { push } from './push';
import { opens } from './screens';
import { button, tabs } from './signIn';

const exams = '/*/api/exams/';
const expectedErrors = [/ERR_/, /403|503/];
/** Codes of the first question's options, in the finish of an exam. */
const chosen = (answers?: string) => answers?.split('<dis>')[0]?.slice(-1);
/**
 * Reads from the app's store how many finishes still wait to be sent; 0 means that nothing can go
 * out later.
 */
const waiting = (page: Page) =>
  page.evaluate(() => window.app.store.getState().exam.catchedToSend.length);

flow('the end of one attempt never ends the next', { expectedErrors }, async (app) => {
  const { page, server } = app;
  const { unit, attempts } = await candidate(app, 0);
  await begin(page, unit);
  await choose(page, 'Take another door');
  // The first finish loses its reply and the next one is refused, so the app can't tell that the
  // first attempt is over on the server.
  server.disturb({ path: `${exams}FinishExam`, losesAnswer: true, times: 1 });
  server.disturb({ path: `${exams}FinishExam`, status: 403, times: 1 });
  await finish(page);
  await button(page, english.takeAgain).tap();
  await button(page, english.start1).last().tap();
  await seen(page.getByRole('timer'));
  await choose(page, 'Wait until somebody comes out');
  // Whatever was left of the first one would go out now.
  await page.waitForTimeout(6000);
  // There are two attempts, and the second has no answers yet: no leftover finish has landed on
  // it.
  assert.deepEqual([attempts().length, attempts()[1]!.answers], [2, undefined]);
  await finish(page);
  // The attempts chose different options, '4' first and '3' now, so a mix-up would show in either
  // check.
  await eventually(() => assert.equal(chosen(attempts()[1]!.answers), '3'));
  assert.equal(chosen(attempts()[0]!.answers), '4');
  // The server knows it before the app has its answer.
  await eventually(async () => assert.equal(await waiting(page), 0));
});

flow('a tapped push ends no exam that allows no break', {}, async (app) => {
  const { page, server } = app;
  const { person, unit, attempt } = await candidate(app, 2);
  await begin(page, unit, { isWarned: true });
  await choose(page, 'Take another door');
  await push(server, person.userID, { pushType: 0, activityID: 1001 });
  // Nothing is expected to change, so there is nothing to wait for but time in which the push
  // could do harm.
  await page.waitForTimeout(1500);
  await opens(page, 'Exam', 'a push in an exam');
  await seen(page.getByRole('radio', { name: 'Take another door', checked: true }));
  await finish(page);
  await eventually(() => assert.equal(chosen(attempt()?.answers), '4'));
});

flow('who is thrown out of an exam that allows no break is led back', {}, async (app) => {
  const { page } = app;
  const { unit, attempt } = await candidate(app, 2);
  await begin(page, unit, { isWarned: true });
  await choose(page, 'Take another door');
  await page.reload();
  await seen(page.getByRole('radio', { name: 'Take another door', checked: true }));
  await finish(page);
  await eventually(() => assert.equal(chosen(attempt()?.answers), '4'));
});

flow(
  'what a busy server cannot take when time is up arrives later',
  { expectedErrors },
  async (app) => {
    const { page, server } = app;
    const { unit, attempt } = await candidate(app, 2);
    // The duration is in minutes, so 6 / 60 makes six seconds. It is set before the exam begins.
    unit.record.exam!.duration = 6 / 60;
    server.disturb({ path: `${exams}FinishExam`, status: 503, times: 2 });
    await begin(page, unit, { isWarned: true });
    await choose(page, 'Take another door');
    await seen(page.getByText(english.examTimeFinished));
    // The reload comes only after the first refused finish, so the answers have to outlive the
    // page. A second refusal is still to come, hence the longer wait below.
    await eventually(() => assert.equal(server.arrived(`${exams}FinishExam`).length, 1));
    await page.reload();
    await seen(tabs(page));
    await eventually(() => assert.equal(chosen(attempt()?.answers), '4'), 30_000);
  },
);

flow('what stands in an open blank when time is up counts', {}, async (app) => {
  const { page } = app;
  const { unit, attempt } = await candidate(app, 0);
  unit.record.exam!.duration = 12 / 60;
  await begin(page, unit);
  // Four turns lead from the first question to the fifth, which has the blank.
  for (let turns = 0; turns < 4; turns++) await forward(page);
  await page.frameLocator('iframe').getByText('____').first().click();
  await page.getByRole('textbox', { name: english.yourAnswer }).fill('legs');
  await seen(page.getByText(english.examTimeFinished));
  // Nobody presses finish here: the text must be taken from the open field when time runs out.
  await eventually(() => assert.match(attempt()?.answers ?? '', /<es>legs/));
});
