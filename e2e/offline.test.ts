import { startDevServer } from '../devserver';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, enterCompany, enterPassword, openPanel, tabs } from './signIn';

flow(
  'while the servers are down each panel says so, and tries again when asked',
  { expectedErrors: [/ERR_/] },
  async ({ page, server }) => {
    const port = Number(new URL(server.url).port);
    const { userCode, password } = server.world.findPerson('grace.okafor');
    const retry = page.getByRole('button', { name: english.retry, exact: true });

    await server.close();
    await openPanel(page);
    await enterCompany(page, 'northwind');
    await seen(page.getByText(english.internetError));
    // Still down: it says so again.
    await retry.tap();
    await seen(page.getByText(english.internetError));
    const first = await startDevServer({ port });
    await retry.tap();
    await seen(page.getByPlaceholder(english.username, { exact: true }));

    await first.close();
    await enterPassword(page, userCode, password);
    await seen(page.getByText(english.internetError));
    const second = await startDevServer({ port });
    try {
      await retry.tap();
      await page.getByRole('button', { name: english.continue, exact: true }).tap();
      await seen(tabs(page));
    } finally {
      await second.close();
    }
    // Who is signed in comes to the tabs without any server.
    await page.reload();
    await seen(tabs(page));
  },
);

flow(
  'a server that does not answer keeps nobody who is signed in',
  { expectedErrors: [/ERR_/] },
  async ({ page, server }) => {
    const { companyCode, userCode, password } = addReader(server);
    await openPanel(page);
    await enterCompany(page, companyCode);
    await enterPassword(page, userCode, password);
    await page.getByRole('button', { name: english.continue, exact: true }).tap();
    await seen(tabs(page));
    server.disturb({ path: '/*', delay: 600_000 });
    await page.reload();
    await tabs(page).waitFor({ timeout: 40_000 });
  },
);
