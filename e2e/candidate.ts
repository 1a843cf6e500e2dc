import type { Page } from 'playwright-core';
import { unitsIn, type Unit } from '../devserver/company/courses/model';
import { english } from '../src/l10n/english';
import { enrol } from './courses';
import { seen, type App } from './phone';
import { addReader, button, open, signIn } from './signIn';

/** From the activity to the page in front of an exam, and from there into the exam. */
export async function begin(
  page: Page,
  { record }: Unit,
  { goesOn = false, isWarned = false } = {},
) {
  const { activity, unitID } = record;
  await open(page, 'ActivityDetail', { activityId: activity, SelectedUnitId: unitID });
  await button(page, goesOn ? english.examContinue : english.startNow).tap();
  await seen(page.getByText(english.examDuration));
  await button(page, goesOn ? english.examContinue : english.start1)
    .last()
    .tap();
  if (isWarned) await button(page, english.confirmAndContinue).tap();
  await seen(page.getByRole('timer'));
}

/** Signs somebody in who takes an exam of the stand-in's company, and tells what they reach. */
export async function candidate({ page, server }: App, place: number) {
  const person = addReader(server);
  const { activity, enrolment } = enrol(server, person, 1031);
  const unit = unitsIn(activity.content)[place]!;
  await signIn(page, person);
  return {
    person,
    unit,
    attempt: () => enrolment.progress.get(unit.record.id)?.attempt,
    attempts: () => enrolment.attempts.get(unit.record.id) ?? [],
  };
}

/** Milliseconds between two reports of a running exam: the app asks the servers nothing else. */
export const reportEvery = 20_000;

export const forward = (page: Page) => button(page, english.forward).tap();
export const choose = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).first().tap();

export async function finish(page: Page) {
  await button(page, english.finishExam).last().tap();
  await seen(page.getByText(english.sureToFinishExam));
  await button(page, english.finishExam).last().tap();
}
