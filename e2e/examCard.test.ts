/*
 * Lets an exam's start time pass while its card is open. The start is moved to shortly after now
 * in the server's record, the card is opened with a timer, and the start button must then appear
 * together with a fresh load of the activity.
 */
import assert from 'node:assert/strict';
import dayjs from 'dayjs';
import { written } from '../devserver/company/courses/when';
import { findUnit } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, open, signIn } from './signIn';

// The servers write their dates without a zone: in theirs.
const { timeZone: timezoneId } = Intl.DateTimeFormat().resolvedOptions();

flow('an exam counts down to its start and can be entered then', { timezoneId }, async (app) => {
  const { page, server } = app;
  const person = addReader(server);
  const { world } = server;
  const company = world.companyOf(person);
  const { record } = findUnit(world, company, ({ id }) => id === 1031005)!.unit;
  await signIn(page, person);
  // Twenty seconds leave room to open the card while the timer still runs. The record must change
  // before the card loads it.
  record.unitStartDate = written(dayjs().add(20, 'second'));
  await open(page, 'ActivityDetail', { activityId: 1031, SelectedUnitId: record.unitID });
  await seen(page.getByRole('timer'));
  const loads = () => server.arrived('/*/activities/GetById').length;
  const before = loads();
  await seen(button(page, english.startNow));
  await eventually(() => assert.ok(loads() > before));
  await button(page, english.startNow).tap();
  await seen(page.getByText(english.examDuration));
});
