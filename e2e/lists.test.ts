import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import { clientOf } from '../devserver/client';
import type { Person } from '../devserver/company/people';
import { english } from '../src/l10n/english';
import type { ObjectListItem } from '../src/net/records';
import { flow, scrollUntil, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, signIn } from './signIn';

/** Makes the first list of the home a long one. */
function lengthenFirstList({ world }: DevServer, { companyCode }: Person) {
  const lists = world.objectLists.get(companyCode)!;
  const [first] = lists;
  first!.content = lists.find(({ content }) => content.length === 25)!.content;
  return first!;
}

async function itemsOf(server: DevServer, person: Person, list: number) {
  const path = `ObjectLists/GetListObjects/${list}?take=99`;
  const reply = await clientOf(server, person).read(path);
  return reply.objectList.objectItems as ObjectListItem[];
}

/** The rows that stand on the page now, by their distance from the top of the list. */
const rowsOf = (page: Page) =>
  page.evaluate(() => {
    let list = document.elementFromPoint(195, 600);
    while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) return [];
    const above = list.scrollTop - list.getBoundingClientRect().top;
    return [...list.querySelectorAll<HTMLElement>('[role=button]')]
      .filter(({ offsetWidth }) => offsetWidth > 300)
      .map((row) => {
        const title = row.querySelector('[dir]')?.textContent ?? '';
        return [Math.round(row.getBoundingClientRect().top + above), title] as const;
      });
  });

/** Scrolls until nothing new comes, and answers the rows from the top down. */
async function rowsToTheEnd(page: Page): Promise<string[]> {
  const met = new Map<number, string>();
  await page.mouse.move(195, 500);
  for (let still = 0; still < 10;) {
    const before = met.size;
    for (const [top, title] of await rowsOf(page)) met.set(top, title);
    still = met.size === before ? still + 1 : 0;
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(60);
  }
  return [...met].sort(([one], [other]) => one - other).map(([, title]) => title);
}

const titlesOf = (items: readonly ObjectListItem[]) => items.map(({ title }) => title);

flow(
  'the whole of a list is seen without a gap or a repeat, also when a page is refused',
  { expectedErrors: [/favicon|GetListObjects/] },
  async ({ page, server }) => {
    const person = addReader(server, { companyCode: 'anadolucam' });
    const { id, title } = lengthenFirstList(server, person);
    const items = await itemsOf(server, person, id);
    assert.equal(items.length, 25);
    const path = `/*/ObjectLists/GetListObjects/${id}`;

    await signIn(page, person);
    await button(page, `${english.seeAll}: ${title}`).tap();
    await seen(page.getByText(items[0]!.title).last());
    server.disturb({ path, status: 500, times: 1 });
    await scrollUntil(page, () => button(page, english.retry).isVisible());
    await button(page, english.retry).tap();
    await page.mouse.wheel(0, -9000);
    assert.deepEqual(await rowsToTheEnd(page), titlesOf(items));

    const word = items[3]!.title.slice(0, 3);
    const has = (text: string) =>
      text.toLocaleLowerCase('tr').includes(word.toLocaleLowerCase('tr'));
    const found = titlesOf(items).filter(has);
    await page.getByPlaceholder(english.search).last().fill(word);
    await eventually(() => assert.equal(server.arrived(path).at(-1)!.query.keyword, word));
    await seen(page.getByText(found[0]!).last());
    assert.deepEqual(await rowsToTheEnd(page), found);
  },
);

flow(
  'back from an opened item, only that item is asked for again',
  { expectedErrors: [/favicon/] },
  async ({ page, server }) => {
    const person = addReader(server, { companyCode: 'anadolucam' });
    const list = lengthenFirstList(server, person);
    const items = await itemsOf(server, person, list.id);
    const path = `/*/ObjectLists/GetListObjects/${list.id}`;
    await signIn(page, person);
    await button(page, `${english.seeAll}: ${list.title}`).tap();
    const third = page.getByRole('button', { name: items[2]!.title }).last();
    await seen(third);

    const before = server.arrived(path).length;
    const goAndReturn = async () => {
      await third.tap();
      const back = button(page, english.back).last();
      await third.waitFor({ state: 'hidden' });
      await back.tap();
    };
    await goAndReturn();
    const asked = () =>
      server
        .arrived(path)
        .slice(before)
        .map(({ query }) => [query.skip, query.take]);
    await eventually(() => assert.deepEqual(asked(), [['2', '1']]));
    await seen(third);

    // It has left the list meanwhile.
    const gone = page.getByRole('button', { name: items[2]!.title });
    await third.tap();
    await third.waitFor({ state: 'hidden' });
    list.content = list.content.filter((_, place) => place !== 2);
    await button(page, english.back).last().tap();
    await eventually(() => assert.equal(asked().length, 2));
    await seen(page.getByRole('button', { name: items[3]!.title }).last());
    await gone.last().waitFor({ state: 'hidden' });
  },
);
