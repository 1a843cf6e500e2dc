/*
 * Checks how a count enters the header, with 0, with other languages and with a text that has no
 * number.
 */
import { headerOfLikers } from './likers';

test.each([
  ['Likes (1 person)', 5, 'Likes (5 people)'],
  ['Likes (1 person)', 1, 'Likes (1 person)'],
  ['Likes (1 person)', 0, 'Likes (0 person)'],
  ['Лайки (1 человека)', 5, 'Лайки (5 человека)'],
  ['Beğenenler', 5, 'Beğenenler'],
])('the header %s for %i', (text, count, header) => {
  expect(headerOfLikers(text, count)).toBe(header);
});
