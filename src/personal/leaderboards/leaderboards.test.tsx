/*
 * Opens the leaderboards against faked answers and checks what is drawn, what a tap asks for and
 * how a failed load recovers. The helpers build rows, boards and the reply; `board` takes any
 * `userList`, so that malformed ones can be sent as well.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import { renderNumberCondition } from './boards';

registerFeatures([feature]);

/**
 * The user id differs from the rank, so that a mix-up would show: Ada has rank 2 and user 12.
 */
const row = (id: number, fullName: string) => ({ id, user: id + 10, fullName, score: 900 - id });
/**
 * Not sorted by rank, which puts Ada in the podium's first place.
 */
const people = [row(2, 'Ada'), row(1, 'Bo'), row(2345, 'Cem')];
const board = (id: number, userList: unknown) => ({ id, title: `Board ${id}`, userList });
const reply = (...objectives: unknown[]) => JSON.stringify({ objectives });

test.each([
  [1999, '1999'],
  [2000, '2K'],
  [123456, '123K'],
  [1234567, '1234K'],
])('place %i reads %s', (rank, text) => {
  expect(renderNumberCondition(rank, 'K')).toBe(text);
});

// Cem stands on the first board's podium and in its list; Ada is in the second list too, which
// makes three.
test('three people stand on the podium and in the list, two only in the list', async () => {
  const odd = [null, 'odd', { id: 9, title: 'Nobody', userList: null }];
  fakeServers({
    '/objectives': reply(board(1, [null, ...people]), ...odd, board(2, people.slice(0, 2))),
  });
  openScreen('Leaderboards');
  await screen.findByText('Board 1');
  expect(screen.getAllByText('Cem')).toHaveLength(2);
  expect(screen.getAllByText('Ada')).toHaveLength(3);
  screen.getByText('2K');
  // The board without a list still counts as a page, while null and "odd" are dropped: 1 + 1 + 1.
  expect(screen.getAllByRole('tab')).toHaveLength(3);
  // Nobody's card can be seen here.
  expect(screen.queryByRole('button', { name: /Ada/ })).toBeNull();
});

test('a tap asks for the card where the company shows them', async () => {
  // The space after the 1 must not keep the switch from being on.
  store.dispatch(setCustomizationAfterLogin([{ code: 298, value: '1 ' }]));
  const servers = fakeServers({ '/objectives': reply(board(1, people)) });
  openScreen('Leaderboards');
  // The podium comes before the list, so the first match is Ada's place there, marked 1 in spite
  // of her rank 2.
  const [first] = await screen.findAllByRole('button', { name: /Ada/ });
  within(first!).getByText('1');
  expect(screen.queryByRole('tab')).toBeNull();
  fireEvent.click(first!);
  await waitFor(() => expect(servers.arrived.at(-1)?.name).toMatch(/usercard.*12/i));
});

test('a failed load can be tried again, and nothing is nothing', async () => {
  // With no answer set for the objectives the load fails, and that must not read as an empty
  // board.
  const servers = fakeServers({});
  openScreen('Leaderboards');
  const retry = await screen.findByText(language.retry);
  expect(screen.queryByText(language.noLeaderboard)).toBeNull();
  servers.answers['/objectives'] = reply();
  fireEvent.click(retry);
  await screen.findByText(language.noLeaderboard);
});
