/*
 * Covers the conversion between typed text with positioned mentions and its stored markup. The
 * tables check in turn the round trip, the exact stored form, markup that was not written here,
 * and plain bodies that must never yield a mention.
 */
import type { MentionItem } from './mentionItem';
import { handleBodyMentions, readStoredText, storePlainBody } from './storedText';

/**
 * The `uuid` is built from the position so that `tag` with the same number describes the same
 * mention. `type` and `referenceID` are strings because that is how they come back from the
 * markup.
 */
const mention = (label: string, position: number, id = '34'): MentionItem => ({
  ...{ label, position, id },
  ...{ uuid: `u${position}`, type: '1', referenceID: '12' },
});
const tag = (name: string, position: number) => `@[1#12#${name}#u${position}#34]`;

// Positions count UTF-16 units: the joined emoji takes 5 and the space 1, so the first mention
// starts at 6; its 10 units and " and " put the second at 21.
test.each([
  ['', []],
  ['a < b & C#, "x" > &lt; <b>bold</b>\n\nend', []],
  ['@Eli', [mention('@Eli', 0)]],
  ['👩‍🏫 @ليلى حداد and @R&D', [mention('@ليلى حداد', 6), mention('@R&D', 21)]],
  ['@Eli typed, @Eli chosen', [mention('@Eli', 12)]],
  ['typed @[1#12#Eli#u#34]', []],
])('%j is read back as it was written', (text, items) => {
  expect(readStoredText(handleBodyMentions(text, items))).toEqual({ text, items });
});

test.each([
  ['@Eli', [mention('@Eli', 0)], `<p>${tag('Eli', 0)}</p>`],
  ['@Eli @Eli', [mention('@Eli', 5)], `<p>@Eli ${tag('Eli', 5)}</p>`],
  ['@C# [new]!', [mention('@C# [new]', 0)], `<p>${tag('C [new', 0)}!</p>`],
  ['Hi Eli', [mention('@Eli', 2)], '<p>Hi Eli</p>'],
  ['a<b', [], '<p>a&lt;b</p>'],
])('%j is stored with its marks', (text, items, stored) => {
  expect(handleBodyMentions(text, items)).toBe(stored);
});

test.each([
  ['<p>a</p><p>b</p>', 'a\nb'],
  ['<p>x</p>\n<p>x</p>', 'x\nx'],
  ['<ul><li>a</li><li>b</li></ul>', ' - a\n - b'],
  ['<p>t</p><ul><li>a</li></ul><ul></ul>', 't\n - a'],
  ['one<br/>two<br>three', 'one\ntwo\nthree'],
  ['one<div id="custom-br"></div>two', 'one\ntwo'],
  ['before<p class="x">in <b>it</b></p> after ', 'before\nin it\nafter'],
  ['a < b', 'a < b'],
  ['<p>K&ouml;ln &amp; &lt;b&gt;</p>', 'Köln & <b>'],
])('%j from elsewhere is edited as %j', (stored, text) => {
  expect(readStoredText(stored)).toEqual({ text, items: [] });
});

test.each([
  ['1 < 2 > 0 & List<String>', '1 < 2 > 0 & List<String>'],
  ['1 &lt; 2 &gt; 0 &amp; a\nb', '1 < 2 > 0 & a\nb'],
  ['@[1#2#Eli#u#3]', '@[1#2#Eli#u#3]'],
])('the plain text %j is edited as it is read', (stored, text) => {
  expect(readStoredText(storePlainBody(stored))).toEqual({ text, items: [] });
});
