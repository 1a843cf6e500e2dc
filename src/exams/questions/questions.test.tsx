/*
 * Draws single questions and the gap-filling dialog, acts on them as a user would, and checks what
 * they report. For the questions, draw mounts one inside a small stateful host and returns a
 * record that the callbacks keep filling, so a test taps first and then reads the latest answer,
 * the log and every settled report from the same object. The dialog is opened through the store
 * instead, and reports through a mock function.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { store } from '@/core/store';
import { modals, show } from '@/core/store/modal';
import { setSystemParameters } from '@/core/store/systemParameters';
import { examQuestionTypes, type ExamQuestionTypes } from '@/core/enumerations';
import { english } from '@/l10n/english';
import { drawPart } from '@/testing/openScreen';
import { registerFeatures } from '@/core/feature';
import { examQuestions } from '.';
import type { ExamAnswer, ExamQuestion } from '../records';
import GapFillingBlankModal from './GapFillingBlankModal';

/**
 * Names for the question types, so that the tables below read as words.
 */
const { standart, trueFalse, multiChoice, matching, classic } = examQuestionTypes;

// The last test shows the dialog through the store by its name, so its component has to be
// registered before any test runs.
beforeAll(() => registerFeatures([{ dialogs: { gapFillingBlank: GapFillingBlankModal } }]));

/** Draws a question whose options are "a", "b" and so on, with codes from 1. */
function draw(questionType: ExamQuestionTypes, letters: string, first: ExamAnswer = {}) {
  // The component is picked by type from examQuestions, so a type's entry there is tested along
  // with its drawing.
  const Question = examQuestions[questionType];
  // Filled during the test: answer holds only the latest one, while settled and log keep each
  // report in order.
  const told = { answer: first, settled: [] as boolean[], log: [] as string[] };
  const question: ExamQuestion = {
    questionCode: 1,
    questionType,
    questionText: 'Why?',
    questionTopics: [],
    options: [...letters].map((optionText, place) => ({ optionCode: place + 1, optionText })),
  };
  // The question takes its answer from props, so the host stores each new one and passes it back;
  // without that a second tap would still see the first answer.
  function Host() {
    const [answer, setAnswer] = useState(first);
    return (
      <Question
        question={question}
        answer={answer}
        onAnswer={(next) => {
          told.answer = next;
          setAnswer(next);
        }}
        onSettled={(isSettled) => told.settled.push(isSettled)}
        addLog={(before, after) => told.log.push(`${before} > ${after}`)}
        isCopyPasteAllowed
        blankQuestion
      />
    );
  }
  drawPart(<Host />);
  return told;
}

const tap = (name: string) => fireEvent.click(screen.getByLabelText(name));
const leaveBlank = () => fireEvent.click(screen.getByText(english.wantQuestionEmpty));

// Each letter in taps is one tap, and the log has option codes before and after it. With "acbc"
// the codes go 1, then 1,3, then 1,3,2, and the second tap on c takes 3 out, which leaves 1,2.
test.each<[string, ExamQuestionTypes, taps: string, chosen: number[], log: string[]]>([
  ['one choice is replaced', standart, 'ab', [2], [' > 1', '1 > 2']],
  ['one choice is taken back', trueFalse, 'aa', [], [' > 1', '1 > ']],
  [
    'many keep their order',
    multiChoice,
    'acbc',
    [1, 2],
    [' > 1', '1 > 1,3', '1,3 > 1,3,2', '1,3,2 > 1,2'],
  ],
])('%s', (_, type, taps, chosen, log) => {
  const told = draw(type, 'abc');
  [...taps].forEach(tap);
  expect(told.answer).toEqual({ chosen });
  expect(told.log).toEqual(log);
  // Only the last report matters here: taking back the sole choice has to make the question
  // unsettled again.
  expect(told.settled.at(-1)).toBe(chosen.length > 0);
});

