import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, openPanel, signIn } from './signIn';

flow('somebody quick signs in by keyboard alone', {}, async ({ page, server }) => {
  const { companyCode, userCode, password } = addReader(server);
  const type = async (placeholder: string, text: string) => {
    await page.getByPlaceholder(placeholder, { exact: true }).fill(text);
  };
  await openPanel(page);
  await type(english.companyCodePlaceholder, companyCode);
  await page.keyboard.press('Enter');
  // The dialog of the company's search is still fading.
  await type(english.username, userCode);
  await type(english.password, password);
  await page.keyboard.press('Enter');
  await seen(page.getByRole('button', { name: english.continue, exact: true }));
});

flow('the card that the keys have come to is in sight', {}, async ({ page, server }) => {
  await signIn(page, addReader(server));
  const sessions = page.getByRole('heading', { name: english.myUpcomingSessions });
  await sessions.locator('xpath=../..').getByRole('button').first().focus();
  await page.keyboard.press('Tab');
  await seen(page.locator(':focus'));
});
