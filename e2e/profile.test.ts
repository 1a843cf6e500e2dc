import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

flow('a new photo is there after a reload', {}, async ({ page, server }) => {
  const person = addReader(server);
  await signIn(page, person);
  await open(page, 'Profile', {});
  await seen(page.getByRole('tab', { name: english.allTimes }));

  const choose = async (name: string) => {
    await button(page, english.addPhoto).last().tap();
    const chooser = page.waitForEvent('filechooser');
    await button(page, english.addPhoto).last().tap();
    const buffer = readFileSync('assets/images/bookIcon.png');
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer });
  };
  await choose('me.exe');
  await seen(page.getByText(/Programlar|Program dosyaları/));
  await page.getByRole('button', { name: english.ok, exact: true }).tap();
  assert.equal(server.world.photos.size, 0);

  const newPhoto = () =>
    page.waitForResponse(
      (reply) =>
        reply.url().includes('userphoto') && reply.headers()['content-type'] === 'image/png',
    );
  const shown = newPhoto();
  await choose('me.png');
  await shown;
  const shownAgain = newPhoto();
  await page.reload();
  await shownAgain;
});
