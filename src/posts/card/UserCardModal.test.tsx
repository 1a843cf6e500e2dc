import { act, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { isGamificationOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import type { UserCard } from '@/net/records';
import { userCard } from '@/net/records/social';
import { read, type Sent } from '@/net/schema';
import { followUser, getUserCardInfo } from '@/net/socialgroups';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

jest.mock('@/net/socialgroups');
jest.mock('@/core/rules/switches', () => ({
  ...jest.requireActual('@/core/rules/switches'),
  isGamificationOpen: jest.fn(() => true),
}));

const badge = (id: number) => ({ id, title: `badge ${id}`, imageFileName: 'b.png' });
const card = (fields: Sent<UserCard> = {}) =>
  read(userCard, {
    ...{ id: 7, name: 'Ada', surname: 'Lee', isActive: true, canFollowAUser: true },
    ...{ isFollowing: false, points: 12, level: { text: 'Gold' }, ...fields },
  })!;

beforeAll(() => registerFeatures([feature]));

function open(fields: Sent<UserCard> = {}) {
  const drawn = drawPart();
  act(() => void store.dispatch(show(modals.userCard, { userInfo: card(fields) })));
  return drawn;
}
const reply = (data: unknown) => ({ data }) as never;

test.each([
  [5, 5, ['badge 1', 'badge 2'], '+3'],
  [3, 3, ['badge 1', 'badge 2', 'badge 3'], null],
  [0, 3, [], null],
])('of %s badges are shown', (badgeCount, count, titles, rest) => {
  open({ badgeCount, Badges: [1, 2, 3, 4, 5].slice(0, count).map(badge) });
  const shown = screen.queryAllByRole('button', { name: /^badge/ });
  expect(shown.map((button) => button.getAttribute('aria-label'))).toEqual(titles);
  expect(screen.queryByText(/^\+/)?.textContent ?? null).toBe(rest);
});

test('without points and badges for anybody the card is about the person', () => {
  jest.mocked(isGamificationOpen).mockReturnValueOnce(false);
  open({ name: '', surname: '', badgeCount: 1, Badges: [badge(1)], userFollowerCount: 4 });
  screen.getByText('-');
  screen.getByText(`4 ${language.follower}`);
  for (const text of ['Gold', /12/]) expect(screen.queryByText(text)).toBeNull();
  expect(screen.queryByRole('button', { name: 'badge 1' })).toBeNull();
});

test.each([true, false])('the dialog has a name: active %s', (isActive) => {
  open({ isActive });
  screen.getByRole('dialog', { name: isActive ? 'Ada Lee' : language.userNotFound });
});

test('the card shows what following has changed, once the server has done it', async () => {
  open();
  const followed = card({ isFollowing: true, userFollowerCount: 1 });
  jest.mocked(getUserCardInfo).mockResolvedValueOnce(card()).mockResolvedValueOnce(followed);
  jest.mocked(followUser).mockResolvedValueOnce(reply('no')).mockResolvedValueOnce(reply(true));
  await press(language.follow);
  screen.getByRole('button', { name: language.follow });
  await press(language.follow);
  screen.getByText(language.following);
  screen.getByRole('button', { name: language.unFollow });
});

test.each([
  ['is told', false, 'unexpectedError'] as const,
  ['of what was done before shows it', true, 'following'] as const,
])('a refusal %s', async (_, isFollowing, text) => {
  open();
  jest.mocked(getUserCardInfo).mockResolvedValue(card({ isFollowing }));
  jest.mocked(followUser).mockRejectedValueOnce({ response: { status: 500 } });
  await press(language.follow);
  screen.getByText(language[text]);
});

test('nobody is found where the account has gone', () => {
  open({ isActive: false });
  screen.getByText(language.userNotFound);
  expect(screen.queryByRole('button', { name: language.follow })).toBeNull();
});
