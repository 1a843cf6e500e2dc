/*
 * Checks the lists of the Education tab against slow, missing and changing server data. Each flow
 * prepares a reader on the dev server, signs in and opens the tab, then judges it by its headings
 * and cards. What a flow stores on the server has to be there before the app loads it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, signIn } from './signIn';

const openEducation = (page: Page) => page.getByTestId('Education').tap();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const topTab = (page: Page, name: string) =>
  page.getByRole('tab', { name: name.toUpperCase(), exact: true });

/**
 * Writes straight into the server's world and returns the title by which the card is found. The
 * set is replaced, so this person is then the only one with that favourite. An id the company
 * doesn't have throws.
 */
function addFavourite({ world }: DevServer, { companyCode, userID }: Person, id: number) {
  const { record } = world.activities.get(companyCode)!.find(({ record }) => record.id === id)!;
  world.favourites.set(record.objectID, new Set([userID]));
  return record.title;
}

flow(
  'the tab draws the stored lists in its first frame, whatever the servers do',
  { expectedErrors: [/ERR_/] },
  async ({ page, server }) => {
    await signIn(page, addReader(server));
    await openEducation(page);
    await seen(heading(page, english.ongoing));

    // Ten minutes is longer than the flow waits for anything, so what is drawn can't come from
    // this reply.
    server.disturb({ path: '/*/activities', delay: 600_000 });
    await page.reload();
    await page.getByTestId('Education').waitFor();
    // Click and check run in one evaluate, because a round trip to the test between them would
    // give the app extra frames.
    const isThere = await page.evaluate(async (title) => {
      document.querySelector<HTMLElement>('[data-testid="Education"]')!.click();
      await new Promise(requestAnimationFrame);
      // A timeout set within a frame callback runs after that frame's drawing work.
      await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
      return [...document.querySelectorAll('[role="heading"]')].some(
        ({ textContent }) => textContent === title,
      );
    }, english.ongoing);
    assert.ok(isThere);
  },
);

flow('a newcomer gets suggestions, and the server learns which', {}, async ({ page, server }) => {
  await signIn(page, addReader(server, { isNewHere: true }));
  await openEducation(page);
  await seen(heading(page, english.suggestion));
  await eventually(() => assert.ok(server.arrived('/*/recommends/View').length > 0));
  await page.getByRole('button', { name: new RegExp(english.sliderHeader) }).tap();
  await seen(heading(page, english.search));
});

flow(
  'what is no longer a favourite is gone on return; the others show without a network',
  { expectedErrors: [/ERR_/] },
  async ({ page, server }) => {
    const person = addReader(server);
    const title = addFavourite(server, person, 1001);
    const left = addFavourite(server, person, 1004);
    await signIn(page, person);
    await openEducation(page);
    await topTab(page, english.fav).tap();
    const card = page.getByRole('button', { name: new RegExp(title) });
    await seen(card);
    const other = page.getByRole('button', { name: new RegExp(left) });
    await other.tap();
    await button(page, english.other).tap();
    await button(page, english.deleteFavorite).tap();
    // Going back before the removal has shown could bring up the old list.
    await button(page, english.deleteFavorite).waitFor({ state: 'hidden' });
    await page.goBack();
    await other.waitFor({ state: 'hidden' });
    await seen(card);
    // Leaving the favourites before the network goes makes the tab draw them anew without it.
    await topTab(page, english.all).tap();
    await page.context().setOffline(true);
    await topTab(page, english.fav).tap();
    await seen(card);
  },
);
