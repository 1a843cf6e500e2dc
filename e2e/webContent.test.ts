import assert from 'node:assert/strict';
import { enrolmentOf, findUnit } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import type { UnitRecord } from '../src/net/records';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { site } from './phone';
import { addReader, signIn } from './signIn';

/** What a page finds of the window that it is shown in, and of the app's storage. */
const spy = `<script>
const tries = { app: () => parent.document.title, storage: () => localStorage.length }
document.write(Object.entries(tries).map(([name, look]) => {
  try { look(); return name + ' open' } catch { return name + ' closed' }
}).join(', '))
</script>`;

flow('web content completes its unit and gets nowhere near the app', {}, async (app) => {
  const { page, server } = app;
  const { world } = server;
  const person = addReader(server);
  const company = world.companyOf(person);
  const isMeant = ({ course }: UnitRecord) => course?.title === 'Riskleri Fark Etmek';
  const { activity, unit } = findUnit(world, company, isMeant)!;
  const { progress } = enrolmentOf(world, person, activity);
  progress.delete(unit.record.id);

  await signIn(page, person);
  await page.getByTestId('Education').tap();
  await page.getByText(activity.record.title).last().tap();
  const row = page.getByRole('button', { name: /^2 Riskleri Fark Etmek/ });
  await page.getByRole('button', { name: english.startNow, exact: true }).tap();
  const content = page.locator('iframe').contentFrame();
  for (const name of ['Devam', 'Devam', 'Bitir']) await content.getByRole('button', { name }).tap();
  await content.getByText(/Tamamladın/).waitFor();
  await eventually(() => assert.equal(progress.get(unit.record.id)?.completionStatus, 1));
  const loads = () => server.arrived('/*/api/activities/GetById').length;
  const before = loads();
  await page.getByRole('button', { name: english.downloadModalClose }).tap();
  await seen(row.getByLabel(english.completed2));
  assert.equal(loads(), before + 1);

  // The company keeps other content at the app's own address.
  const { url } = await site();
  await page.route(`${url}/lesson.html`, (route) =>
    route.fulfill({ contentType: 'text/html', body: spy }),
  );
  unit.address = `${url}/lesson.html`;
  await page.getByRole('button', { name: english.back }).last().tap();
  await page.getByText(activity.record.title).last().tap();
  await row.tap();
  await page.getByRole('button', { name: english.takeAgain }).tap();
  await content.getByText('app closed, storage closed').waitFor();
  await page.goBack();
  await seen(page.getByRole('button', { name: english.takeAgain }));
});
