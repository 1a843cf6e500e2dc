/*
 * Tries the clipboard keys in both kinds of text field of an exam that forbids copying. A known
 * text is put on the clipboard first; afterwards the fields must hold just the typed words and the
 * clipboard still that text, which rules out pasting, copying and cutting alike.
 */
import assert from 'node:assert/strict';
import { unitsIn } from '../devserver/company/courses/model';
import { english } from '../src/l10n/english';
import { flow, seen, tapAt } from './app';
import { enter } from './courses';
import { button, open } from './signIn';

flow("where copying isn't allowed, fields take only what is typed", {}, async (app) => {
  const { page } = app;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  const exam = unitsIn((await enter(app, 1031)).content)[0]!;
  // Set before the exam opens.
  exam.paper = { ...exam.paper, noCopying: true };
  await open(page, 'ExamDetail', { unit: exam.record });
  await button(page, english.start1).tap();
  await seen(page.getByRole('timer'));
  await page.evaluate(() => navigator.clipboard.writeText('brought along'));
  const field = page.getByPlaceholder(english.enterYourAnswer);
  // Turns pages until the question with the free text field is reached.
  while (!(await field.isVisible())) await button(page, english.forward).tap();

  // The field itself takes no touch: a finger only gives it the focus.
  const { x, y } = (await field.boundingBox())!;
  await tapAt(page, x + 50, y + 150);
  await page.keyboard.type('one');
  // With working keys, select all and cut would empty the field and paste would put the
  // clipboard's text in.
  for (const key of ['a', 'c', 'x', 'v']) await page.keyboard.press(`Control+${key}`);
  await page.keyboard.press('Enter');
  await page.keyboard.type('two');
  assert.equal(await field.inputValue(), 'one\ntwo');
  assert.equal(await clipboard(), 'brought along');

  await button(page, english.back).tap();
  await page.frameLocator('iframe').getByText('____').first().click();
  const blank = page.getByRole('textbox', { name: english.yourAnswer });
  // Keys typed before the blank has the focus would go elsewhere.
  await page.waitForFunction(
    (element) => element === document.activeElement,
    await blank.elementHandle(),
  );
  await page.keyboard.type('three');
  for (const key of ['a', 'c', 'v']) await page.keyboard.press(`Control+${key}`);
  assert.equal(await blank.inputValue(), 'three');
  assert.equal(await clipboard(), 'brought along');
});
