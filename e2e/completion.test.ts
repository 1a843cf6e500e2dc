import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enrol } from './courses';
import { eventually } from './eventually';
import { signIn } from './signIn';
import { playToEnd } from './videos';

flow('who completes a course is congratulated once and goes on', {}, async ({ page, server }) => {
  const { world } = server;
  const person = world.addPerson({ userLanguageCode: 1 });
  const { activity: course } = enrol(server, person, 1007);
  world.awards.set(person.userID, new Set(['arrival']));

  await signIn(page, person);
  await page.getByText(course.record.title).first().tap();
  await page.getByText('İlk Özet Tablom').tap();
  await playToEnd(page);

  // One after the other: nothing lies under anything else.
  await seen(page.getByRole('heading', { name: english.congratsUpper, exact: true }));
  await seen(page.getByText(english.successfullCompleteCourse[1]));
  await page.getByRole('button', { name: english.downloadModalClose }).last().tap();
  const award = page.getByText(/“İlk Adım”/);
  await seen(award);
  const beside = { position: { x: 20, y: 20 } };
  const close = page.getByRole('button', { name: english.downloadModalClose });
  while (await close.isVisible()) await close.tap(beside);
  await page.getByRole('radio', { name: '5 / 5' }).tap();
  await seen(page.getByText(english.thanks, { exact: true }));
  assert.deepEqual(
    [...world.ratings.values()].map(({ userID, stars }) => [userID, stars]),
    [[person.userID, 5]],
  );
  await seen(page.getByRole('heading', { name: 'Alıştırma Dosyası' }));

  // Looked at again, nothing of it comes back.
  const checks = () => server.arrived('/*/gamification/calculate').length;
  await award.waitFor({ state: 'hidden' });
  const before = checks();
  await page.getByText('Dilimleyiciler ve Grafikler').tap();
  await page.getByText('İlk Özet Tablom').tap();
  await playToEnd(page);
  await seen(page.getByRole('heading', { name: 'Alıştırma Dosyası' }));
  await eventually(() => assert.equal(checks(), before));
  assert.equal(await page.getByText(english.congratsUpper, { exact: true }).count(), 0);
});
