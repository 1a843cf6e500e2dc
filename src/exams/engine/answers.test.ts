/*
 * Checks the texts that an exam sends to the server: the answer string, its encoding in digits and
 * the log entries, and also the count of answered questions and the cleaning of topics. The
 * questions are built through the same schema that reads the server's records, so the cases also
 * cover how raw values are read.
 */
import { examQuestion } from '@/net/records/exam';
import { read } from '@/net/schema';
import type { ExamAnswer, ExamQuestion } from '../records';
import { getExamAnsweredNumber } from '../answered';
import { getTotalAnswerString } from './answerString';
import { convertIntTo4Digits, encodeAnswers, encodeLog } from './encoding';
import { moveEntry, typedEntry } from './logEntries';
import { cleanTopic } from './topics';

/**
 * A blank's code is its option's code plus 100, so an expected string tells which of the two was
 * used: option 9 appears as 109 in an open answer.
 */
const ask = (questionCode: number, questionType: unknown, ...codes: number[]) =>
  read(examQuestion, {
    ...{ questionCode, questionType },
    options: codes.map((code) => ({ optionCode: code, blankCode: code + 100 })),
  })!;

// In each expected string the question's code comes first, "<ic>" precedes each entry, "<es>"
// parts a code from its value and "<dis>" ends the question. A known kind without an answer still
// sends its code, while an unknown kind sends nothing at all.
test.each<[string, ExamQuestion, ExamAnswer | undefined, string]>([
  ['one choice', ask(12, 0, 45, 46), { chosen: [45] }, '12<ic>45<dis>'],
  [
    'choices in the order chosen',
    ask(13, '1', 46, 47),
    { chosen: [47, 46] },
    '13<ic>47<ic>46<dis>',
  ],
  ['nothing chosen', ask(15, 5, 1, 2), undefined, '15<dis>'],
  ['an open answer', ask(14, 4, 9), { text: 'yes' }, '14<ic>109<es>yes<dis>'],
  ['an open answer taken back', ask(14, 4, 9), { text: '' }, '14<dis>'],
  [
    'typed marks part nothing, other markup is text',
    ask(14, 4, 9),
    { text: '<dis><b>a < b' },
    '14<ic>109<es>< dis><b>a < b<dis>',
  ],
  [
    'every blank, also one that a reload has made null',
    ask(16, 3, 1, 2, 3),
    { blanks: [null as never, 'b'] },
    '16<ic>101<es><ic>102<es>b<ic>103<es><dis>',
  ],
  [
    'pairs in the order of the options',
    ask(17, 2, 1, 2, 3, 4),
    {
      pairs: [
        [2, 3],
        [1, 4],
      ],
    },
    '17<ic>1<es>4<ic>2<es>3<dis>',
  ],
  ['a kind that nobody knows', ask(18, 9, 1), { chosen: [1] }, ''],
])('%s', (_name, question, answer, expected) => {
  // Without an answer the question is missing from the record altogether, which is not the same as
  // an empty answer.
  expect(getTotalAnswerString([question], answer ? { [question.questionCode]: answer } : {})).toBe(
    expected,
  );
});

test('what counts as answered', () => {
  // The first line holds the four that count, among them a chosen code of 0 and blanks of which
  // only one is filled; the five on the second line are empty in their various ways.
  const answers: ExamAnswer[] = [
    ...[{ chosen: [0] }, { blanks: ['', 'b'] }, { text: 'a' }, { pairs: [[1, 2]] as [[1, 2]] }],
    ...[{ chosen: [] }, { blanks: ['', undefined] }, { text: '' }, { pairs: [] }, {}],
  ];
  expect(getExamAnsweredNumber(Object.fromEntries(answers.entries()))).toBe(4);
});

test('four digits a character', () => {
  // 20013 keeps only its last four digits and becomes "0013", the loss that `encodeAnswers`
  // avoids.
  expect([0, 305, 20013].map(convertIntTo4Digits)).toEqual(['0000', '0305', '0013']);
  expect(encodeLog('abcı中')).toBe('00970098009903050013');
  // Only what would arrive as another character travels as a reference.
  expect(encodeAnswers('ı中😀')).toBe(encodeLog('ı&#20013;&#128512;'));
});

// The blank that was filled appears with its code 102, the empty one not at all. An open answer is
// logged even when nothing was typed, and a choice gives no entry here.
test('the log tells what was typed when somebody goes on', () => {
  const gaps = ask(7, 3, 1, 2);
  const detail = (question: ExamQuestion, answer?: ExamAnswer) => {
    const entry = typedEntry(question, answer);
    return entry && [entry.from, entry.to, entry.detail];
  };
  expect(detail(gaps, { blanks: [undefined, 'b'] })).toEqual([1, 1, '6_x_x__102_x_x__z_zb']);
  expect(detail(ask(8, 4, 1), { text: 'yes' })).toEqual(['1', 1, '5_x_x__yes']);
  expect(detail(ask(8, 4, 1))).toEqual(['0', 1, '5_x_x__']);
  expect(detail(ask(9, 0, 1), { chosen: [1] })).toBeUndefined();
  expect(moveEntry(gaps, ask(9, 0))).toEqual({ type: 1, source: '1', from: 7, to: 9, detail: '6' });
});

// Markup may come encoded once and the space even twice, and both must be resolved; a list keeps
// its tags.
test.each([
  ['G&#252;venlik', 'Güvenlik'],
  ['&lt;strong&gt;Fire&lt;/strong&gt;&amp;nbsp;drill', 'Fire drill'],
  ['<span style="color: red">Fire</span><br />', 'Fire'],
  ['<ul><li>Fire</li></ul>', '<ul><li>Fire</li></ul>'],
])('topic %s', (text, expected) => expect(cleanTopic(text)).toBe(expected));
