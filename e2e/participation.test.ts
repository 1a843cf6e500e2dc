import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { inDays } from '../devserver/company/courses/when';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, open, signIn, tabs } from './signIn';

async function pick(page: Page, label: string, value: string) {
  await page.getByRole('button', { name: label }).tap();
  await page.getByLabel(label, { exact: true }).and(page.locator('input')).fill(value);
  await button(page, english.ok).tap();
}

for (const timezoneId of ['Asia/Tokyo', 'America/Los_Angeles'])
  flow(`a participant asks for a bed, in ${timezoneId}`, { timezoneId }, async (app) => {
    const { page, server } = app;
    const person = addReader(server);
    await signIn(page, person);
    await open(page, 'SurveyDetail', { surveyType: -1, activityID: 1003 });
    await button(page, english.start1).tap();
    // As the survey came with them: midnight may pass before it is sent.
    const [start, end] = [inDays(6, 18), inDays(9, 10)];
    const [startDay, lateDay, endDay] = [start, inDays(10), inDays(11)].map((date) =>
      date.slice(0, 10),
    );

    const option = (name: string | RegExp) => page.getByRole('radio', { name });
    await option(english.yes).tap();
    await page.getByRole('combobox').tap();
    await page.getByRole('option', { name: 'Bremen' }).tap();
    await option(english.yes).nth(1).tap();
    await option(/Harbour House/).tap();
    await pick(page, english.yourStartDate, lateDay!);
    await pick(page, english.yourStartHour, '14:00');
    await pick(page, english.yourExitDate, endDay!);
    await pick(page, english.yourExitHour, '11:30');
    const finish = button(page, english.finishSurvey);
    await finish.tap();
    await seen(page.getByText(english.invalidDates));
    await button(page, english.ok).tap();

    await pick(page, english.yourStartDate, startDay!);
    await finish.tap();
    await seen(page.getByText(english.areYouSureToFinishSurvey));
    await finish.last().tap();
    await eventually(() => assert.equal(server.world.sentSurveys.length, 1));
    const { survey } = server.world.sentSurveys[0]!;
    assert.deepEqual(survey, {
      activityID: 1003,
      accommodationConfirmation: true,
      attendanceConfirmation: true,
      transportationConfirmation: true,
      accDateSelectionConfirmation: true,
      ...{ city: 3, facility: 1, accommodation: 1, attendance: 1, transportation: 1 },
      accDateSelection: {
        defaultStartDate: start,
        defaultEndDate: end,
        startDate: `${startDay} 14:00`,
        endDate: `${endDay} 11:30`,
      },
    });
    await seen(tabs(page));
  });
