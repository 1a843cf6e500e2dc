/*
 * These tests run the form's logic without a screen. Records are sent through the same reading as
 * server data, then turned into questions or into a SurveyForm whose answers are changed by place.
 * They cover the order and titles of questions, the cleaning of texts, the rules that hide
 * questions and the data for the finishing dialog. Most of the expectations depend on the places
 * that repetition and sorting give the questions, so the order of the sent rows and their order
 * numbers matter.
 */
import { language, languageTypes, setLanguage } from '@/core/language';
import { surveyRecord } from '@/net/records/survey';
import { read, type Sent } from '@/net/schema';
import type { SurveyRecord, SurveyRow } from '../records';
import { convertQuestions } from './convertQuestions';
import { finishData } from './finishSurvey';
import { titleText } from './groupNames';
import { rowsOf } from './headings';
import { readText } from './readText';
import { SurveyForm } from './SurveyForm';

// Titles are compared as English sentences, so the language has to be set before they are built.
beforeAll(() => setLanguage(languageTypes.english));

type Sending = Sent<SurveyRecord>;
/**
 * A survey in sent replaces the default one whole, including its info.
 */
const recordOf = (sent: Sending) =>
  read(surveyRecord, { survey: { surveyID: 4, info: {} }, ...sent })!;
const asked = (sent: Sending) => convertQuestions(recordOf(sent));
const openForm = (sent: Sending) => new SurveyForm(recordOf(sent));

/** Every question has the options 1, 2 and 3. */
const question = (id: number, fields: Sent<SurveyRow> = {}): Sent<SurveyRow>[] =>
  [1, 2, 3].map((optionCode) => ({
    ...{ id, type: 0, questionText: `Q${id}`, surveyQuestionOrder: id, groupCode: -1 },
    ...{ optionCode, optionText: `Option ${optionCode}`, optionOrder: optionCode, ...fields },
  }));
const group = (name: string, code: number) => ({ groupCode: code, groupName: name, groupType: 1 });
const every = { groupRepetitionStatus: 1, sessionInfo: -1 };
/**
 * The second session has no halls and a null among its instructors, so the titles must cope with
 * both gaps.
 */
const sessions = [
  { sessionCode: 1, halls: [{ facilityName: 'Izmir' }] },
  {
    sessionCode: 2,
    halls: null,
    instructorList: [
      { personalInfo: { name: 'Ece', surname: 'Ak' } },
      null as never,
      { personalInfo: { name: 'Jan', surname: 'Bos' } },
    ],
  },
];
const numbers = (questions: readonly { questionNo: number }[]) =>
  questions.map(({ questionNo }) => questionNo);

test('rows become questions with their options, however they are mixed', () => {
  const [second, first] = [question(2, { surveyQuestionOrder: 5 }), question(1)];
  // Question 2 comes first, is split by the rows of question 1 and has a null after its first row.
  // Orders 1 and 5 put question 1 in front, and the -1 moves option 2 behind option 3.
  const rows = [
    second[0]!,
    null as never,
    ...first,
    { ...second[1]!, optionOrder: -1 },
    second[2]!,
  ];
  const questions = asked({ questions: rows });
  expect(numbers(questions)).toEqual([1, 2]);
  expect(questions[1]!.answers.map(({ optionCode }) => optionCode)).toEqual([1, 3, 2]);
});

test('a repeated group stands there session by session, each under its title', () => {
  const rows = [
    ...question(1, { ...group('Room', 7), ...every }),
    ...question(2, { ...group('Room', 7), ...every }),
    ...question(3),
  ];
  const titles = (activityUnit?: Sending['activityUnit']) =>
    asked({ questions: rows, activityUnit }).map((each) => [
      each.questionNo,
      each.questionOrder,
      each.sessionID,
      titleText(each.groupNameTitle ?? ''),
    ]);
  // Two questions for two sessions take the orders 1 to 4, so question 3 moves from order 3 to 5.
  expect(titles({ sessions })).toEqual([
    [1, 1, 1, 'Room (You are answering for the 1. session)'],
    [2, 2, 1, 'Room (You are answering for the 1. session)'],
    [1, 3, 2, 'Room (You are answering for the 2. session)'],
    [2, 4, 2, 'Room (You are answering for the 2. session)'],
    [3, 5, -1, ''],
  ]);
  // An empty list of sessions repeats the group zero times, so just question 3 is left, with its
  // own order.
  expect(titles({ sessions: [] })).toEqual([[3, 3, -1, '']]);
  // Without an activity unit nothing is repeated: each question stands once, and the ungrouped one
  // gets the title for others.
  expect(titles()).toEqual([
    [1, 1, -1, 'Room'],
    [2, 2, -1, 'Room'],
    [3, 3, -1, language.other],
  ]);
});

