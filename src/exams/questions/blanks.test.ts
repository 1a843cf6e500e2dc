/*
 * Checks that answers put into a question's text come out as the plain characters that were typed,
 * both in the exam and in a result.
 */
import { fillBlank, withAnswers, withBlanks } from './blanks';
import { plainText } from '@/core/ui/html/plainText';

/** What can be read of an encoded text. */
const read = (html: string) =>
  plainText(html.replace(/&lt;span [^&]*&gt;/g, '['), false)
    ?.map(({ text }) => text)
    .join('');

/**
 * Holds what could go wrong on the way: tags, both forms of blank marker, the replacement pattern
 * $&, an entity, a line break and a character made of two code units.
 */
const typed = '<b>a & b</b> #[] #[2] $& &lt; http\n北京😀';

test('what was typed into a blank is neither markup nor another blank', () => {
  // Filling place 1 of an empty list leaves place 0 without a text, so it shows the underscores,
  // as does place 2 past the end.
  const html = withBlanks('1: #[], 2: #[], 3: #[]', fillBlank([], 1, typed), 'white');
  expect(read(html)).toBe(`1: [____________, 2: [${typed}, 3: [____________`);
  expect(html.match(/gapFillingBlankClicked\(\d\)/g)).toHaveLength(3);
  // An address in the text would change how its pictures are found.
  expect(html).not.toContain('http');
  expect(withBlanks('No blank', ['a'], 'white')).toBe('No blank');
});

test('a result has the answers between quotes, and characters that were sent by their numbers', () => {
  // The first three numbers must become characters again. The last two stay as written: 60 would
  // be a "<", and 9999999 lies beyond Unicode's last code point, 1114111.
  const userAnswer = typed.replace('北京😀', '&#21271;&#20140;&#128512; &#60; &#9999999;');
  const options = [
    { id: 1, title: '', input: { userAnswer } },
    { id: 2, title: '' },
  ];
  // The second option has no input, so a space stands between its quotes.
  const question = { id: 1, order: 1, type: 6, status: 1, title: '#[1] or #[2]', options } as const;
  expect(read(withAnswers({ ...question, options }))).toBe(`'${typed} &#60; &#9999999;' or ' '`);
});