// A question with a choice and one left blank both count as settled, so leaving it blank adds no
// second true. Undoing that brings the first false, and a log entry with nothing on either side,
// as the old choice does not come back.
test('a question left blank loses its choice and takes none until that is undone', () => {
  const told = draw(standart, 'ab', { chosen: [2] });
  expect(told.settled).toEqual([true]);
  leaveBlank();
  tap('a');
  expect(told).toMatchObject({ answer: { chosen: [] }, settled: [true], log: ['2 > '] });
  leaveBlank();
  expect(told).toMatchObject({ settled: [true, false], log: ['2 > ', ' > '] });
});

test('pairs are made from either side, undone, and all undone when left blank', () => {
  // Left stand a, b and c, right d and e.
  const told = draw(matching, 'abcde');
  // e is tapped before b, yet the pair is 2-5 with the left code first. The pair 1-4 is made later
  // but stands before it, as a comes before b among the options.
  ['e', 'b', 'a', 'd'].forEach(tap);
  expect(told.answer).toEqual({
    pairs: [
      [1, 4],
      [2, 5],
    ],
  });
  expect(told.log).toEqual([' > 2-5', '2-5 > 1-4,2-5']);
  // There is one such button for each pair, in the order of the pairs, so the second one undoes
  // 2-5.
  fireEvent.click(screen.getAllByLabelText(english.clean)[1]!);
  expect(told.answer).toEqual({ pairs: [[1, 4]] });
  // The second tap on c lets it go again; were it still chosen, e would be paired with it and not
  // with b.
  ['c', 'c', 'e', 'b'].forEach(tap);
  // With both on the right taken there is nothing left to pair.
  expect(told.settled).toEqual([false, true, false, true]);

  // From here on only the entries made by leaving the question blank are wanted. Pairs are dropped
  // one at a time, each with its own entry, starting with 1-4.
  told.log.length = 0;
  leaveBlank();
  expect(told.answer).toEqual({ pairs: [] });
  expect(told.log).toEqual(['1-4,2-5 > 2-5', '2-5 > ']);
  expect(told.settled.at(-1)).toBe(true);
  // Unlike in the choice question above, a tap here ends the blank state, and one chosen option
  // without a partner is not settled.
  tap('a');
  expect(told.settled.at(-1)).toBe(false);
});

// With the parameter at 5, the six characters "a <b>c" are cut to "a <b>", and the counter shows
// both numbers. Markup counts as plain characters and is stored as typed.
test('an open answer has an end, and is emptied only when that is confirmed', () => {
  store.dispatch(setSystemParameters([{ code: 34, value: '5' }]));
  const told = draw(classic, 'a', { text: 'a' });
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'a <b>c' } });
  expect(told.answer).toEqual({ text: 'a <b>' });
  screen.getByText('5 / 5');

  fireEvent.click(screen.getByText(english.clean));
  fireEvent.click(screen.getByText(english.cancel));
  expect(told.answer.text).not.toBe('');
  fireEvent.click(screen.getByText(english.clean));
  // The question's own button and the one in the dialog have the same text; the last one found
  // confirms.
  fireEvent.click(screen.getAllByText(english.clean).at(-1)!);
  expect(told.answer).toEqual({ text: '' });
  expect(told.settled).toEqual([true, false]);
});

// A new blank ignores mere spaces and trims the rest, so " a b " is stored as "a b". A blank that
// already has text may be emptied, which hands over an empty string. The button's text also
// depends on whether there was text before.
test.each<[blank: string | undefined, typed: string, button: string, stored: string | undefined]>([
  [undefined, '  ', english.add, undefined],
  [undefined, ' a b ', english.add, 'a b'],
  ['a', '', english.change, ''],
])('a blank with %j takes %j', async (blank, typed, button, stored) => {
  drawPart();
  const func = jest.fn();
  act(
    () =>
      void store.dispatch(
        show(modals.gapFillingBlank, { func, blank, index: 2, isCopyPasteAllowed: true }),
      ),
  );
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: typed } });
  fireEvent.click(screen.getByText(button));
  // Where nothing is to be stored, the test ends here; otherwise it waits for a single call with
  // the text and the index 2 given on opening.
  if (stored === undefined) return expect(func).not.toHaveBeenCalled();
  await waitFor(() => expect(func.mock.calls).toEqual([[stored, 2]]));
});