test.each([
  [1, 'Room (You are answering for 2. session instructor Ece Ak, Jan Bos)'],
  [0, 'Room (You are answering 2. session place )'],
])('a session named by %s', (sessionInfo, title) => {
  const rows = question(1, { ...group('Room', 7), groupRepetitionStatus: 1, sessionInfo });
  const questions = asked({ questions: rows, activityUnit: { sessions } });
  // Index 1 is the copy for session 2. With sessionInfo 0 its place stays blank, because that
  // session has no halls.
  expect(questions[1]!.groupNameTitle).toBe(title);
});

test('titles and grid texts stand above the first question that shows', () => {
  const grid = { gridMetinMetni: 'How was' };
  const questions = asked({
    questions: [
      ...question(1, { ...group('A', 1), ...grid }),
      ...question(2, { ...group('A', 1), ...grid }),
      ...question(3),
      ...question(4),
      ...question(5, { ...group('B', 2), ...grid }),
    ],
  });
  // Question 1 is hidden, so its title and grid text pass to question 2. Question 3 opens the
  // ungrouped part with a title alone, question 4 continues it, and question 5 starts group B with
  // both.
  const rows = rowsOf(questions, [false, true, true, true, true]);
  expect(rows.map(({ hasTitle, hasGridText }) => [hasTitle, hasGridText])).toEqual([
    [true, true],
    [true, false],
    [false, false],
    [true, true],
  ]);
  // A group name narrows the rows to that group, while each keeps its place in the whole form.
  expect(rowsOf(questions, Array(5).fill(true), 'A').map(({ place }) => place)).toEqual([0, 1]);
});

// Markup that carries no styling is reduced to plain text, with entities decoded and a line break
// kept as a newline. A style attribute keeps the text as HTML, and a lone "<" is not taken for a
// tag.
test.each([
  ['Why 1 < 2?', 'Why 1 < 2?', false],
  ['<div><strong>B&ouml;l&uuml;m</strong></div>', 'Bölüm', false],
  ['First<br />second', 'First\nsecond', false],
  ['<style>p{}</style><span>Red</span>', 'Red', false],
  ['<p style="color:red">Red</p>', '<p style="color:red">Red</p>', true],
])('the text %s', (received, text, isHtml) => {
  expect(readText(received)).toEqual({ text, isHtml });
});

/**
 * The first question is shown while the given option of the connected one is chosen.
 */
const rule = (
  questionCode: number,
  connectedQuestionCode: number,
  connectedOptionCode: number,
) => ({ questionCode, connectedQuestionCode, connectedOptionCode });

/**
 * Questions 1, 2 and 3 stand at places 0, 1 and 2. The type of question 2 is sent as a string,
 * which the reading has to accept.
 */
function formOf(type: 0 | 1, connectedQuestions: Sending['connectedQuestions']) {
  const questions = [
    ...question(1, { type }),
    ...question(2, { type: '5' as never }),
    ...question(3, { type: 1 }),
  ];
  return openForm({ questions, connectedQuestions });
}
/**
 * A written text takes precedence over chosen options, several codes are joined by commas, and an
 * empty string means no answer. Hidden questions are listed too.
 */
const answersOf = (form: SurveyForm) =>
  form.answeredQuestions().map((each) => each.userComment || each.selectedOptions.join());

test('another choice hides and empties what hung on the first', () => {
  const form = formOf(0, [rule(2, 1, 1)]);
  expect(form.isShown()).toEqual([true, false, true]);
  form.choose(0, 1);
  form.write(1, 'because');
  form.choose(2, 3);
  // Option 2 replaces option 1, so question 2 hides and loses its text; question 3 hangs on
  // nothing and keeps its 3.
  form.choose(0, 2);
  expect(form.isShown()).toEqual([true, false, true]);
  expect(answersOf(form)).toEqual(['2', '', '3']);
  // The second tap on option 2 takes it back.
  form.choose(0, 2);
  expect(answersOf(form)).toEqual(['', '', '3']);
});

