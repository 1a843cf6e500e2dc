import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, openPanel } from './signIn';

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
