/*
 * Draws the cover alone in several languages and checks the number with its word, singular for 1
 * and plural above. The language's texts are awaited before drawing, or the cover could be drawn
 * without them.
 */
import { act, screen } from '@testing-library/react';
import { languageTypes, setLanguage, textsReady } from '@/core/language';
import { drawPart } from '@/testing/openScreen';
import { SocialgroupCover } from './SocialgroupCover';

test.each([
  ['english', 1, '1 Member'],
  ['english', 2, '2 Members'],
  ['french', 12, '12 Membres'],
  ['slovenian', 3, '3 v skupini'],
  ['german', 12, '12 Mitgl.'],
  ['arabic', 5, '5 في المجموعة'],
] as const)('the cover counts the members: %s, %i', async (word, MemberCount, text) => {
  setLanguage(languageTypes[word]);
  await act(async () => textsReady);
  drawPart(<SocialgroupCover socialgroupDetail={{ Id: 5, MemberCount } as never} showCoverImage />);
  screen.getByText(text);
});
