/*
 * Runs the awards screens against faked answers, from the load to what a press leads to. `reply`
 * builds the body and `open` fills the store, sets the answer and opens a screen, in that order.
 * The returned servers stay in the test's hands, so it can swap the answer for the next request
 * midway.
 */
import { screen, waitFor, within } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { setUserInfo } from '@/core/store/userInfo';
import { fakeServers, type Answer } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

// Jest lifts this above the imports, so the screens get the fake too and no real address is
// opened.
jest.mock('@/core/links/openOutside', () => ({ openOutside: jest.fn() }));
registerFeatures([feature]);

/**
 * The 7 has to match the user id that `open` puts into the store, since the own id is the one
 * loaded.
 */
const route = '/users/UserID/7';
/**
 * The null has to be left out; the others add up to 2 + 1 + 0 = 3 reached of 2 + 3 + 5 = 10
 * needed.
 */
const causes = [
  null,
  { title: 'Read', userScore: 2, totalScore: 2, isCompleted: true },
  { title: 'Watch', userScore: 1, totalScore: 3 },
  { title: 'Ask', userScore: 0, totalScore: 5 },
];
const linkedinUrl = 'https://example.com/add';
const all = Array.from({ length: 10 }, (_, place) => ({
  id: place + 1,
  title: `Badge ${place + 1}`,
  linkedinUrl,
  causes,
}));
/**
 * A default stands in for undefined only, so a null passed for the badges really arrives as null.
 * The first two entries are no badges and must not disturb the rest.
 */
const reply = (user: object, badges: unknown = [null, 'odd', ...all]) =>
  JSON.stringify({ user: { id: 7, name: 'Ada', surname: 'Byron', ...user }, badges });

function open(answer: Answer, screenName: 'Awards' | 'Badges' = 'Awards') {
  store.dispatch(setUserInfo({ user: { id: 7 } as never, badges: [] }));
  store.dispatch(
    setCustomizationAfterLogin([
      { code: 343, value: 1 },
      { code: 338, value: '1' },
    ]),
  );
  const servers = fakeServers({ [route]: answer });
  openScreen(screenName);
  return servers;
}
const selected = () => screen.findByRole('tab', { selected: true });

// The ids come as numbers and as text. No badge has the id 99, so six are found: five are shown
// and one is left for "+1".
test('five badges are shown, the others are counted and lead to all', async () => {
  open(
    reply({
      badges: [1, '2', 3, 4, 5, 6, 99],
      points: 40,
      level: { text: 'Two' },
      nextLevel: { score: 100 },
    }),
  );
  await screen.findByText('Ada Byron');
  screen.getByText(`40 ${language.pointForCongrats || language.point}`);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe('70');
  expect(screen.queryByRole('button', { name: 'Badge 6' })).toBeNull();
  await press(`${language.level} Two`);
  await screen.findByText(/ 60 /);
  await press('+1');
  expect((await selected()).textContent).toBe(language.myBadges.toUpperCase());
  await screen.findByText('Badge 6');
});

test('without a badge the way leads to those that can be earned, which are locked', async () => {
  open(reply({ badges: [], potentialBadges: [3] }));
  await press(language.noBadgeText);
  expect((await selected()).textContent).toBe(language.possibleBadges.toUpperCase());
  await press(/Badge 3/);
  await screen.findByText('Watch');
  expect(screen.getAllByTestId('locked')).toHaveLength(2);
  // This badge has an address for LinkedIn like the others, so its absence here comes from the
  // badge not being earned.
  expect(screen.queryByText(language.addToLinkedin)).toBeNull();
});

test('a badge tells what it is given for, and can be added at LinkedIn', async () => {
  open(reply({ badges: [1] }));
  await press('Badge 1');
  await screen.findByText('Watch');
  // The first bar belongs to the screen below the dialog, hence the skipped place.
  const [, ofBadge] = screen.getAllByRole('progressbar');
  expect(ofBadge?.parentElement?.textContent).toBe('3 / 10');
  expect(screen.getAllByTestId('completed')).toHaveLength(1);
  await press(language.addToLinkedin);
  expect(openOutside).toHaveBeenCalledWith(linkedinUrl);
});

test('a failed load claims nothing, and can be tried again', async () => {
  const servers = open({ status: 500 });
  await screen.findByRole('button', { name: language.retry });
  expect(screen.queryByText(language.noBadgeText)).toBeNull();
  // Swapped before the press, so that the second request meets the new answer.
  servers.answers[route] = reply({}, null);
  await press(language.retry);
  await screen.findByText(language.noAwardAtAll);
});

test('badges that were handed over stay when they can’t be loaded anew', async () => {
  const servers = open(reply({ badges: [1] }));
  await screen.findByRole('button', { name: 'Badge 1' });
  // Only the Badges screen's own load goes unanswered; the tile then has to come from what Awards
  // passed on.
  servers.answers[route] = 'noAnswer';
  await press(language.seeTheBadges);
  await screen.findByRole('alert');
  const tile = await screen.findByRole('button', { name: /Badge 1/ });
  within(tile).getByRole('progressbar');
  // One request for each of the two screens.
  await waitFor(() => expect(servers.arrived).toHaveLength(2));
});
