import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enrol } from './courses';
import { eventually } from './eventually';
import { addReader, button, signIn } from './signIn';

async function choose(page: Page, field: string, choice: string) {
  await page.getByRole('combobox', { name: field, exact: true }).tap();
  await page.getByRole('option', { name: choice }).tap();
}

flow('an order and a filter are applied on return', {}, async ({ page, server }) => {
  const person = addReader(server);
  for (const { record } of server.world.activities.get(person.companyCode)!)
    enrol(server, person, record.id);
  const asked = () =>
    server
      .arrived('/*/activities')
      .filter(({ query }) => query.listType === '1' && query.take === '10')
      .at(-1)!.query;

  await signIn(page, person);
  await page.getByTestId('Education').tap();
  await button(page, `${english.seeAll}: ${english.notStarted}`).tap();
  await button(page, english.sort).tap();
  await page.getByRole('radio', { name: english.longestDuration }).tap();
  await button(page, english.showList).tap();
  await eventually(() => assert.equal(asked().order, '5'));

  await button(page, english.filter).tap();
  await choose(page, 'Alan', 'İş ve Güvenlik');
  await choose(page, 'Konu', 'İş Sağlığı ve Güvenliği');
  await page.getByLabel(english.accommodationStart).fill('2026-01-01');
  await page.getByRole('button', { name: /^List \([1-9]\d*\)$/ }).tap();
  await eventually(() => {
    const { order, category, startDate } = asked();
    assert.deepEqual([order, category, startDate], ['5', '11', '2026-01-01']);
  });
  await page.getByPlaceholder(english.searchCourse).fill('yok böyle');
  await seen(page.getByText(english.seeAllEmptyList));
});

flow(
  'a request to cancel and an unenrolment arrive at the server',
  {},
  async ({ page, server }) => {
    const person = addReader(server);
    const { world } = server;
    const { activity: compulsory } = enrol(server, person, 1002);
    const { activity: free, enrolment } = enrol(server, person, 1007);
    const openMenu = async (title: string) => {
      await page.getByTestId('Education').tap();
      await page.getByRole('button', { name: title }).last().tap();
      await button(page, english.other).filter({ visible: true }).first().tap();
    };

    await signIn(page, person);
    await openMenu(compulsory.record.title);
    await button(page, english.cancelRequest).tap();
    await choose(page, english.chooseReason, 'Eğitimi daha önce aldım');
    await page.getByPlaceholder(english.whyCancel).fill('Geçen yıl aldım.');
    await button(page, english.send).tap();
    await seen(page.getByText(english.cancelRequestSendedHeader));
    const { userID } = person;
    const request = { activityId: 1002, reasonID: 2, explanation: 'Geçen yıl aldım.' };
    assert.deepEqual(world.cancellations, [{ userID, ...request }]);
    await button(page, english.ok).tap();
    await button(page, english.back).last().tap();

    await openMenu(free.record.title);
    await button(page, english.deleteActivity).tap();
    await button(page, english.delete).tap();
    await seen(page.getByText(english.successfullDelete));
    assert.equal(enrolment.state, 'none');
  },
);
