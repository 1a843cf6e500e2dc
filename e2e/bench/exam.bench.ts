import { unitsIn } from '../../devserver/company/courses/model';
import type { Question } from '../../devserver/exams/paper';
import { english } from '../../src/l10n/english';
import { enrol } from '../courses';
import { openApp, seen } from '../phone';
import { addReader, button, open, signIn } from '../signIn';
import { compare, timeFrom } from './measure';

const rounds = 11;

const plain: Question = {
  kind: 'standart',
  text: 'Which door do you take?',
  options: ['The left one', 'The right one'],
  right: [0],
};
const long: Question = {
  kind: 'standart',
  text: '<p>Which table is <em>right</em>?</p>',
  options: Array.from(
    { length: 20 },
    (_, place) => `<table border="1"><tr><td>Row</td><td><b>${place}</b></td></tr></table>`,
  ),
  right: [0],
};

/** Goes forward in an exam, where every other question has 20 options that need a page. */
export default async function exam() {
  const { page, server, close } = await openApp();
  try {
    const person = addReader(server);
    const { activity } = enrol(server, person, 1031);
    const [unit] = unitsIn(activity.content);
    // One round more warms up.
    unit!.paper = {
      questions: () => [plain, ...Array.from({ length: rounds + 1 }, () => [long, plain]).flat()],
    };
    await signIn(page, person);
    await open(page, 'ExamDetail', { unit: unit!.record, getActivityDetail: null });
    await button(page, english.start1).last().tap();
    await seen(page.getByText(plain.text));
    const forward = button(page, english.forward).last();
    return await compare(
      {
        'forward to 20 HTML options': () =>
          timeFrom(
            forward,
            () => document.querySelectorAll('[data-testid=question] [role=radio]').length === 20,
          ),
        'forward to a plain question': () =>
          timeFrom(
            forward,
            () => document.querySelectorAll('[data-testid=question] [role=radio]').length === 2,
          ),
      },
      rounds,
    );
  } finally {
    await close();
  }
}
