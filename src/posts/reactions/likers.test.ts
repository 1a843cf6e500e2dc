import { getWhoLikedTheComment } from '@/net/socialgroups';
import { headerOfLikers, loadLikers } from './likers';

jest.mock('@/net/socialgroups');

test.each([
  ['Likes (1 person)', 5, 'Likes (5 people)'],
  ['Likes (1 person)', 1, 'Likes (1 person)'],
  ['Likes (1 person)', 0, 'Likes (0 person)'],
  ['Лайки (1 человека)', 5, 'Лайки (5 человека)'],
  ['Beğenenler', 5, 'Beğenenler'],
])('the header %s for %i', (text, count, header) => {
  expect(headerOfLikers(text, count)).toBe(header);
});

test('broken entries are left out, and still count for where the next page begins', async () => {
  const reply = { data: { users: [null, { id: 3, name: 'Ada' }, {}] } };
  jest.mocked(getWhoLikedTheComment).mockResolvedValue(reply as never);
  expect(await loadLikers(1, true, 0, 10)).toMatchObject({ items: [{ id: 3 }], received: 3 });
});
