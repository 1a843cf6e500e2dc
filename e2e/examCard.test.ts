import dayjs from 'dayjs';
import { written } from '../devserver/company/courses/when';
import { findUnit } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

flow('an exam counts down to its start and can be entered then', {}, async ({ page, server }) => {
  const person = addReader(server);
  const { world } = server;
  const company = world.companies.find(({ code }) => code === person.companyCode)!;
  const { record } = findUnit(world, company, ({ id }) => id === 1031005)!.unit;
  await signIn(page, person);
  record.unitStartDate = written(dayjs().add(15, 'second'));
  await open(page, 'ActivityDetail', { activityId: 1031, SelectedUnitId: record.unitID });
  await seen(page.getByRole('timer'));
  await button(page, english.startNow).tap();
  // The activity has been loaded again: the exam is no longer locked.
  await seen(page.getByText(english.examDuration));
});
