import { fireEvent, screen } from '@testing-library/react';
import { editionConfig } from '@/core/edition';
import { LogPagesEnumaration } from '@/core/enumerations';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { openActivity } from '@/core/links/openActivity';
import { openMentionedGroup } from '@/core/links/openSocialgroup';
import { openUserCard } from '@/core/links/openUserCard';
import { sendClickUserLog } from '@/net/usageLogs';
import { drawPart } from '@/testing/openScreen';
import { RichText } from './RichText';

jest.mock('@/core/links/handleLinkAndNavigate');
jest.mock('@/core/links/openActivity');
jest.mock('@/core/links/openSocialgroup');
jest.mock('@/core/links/openUserCard');
jest.mock('@/net/usageLogs');

const page = LogPagesEnumaration.Sosyal_Gruplar;
const mention = (type: number, name = 'Team Lead') => `@[${type}#57#${name}#a-b#9]`;

beforeEach(() => {
  jest.clearAllMocks();
  editionConfig.imageBaseUrl = 'https://acme.test/';
});

/** The lines that are read, each a block of its own. */
function linesOf(text: string, form: 'html' | 'plain') {
  const { container } = drawPart(<RichText text={text} form={form} />);
  return [...container.querySelectorAll('div[dir=auto]')].flatMap((line) =>
    line.textContent!.split('\n'),
  );
}

test.each([
  ['html', '<p>a<br>b<br/><br />c</p><p>d</p>', ['a', 'b', 'c', 'd']],
  ['html', 'a<div id="custom-br"></div>b', ['a', 'b']],
  ['html', '<p>typed\nlines</p>\n<p>x</p>', ['typed', 'lines', 'x']],
  ['html', '<font color="red">a</font> <center>b</center>', ['a', 'b']],
  ['html', `Hi ${mention(1)}!`, ['Hi @Team Lead!']],
  ['html', 'R &amp;amp; D', ['R &amp; D']],
  ['plain', 'R &amp; D\n&lt;b&gt;a&lt;/b&gt;\nb', ['R & D', 'a', 'b']],
  ['plain', 'R &amp; D\n\n1 &lt; 2 ', ['R & D', '1 < 2']],
  ['plain', mention(1), [mention(1)]],
  ['plain', '&lt;script&gt;alert(1)&lt;/script&gt;a', ['a']],
  ['plain', 'Map<K, V>, &lt;ali@x.com&gt;', ['Map<K, V>, <ali@x.com>']],
] as const)('a text stored as %s %j', (form, text, lines) => {
  expect(linesOf(text, form)).toEqual(lines);
});

test.each(['<div>', '<b>'])('1,500 times %s around a text are drawn', (tag) => {
  const { container } = drawPart(<RichText form="html" text={`${tag.repeat(1500)}deep`} />);
  expect(container.textContent).toBe('deep');
});

test('a plain text full of blanks keeps nobody waiting', () => {
  expect(linesOf(`a${' '.repeat(300_000)}b`, 'plain')).toEqual(['a b']);
});

test('hostile HTML runs nothing, covers nothing and makes no mention of its own', () => {
  const { container } = drawPart(
    <RichText
      form="html"
      text={`<div style="position:fixed;top:0;height:900px;color:white" onclick="x()">a</div>
        <span class="mention![{*-*}]!1![{*-*}]!57![{*-*}]!9">b</span>
        <i title="@[1#2#x onclick=y() #k#3]">c</i><iframe src="https://youtu.be/x"></iframe>`}
    />,
  );
  expect(container.innerHTML).not.toMatch(/position: ?fixed|900px|white|onclick|iframe/);
  expect(screen.queryByRole('link')).toBeNull();
});

test.each([
  [1, openUserCard],
  [6, openMentionedGroup],
  [37, openActivity],
])('a mention of type %s is logged and opened', (type, open) => {
  const onPress = jest.fn();
  drawPart(<RichText form="html" text={`a ${mention(type)}`} onPress={onPress} />);
  fireEvent.click(screen.getByRole('link', { name: '@Team Lead' }));
  expect(jest.mocked(sendClickUserLog).mock.calls).toMatchObject([[{ Page: page, ObjectID: 9 }]]);
  expect(jest.mocked(open).mock.calls).toEqual([[57]]);
  expect(onPress).not.toHaveBeenCalled();
});

test.each([
  ['<a href="https://other.test/?a=1&amp;b=2">x</a>', 'https://other.test/?a=1&b=2'],
  ['<a href="/main/activity/5">x</a>', 'https://acme.test/main/activity/5'],
  ['<a>https://shown.test/</a>', 'https://shown.test/'],
  ['<a href="javascript:alert(1)">x</a>', 'x'],
])('the link %s leads to %s', (text, address) => {
  drawPart(<RichText form="html" text={text} />);
  fireEvent.click(screen.getByRole('link'));
  expect(jest.mocked(handleLinkAndNavigate).mock.calls).toEqual([[address]]);
});
