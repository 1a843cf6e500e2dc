/*
 * Checks when a question that depends on another one's option is shown, which answers are emptied
 * when a selection changes, and how kinds of surveys are named. Two small builders make the rules
 * and the answered questions, and the tables vary the answers around one fixed question.
 */
import { language } from '../language';
import {
  deleteAnswersOfConnectedQuestions,
  surveyQuestionActivePassiveControl,
  surveyTypeConverter,
  type ConnectionRule,
} from './surveyQuestions';

const rule = (
  questionCode: number,
  connectedQuestionCode: number,
  connectedOptionCode: string,
): ConnectionRule => ({ questionCode, connectedQuestionCode, connectedOptionCode });
const answered = (questionNo: number, ...selectedOptions: string[]) => ({
  ...{ questionNo, selectedOptions },
  userComment: 'why',
});

const one = [rule(3, 1, 'a')];
const several = [rule(3, 1, 'a'), rule(3, 2, 'b')];

// With one rule the first copy of question 1 decides, so an "a" in its second copy doesn't help.
// With two rules any copy may hold the option, but every copy needs an answer.
test.each([
  ['without rules', [], [], true],
  ['with its option', one, [answered(1, 'x', 'a')], true],
  ['with another option', one, [answered(1, 'x')], false],
  ['without an answer', one, [answered(1)], false],
  ['without the question that it depends on', one, [], false],
  ['with one of two options', several, [answered(1, 'a'), answered(2, 'x')], true],
  ['with neither option', several, [answered(1, 'x'), answered(2, 'x')], false],
  ['with one of two answers', several, [answered(1, 'a'), answered(2)], false],
  ['with its option in the second copy', one, [answered(1, 'x'), answered(1, 'a')], false],
  [
    'with one of two options in a second copy',
    several,
    [answered(1, 'x'), answered(1, 'a'), answered(2, 'x')],
    true,
  ],
  [
    'with a second copy unanswered',
    several,
    [answered(1, 'a'), answered(1), answered(2, 'b')],
    false,
  ],
])('a question %s', (_, rules, questions, isShown) => {
  expect(surveyQuestionActivePassiveControl(rules, { questionNo: 3 }, questions)).toBe(isShown);
});

test.each([
  ['one option empties all that hangs on it', ['a'], [2, 3, 1]],
  ['another option nothing', ['b'], []],
  ['several options nothing', ['a', 'b'], []],
  ['no option nothing', [], []],
])('%s', (_, selection, emptied) => {
  // The last rule closes a circle.
  const rules = [rule(2, 1, 'a'), rule(3, 2, 'z'), rule(1, 3, 'q')];
  // From question 1 with "a" the chain runs to 2, 3 and back to 1. After the first step the
  // options no longer matter: "z" and "q" are chosen nowhere. No rule leads to question 4, which
  // keeps its answer.
  const questions = [1, 2, 3, 4].map((questionNo) => answered(questionNo, 'a'));
  const left = deleteAnswersOfConnectedQuestions(rules, { questionNo: 1 }, questions, selection);
  const isEmpty = ({ selectedOptions, userComment }: (typeof questions)[0]) =>
    selectedOptions.length === 0 && userComment === '';
  // The result keeps the order of the questions, so the expected numbers are sorted to match.
  expect(left.filter(isEmpty).map(({ questionNo }) => questionNo)).toEqual(emptied.sort());
});

test('kinds of surveys by name', () => {
  const { all, infoSurvey, evaluationSurvey, behaviourSurvey, participationSurvey } = language;
  expect([null, undefined, 0, 1, 2, 3, 4, -1, 9].map(surveyTypeConverter)).toEqual([
    ...[all, all, infoSurvey, evaluationSurvey, evaluationSurvey],
    ...[behaviourSurvey, behaviourSurvey, participationSurvey, ''],
  ]);
});
