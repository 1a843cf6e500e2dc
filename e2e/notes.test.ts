import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { flow, seen } from './app';
import { addReader, button, signIn } from './signIn';

flow('notes on a course are written, changed and deleted', {}, async ({ page, server }) => {
  const { world } = server;
  const person = addReader(server);
  const company = world.companies.find(({ code }) => code === person.companyCode)!;
  const course = findActivity(world, company, 1007)!;
  enrolmentOf(world, person, course).state = 'registered';
  const notes = () => world.notes.map(({ Note, userID }) => [Note, userID]);

  await signIn(page, person);
  await page.getByText(course.record.title).first().tap();
  await page.getByRole('tab', { name: english.other.toUpperCase() }).tap();
  await button(page, english.myNotes!).tap();
  await seen(page.getByText(english.noteHaventYet!));

  await button(page, english.addNewNote!).tap();
  const field = page.getByPlaceholder(english.noteAdd!);
  await seen(field);
  await page.keyboard.type('Sort by month\n<b>then</b> group');
  await button(page, english.save).tap();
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
