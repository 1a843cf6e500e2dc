import assert from 'node:assert/strict';
import { flow, seen } from './app';
import { addReader, button, signIn } from './signIn';

flow(
  'a search is narrowed to a category of the third level and put in order',
  {},
  async ({ page, server }) => {
    await signIn(page, addReader(server));
    await page.getByTestId('Search').tap();
    await button(page, 'All Courses').tap();
    await button(page, 'Filter').tap();
    await button(page, 'Category').tap();
    await page.getByRole('button', { name: /^Lojistik/ }).tap();
    await page.getByRole('button', { name: /^Depo Düzeni/ }).tap();
    await page.getByRole('checkbox', { name: /^Sahada/ }).tap();
    await button(page, 'Apply').tap();
    await seen(page.getByText('Sahada', { exact: true }));
    await button(page, 'List (5)').tap();
    const results = page.getByText(/^Depo Düzeni: /);
    await seen(results.first());
    await button(page, 'Sort').tap();
    await page.getByRole('radio', { name: 'Alphabetical' }).tap();
    await button(page, 'Apply').tap();
    await seen(page.getByText('Depo Düzeni: Depo Ekibi'));
    const titles = await results.allTextContents();
    assert.deepEqual(
      titles,
      titles.toSorted((one, other) => one.localeCompare(other, 'tr')),
    );
    assert.equal(titles.length, 5);
  },
);
