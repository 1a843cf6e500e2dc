import { editionConfig } from '../edition';
import * as markup from './markup';
import { removeHtmlTags } from './tags';

const breakTag = '<div id="custom-br"></div>';
const emptyTag = '<div id="custom-br-space"></div>';

const tables: [(text: string) => unknown, [string, unknown][]][] = [
  [
    removeHtmlTags,
    [
      ['', ''],
      ['a<BR />b<p\nclass="x">c</p>', 'a\nbc'],
      ['1 < 2, <b>3</b> < 4, List<String><!-- x -->', '1 < 2, 3 < 4, List<String>'],
      ['a <b && c> d <!-- e <td nowrap>f</td>', 'a <b && c> d <!-- e f'],
      ['<!--[if !mso]><!-->a<!--<![endif]--><style>p{}</style> <style> b', 'a  b'],
    ],
  ],
  [
    markup.isHtml,
    [
      ['a < b & c; d', false],
      ['<script src=x>', false],
      ['<H1 class="a" id=\'b\' >', true],
      ['x<br/>', true],
      ['Caf&eacute;', true],
      ['&#39;', true],
    ],
  ],
  [markup.fixUmlauts, [['&Uuml;ber&nbsp;&ouml;&ouml;&hellip;&auml;', 'Über öö...&auml;']]],
  [
    markup.decodeHTMLEntities,
    [
      ['&lt;a&gt; &#x27;&#39;&apos; &#x2F;&#47;&nbsp;&quot;', "<a> ''' // \""],
      ['&amp;lt; &amp;amp; &eacute;', '< &amp; &eacute;'],
    ],
  ],
  [markup.removeCharactersFromString, [['a\r\n\tbğş中😀', 'a\nbğş']]],
  [
    markup.customBrConvert,
    [
      ['a', `a${breakTag}`],
      [`a${breakTag}${breakTag}b${breakTag}`, `a${breakTag}${emptyTag}b${breakTag}${emptyTag}`],
    ],
  ],
  [
    markup.isJsonString,
    [
      ['{"a":1}', true],
      ['{a}', false],
    ],
  ],
  [
    markup.getDomainFromUrl,
    [
      ['https://a.example:81/b://c/', 'a.example:81'],
      ['http://a.example', 'a.example'],
    ],
  ],
];
const cases = tables.flatMap(([read, rows]) =>
  rows.map(([text, expected]) => ({ name: read.name, read, text, expected })),
);

test.each(cases)('$name of $text', ({ read, text, expected }) => {
  expect(read(text)).toEqual(expected);
});

test('completes the first picture of a question, unless an address in it is whole', () => {
  editionConfig.imageBaseUrl = 'https://a.example/$&/';
  expect(markup.fixExamQuestionImg('<img src="b.png"><img src="c.png">')).toBe(
    '<img src="https://a.example/$&/b.png"><img src="c.png">',
  );
  const whole = '<img src="b.png"><img src="http://c.example/d.png">';
  expect(markup.fixExamQuestionImg(whole)).toBe(whole);
  const inline = '<img src="data:image/png;base64,AA">';
  expect(markup.fixExamQuestionImg(inline)).toBe(inline);
});

test('accepts exactly the mail addresses that the servers accept', () => {
  // Takes for ever on a long text, but says plainly what counts.
  const plain = /^[a-zA-Z0-9._-]+@([a-zA-Z0-9.-]+.)+\.+[a-zA-Z0-9.-]{2,4}$/;
  let accepted = 0;
  const pieces = ['a', 'b', '.', '@', '-', '+'];
  for (let number = 0; number < 6 ** 6; number++) {
    const text = `a@${[...number.toString(6)].map((digit) => pieces[Number(digit)]).join('')}`;
    const expected = plain.test(text);
    if (expected) accepted++;
    if (markup.isMail(text) !== expected) throw new Error(text);
  }
  expect(accepted).toBeGreaterThan(100);
  expect(markup.isMail('ayse.yilmaz@mail.example.com')).toBe(true);
  expect(markup.isMail('ayşe@example.com')).toBe(false);
});

test('long hostile texts are read at once', () => {
  // Its own work, in which no busy machine counts. Where each start is read to the end, it takes seconds.
  const start = process.cpuUsage();
  markup.isMail(`a@${'a.'.repeat(50_000)}+`);
  markup.isMail(`a@${'a+'.repeat(50_000)}`);
  for (const piece of ['<', '<a ', '<a "=', '<a b="', '<!--', '<!-->', '<style>', '<![', '<a b=c '])
    removeHtmlTags(piece.repeat(50_000));
  markup.isHtml(`<a${' b="<a"'.repeat(20_000)}`);
  expect(process.cpuUsage(start).user / 1e6).toBeLessThan(1);
});
