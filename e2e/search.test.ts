import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, scrollUntil, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, signIn } from './signIn';

flow(
  'a course is found by a word, and the search is there again after it and after a reload',
  { expectedErrors: [/GetByCatalogFilter/] },
  async ({ page, server }) => {
    const person = addReader(server, { companyCode: 'anadolucam' });
    await signIn(page, person);
    await page.getByTestId('Search').tap();
    const more = page.getByRole('button', { name: /^\+\d+$/ });
    await more.tap();
    await button(page, english.seeLess!).tap();
    await seen(more);

    const pagesAsked = () =>
      server.arrived('/*/courses/GetByCatalogFilter').map(({ query }) => query.skip);
    const field = page.getByPlaceholder(english.searchPlaceHolder!);
    await field.tap();
    await page.keyboard.type('müh');
    const suggestion = page.getByRole('button', { name: /: Mühendisler$/ });
    await suggestion.first().waitFor();
    const chosen = (await suggestion.first().textContent())!;
    await suggestion.first().tap();
    await seen(page.getByText('Total 1 results'));
    assert.equal(await field.inputValue(), chosen);

    await field.fill('mühendis');
    await page.keyboard.press('Enter');
    await seen(page.getByText('Total 45 results'));
    const results = page.getByRole('button', { name: /: Mühendisler/ });
    server.disturb({ path: '/*/courses/GetByCatalogFilter', status: 500, times: 1 });
    const retry = button(page, english.retry);
    await scrollUntil(page, async () => {
      if (await retry.isVisible()) await retry.tap();
      return pagesAsked().includes('20');
    });

    const far = (await results.last().getByText(/: Müh/).textContent())!;
    await results.last().tap();
    await seen(button(page, english.back).last());
    const before = pagesAsked().length;
    await button(page, english.back).last().tap();
    await seen(page.getByText('Total 45 results'));
    await eventually(() => assert.equal(pagesAsked()[before], '0'));
    await seen(results.filter({ hasText: far }));

    await page.reload();
    await page.getByTestId('Search').tap();
    await seen(button(page, 'mühendis'));
    await seen(button(page, chosen));
  },
);
