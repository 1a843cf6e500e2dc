import { plainText } from './plainText';

test.each([
  ['can <u>rely</u> on', 'can [rely] on'],
  ['can<u> rely </u>on', 'can [rely] on'],
])('the line under a word is as long as the word: %s', (html, expected) => {
  const parts = plainText(html, false) ?? [];
  expect(parts.map(({ text, underlined }) => (underlined ? `[${text}]` : text)).join('')).toBe(
    expected,
  );
});
