/*
 * Tests the way from an edition and a language to a teaser's address, and from there to the page
 * that plays it. The video service is mocked, so what it answers is set in the test that needs it.
 */
import { buildConfig } from '@/core/edition';
import { getVideoInfo } from '@/net/hostedVideo';
import { BrowseContent, chooseTeaser } from './browseContent';
import { findTeaser } from './findTeaser';
import { teaserPage } from './teaserPage';

jest.mock('@/net/hostedVideo', () => ({
  getVideoToken: jest.fn(async () => ({ Token: 'token' })),
  getVideoInfo: jest.fn(),
}));

test('a language without a teaser gets the English one, an edition without has none', () => {
  const { zivovezizi, vostra } = BrowseContent;
  // Language 3 has no entry here and falls back to 1, the English one.
  expect(chooseTeaser('zivovezizi', 3)).toBe(zivovezizi?.[1]);
  expect(chooseTeaser('zivovezizi', 0)).toBe(zivovezizi?.[0]);
  expect(chooseTeaser('vostra', '2')).toBe(vostra?.[2]);
  expect(chooseTeaser('vostra')).toBe(vostra?.[1]);
  // Every object inherits a constructor; Object.hasOwn keeps it from passing for an edition.
  expect(chooseTeaser('constructor', 1)).toBeUndefined();
});

test.each(['javascript:alert(1)', 'data:text/html,x', '', undefined])(
  '%j is no address of a teaser',
  async (VideoUri) => {
    // vostra has a teaser, so the failure comes from the address and not from a missing video.
    buildConfig.name = 'vostra';
    jest.mocked(getVideoInfo).mockResolvedValue({ VideoUri, Subtitles: [] });
    await expect(findTeaser(1, 0.5)).rejects.toThrow();
  },
);

test('nothing in an address or a title leaves its place in the page', () => {
  const address = 'https://video.test/a.mp4?x="><script>alert(1)</script>&y=\'';
  const page = new DOMParser().parseFromString(teaserPage('</title><b>', address), 'text/html');
  // The parser decodes the entities again, so an equal address shows that nothing was lost or cut
  // off at the quote.
  expect(page.querySelector('#customVideo source')?.getAttribute('src')).toBe(address);
  expect(page.querySelectorAll('script, b')).toHaveLength(0);
});
