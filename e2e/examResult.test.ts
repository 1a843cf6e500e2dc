/*
 * Stores a finished attempt on the server without taking the exam, then reads it back on the
 * result screens. The answers are built in the format of a finish and hold markup, entities, line
 * breaks and characters beyond ASCII, so any escaping or decoding too many or too few would show.
 */
import assert from 'node:assert/strict';
import { unitsIn } from '../devserver/company/courses/model';
import { questionsOf } from '../devserver/exams/paper';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enrol } from './courses';
import { addReader, button, open, signIn } from './signIn';

/**
 * One text for each blank, by its place in the question.
 */
const typed = ['<b>a < b</b>', '北京 &amp; #[] 😀'];
const written = 'First line\nThen: <script>';

flow('a finished exam shows what was answered, as it was typed', {}, async ({ page, server }) => {
  const person = addReader(server);
  const { activity, enrolment } = enrol(server, person, 1031);
  const unit = unitsIn(activity.content)[0]!;
  // A question becomes its code, its answers and '<dis>'. Each blank adds '<ic>', its code, '<es>'
  // and the text; a classic question adds one such part. The other kinds get the code alone and so
  // count as left empty.
  const answers = questionsOf(unit).map(({ record, question }) => {
    const { questionCode, options } = record;
    const given =
      question.kind === 'gapFilling'
        ? options.map(({ blankCode }, place) => `<ic>${blankCode}<es>${typed[place]}`).join('')
        : question.kind === 'classic'
          ? `<ic>${options[0]!.blankCode}<es>${written}`
          : '';
    return `${questionCode}${given}<dis>`;
  });
  enrolment.progress.set(unit.record.id, {
    ...{ completionStatus: 1, successStatus: 0, score: 13 },
    attempt: { began: 0, log: [], finishes: [], answers: answers.join('') },
  });

  await signIn(page, person);
  await open(page, 'ExamResultDetail', { unit: unit.record });
  await seen(page.getByText(english.failed, { exact: true }));
  await button(page, english.seeResults).tap();
  await seen(page.getByText(english.emptyAnswer, { exact: true }).last());
  await button(page, english.seeAllQuestions).tap();
  await page.getByRole('button', { name: /'____________'/ }).tap();
  await seen(page.getByText(english.wrong, { exact: true }).last());
  await seen(page.getByText(`'${typed[0]}' and not with your '${typed[1]}'`));
  await button(page, english.forward).tap();
  await seen(page.getByText('7 / 10'));
  const answer = page.getByText('Then: <script>');
  await seen(answer);
  // Comparing the whole text also proves that the line break survived.
  assert.equal(await answer.innerText(), written);
});
