/*
 * Tests how a stored description becomes markup, and then the tab as drawn, with its facts about
 * the group.
 */
import { screen } from '@testing-library/react';
import { language } from '@/core/language';
import { drawPart } from '@/testing/openScreen';
import { cleanDescription } from './cleanDescription';
import { SocialgroupAboutTab } from './SocialgroupAboutTab';

// A run of line ends becomes one break, and those around list items vanish. Entities are decoded
// last, so encoded tags come out as real ones.
test.each([
  ['Hello\n\nWorld', 'Hello<br />World'],
  ['Hello\r\nWorld', 'Hello<br />World'],
  ['<ul>\n\t<li>a</li>\n\t<li>b</li>\n</ul>', '<ul><li>a</li><li>b</li></ul>'],
  ['&lt;b&gt;bold&lt;/b&gt;', '<b>bold</b>'],
])('the description %j is drawn from %j', (stored, markup) =>
  expect(cleanDescription(stored)).toBe(markup),
);

test('a closed group says so, and when it began; encoded markup runs nothing', async () => {
  drawPart(
    <SocialgroupAboutTab
      explanation="&lt;b&gt;We walk.&lt;/b&gt; &lt;ali@x.com&gt;&lt;script&gt;window.hacked = 1&lt;/script&gt;"
      createdOn="2026-03-05T10:00:00"
      isPublic={false}
    />,
  );
  await screen.findByText('We walk.');
  // Angle brackets that hold no tag must stay readable as text.
  screen.getByText(/<ali@x.com>/);
  screen.getByText(language.lockedGroup);
  screen.getByText(/05 March 2026/);
  // The script was encoded in the description and becomes a tag by decoding, so it has to be
  // dropped when the text is drawn.
  expect(document.body.innerHTML).not.toContain('hacked');
});
