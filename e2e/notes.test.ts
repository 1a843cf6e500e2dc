import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { colleagues } from '../devserver/company/colleagues';
import { flow, seen, type App } from './app';
import { enrol } from './courses';
import { addReader, button, signIn } from './signIn';

/** Somebody who takes part in a course, on its tab with the extras. */
async function openExtras({ page, server }: App) {
  const person = addReader(server);
  const { activity: course } = enrol(server, person, 1007);
  course.record.participantCommunicationStatus = 1;
  await signIn(page, person);
  await page.getByText(course.record.title).first().tap();
  await page.getByRole('tab', { name: english.other.toUpperCase(), exact: true }).tap();
  return person;
}

flow('notes on a course are written, changed and deleted', {}, async (app) => {
  const { page, server } = app;
  const person = await openExtras(app);
  const notes = () => server.world.notes.map(({ Note, userID }) => [Note, userID]);
  await button(page, english.myNotes!).tap();
  await seen(page.getByText(english.noteHaventYet!));

  await button(page, english.addNewNote!).tap();
  const field = page.getByPlaceholder(english.noteAdd!);
  await seen(field);
  await page.keyboard.type('Sort by month\n<b>then</b> group');
  await button(page, english.save).tap();
  await field.waitFor({ state: 'detached' });
  await seen(page.getByText('<b>then</b> group'));
  assert.deepEqual(notes(), [['Sort by month&lt;br /&gt;<b>then</b> group', person.userID]]);

  // Whatever was copied, the page goes on and keeps what has room.
  await button(page, english.fix).tap();
  await seen(field);
  await field.fill('');
  await page.evaluate(() => document.execCommand('insertText', false, 'word '.repeat(200_000)));
  await seen(page.getByText('4000/ 4000'));
  await button(page, english.save).tap();
  await seen(button(page, english.fix));
  assert.deepEqual(notes(), [['word '.repeat(800), person.userID]]);

  await button(page, english.noteDelete!).tap();
  await button(page, english.noteDelete!).last().tap();
  await seen(page.getByText(english.noteHaventYet!));
  assert.deepEqual(notes(), []);
});

flow('however fast somebody scrolls, all who take part are listed', {}, async (app) => {
  const { page, server } = app;
  server.world.colleagues.push(...colleagues(400).slice(113));
  await openExtras(app);
  await button(page, english.usersList!).tap();
  await seen(page.getByText(/people are listed/));
  // What nobody has scrolled to isn't asked for.
  assert.equal(server.arrived('/*/users/GetActivitiyParticipants').length, 1);
  const isWhole = page.getByText('401 people are listed');
  await page.mouse.move(195, 600);
  const end = Date.now() + 60_000;
  while (!(await isWhole.isVisible())) {
    assert.ok(Date.now() < end, 'the list stops before its end');
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(100);
  }
});