test('what was written for one session survives another choice for the next', () => {
  const inRoom = { ...group('Room', 7), ...every };
  // Places 0 and 1 are questions 1 and 2 for the first session, places 2 and 3 the same for the
  // second.
  const form = openForm({
    questions: [...question(1, inRoom), ...question(2, { ...inRoom, type: 5 })],
    activityUnit: { sessions },
    connectedQuestions: [rule(2, 1, 1)],
  });
  form.choose(0, 1);
  form.choose(2, 1);
  form.write(1, 'because');
  // Option 1 is given up for session 2 but still chosen for session 1, so the text at place 1
  // stays.
  form.choose(2, 2);
  expect(answersOf(form)).toEqual(['1', 'because', '2', '']);
  // Now option 1 is chosen in neither session, and the text goes.
  form.choose(0, 2);
  expect(answersOf(form)).toEqual(['2', '', '2', '']);
});

test('of several choices a further one empties nothing, one taken back what hung on it', () => {
  const form = formOf(1, [rule(2, 1, 1), rule(3, 1, 2)]);
  form.choose(0, 1);
  form.write(1, 'because');
  form.choose(0, 2);
  form.choose(2, 3);
  expect(answersOf(form)).toEqual(['1,2', 'because', '3']);
  // Taking back option 2 hides question 3 and empties it, while option 1 still holds question 2
  // and its text.
  form.choose(0, 2);
  expect(answersOf(form)).toEqual(['1', 'because', '']);
});

test.each([
  [0, ''],
  [1, 'mine'],
] as const)('a free answer of type %s after another tap', (type, text) => {
  const questions = question(1, { type });
  // An empty option text makes option 3 the one that lets the user write.
  questions[2]!.optionText = '';
  const form = openForm({ questions });
  form.choose(0, 3);
  form.write(0, 'mine');
  // A question of type 0 drops its text on any tap, while type 1 keeps it, as option 3 stays
  // chosen beside option 1.
  form.choose(0, 1);
  expect(form.answerAt(0).userComment).toBe(text);
  // Tapping option 3 again takes it back, and its text with it.
  if (type === 1) form.choose(0, 3);
  expect(form.answerAt(0)).toMatchObject({ selectedOptions: [1], userComment: '' });
});

test('a change leaves the other answers, and what is shown, as they are', () => {
  const form = formOf(0, []);
  const [other, shown] = [form.answerAt(2), form.isShown()];
  form.choose(0, 1);
  expect([form.answerAt(2), form.isShown()]).toEqual([other, shown]);
  // toEqual would also accept copies; toBe proves that the objects are the same ones, on which the
  // hooks rely to avoid redraws.
  expect(form.answerAt(2)).toBe(other);
  expect(form.isShown()).toBe(shown);
});

test('stored answers come back, in every copy, but not what is hidden or no longer offered', () => {
  const form = openForm({
    questions: [...question(1, { ...group('Room', 7), ...every }), ...question(2)],
    activityUnit: { sessions },
    userOptionAnswers: [1, 2, 99].map((opitonCode) => ({ id: 1, opitonCode })),
    userCommentAnswers: ['old', 'new'].flatMap((comment) => [
      { id: 1, comment },
      { id: 2, comment },
    ]),
    connectedQuestions: [rule(2, 1, 3)],
  });
  // Places 0 and 1 are the two copies of question 1. Option 2 is already chosen and the question
  // takes one answer, so the tap empties place 0 of both codes and its text, while place 1 keeps
  // its own. Code 99 was dropped at the start, and question 2 lost its comment because option 3
  // isn't chosen.
  form.choose(0, 2);
  expect(answersOf(form)).toEqual(['', 'new', '']);
  expect(form.answerAt(1).selectedOptions).toEqual([1, 2]);
});

test.each([
  [0, undefined, { surveyID: 4, operationType: 2 }],
  [1, 12, { surveyID: 4, operationType: 2, userID: 12, activityID: 5, unitID: 6 }],
])('the end of a survey of type %s', (surveyType, owner, posted) => {
  const survey = { surveyID: 4, activityID: 5, unitID: 6, info: { surveyType } };
  const params = {
    ...recordOf({ survey }),
    ...{ operationType: 2, ownerOfTheSurveyAnsweredByTheManager: owner },
  };
  const form = formOf(0, [rule(2, 1, 1)]);
  // Question 2 is hidden, so two count: question 3 as answered and question 1 as not.
  form.choose(2, 1);
  expect(finishData(params, form.answeredQuestions())).toMatchObject({
    ...{ numberOfQuestions: 1, notAnsweredFunc: 1, survey: posted, hideSurveyData: null },
  });
});
