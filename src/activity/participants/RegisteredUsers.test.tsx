/*
 * Opens the participants screen through the registered feature, with restApi.get replaced by a
 * spy, and checks the count, the retry after a failure and the empty state.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { restApi } from '@/net/rest';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));

const get = jest.spyOn(restApi, 'get');
const answer = (...users: unknown[]) => get.mockResolvedValue({ data: { users } } as never);

beforeAll(() => registerFeatures([feature]));

test('counts who takes part; after a failure the user tries again', async () => {
  get.mockRejectedValue({ noInternet: true });
  openScreen('RegisteredUsers', { id: 7 });
  await screen.findByText(language.internetError);
  // The null entry is dropped, so the count below is 2 and not 3. A null surname leaves just the
  // first name.
  answer({ id: 1, name: 'Ada', surname: 'Koç' }, null, { id: 2, name: 'Can', surname: null });
  fireEvent.click(screen.getByText(language.retry));
  await screen.findByText(/2 people are listed/);
  screen.getByText('Ada Koç');
  // Call 0 is the one that failed. Call 1 is the retry, which starts at skip 0 again and still
  // asks for 50, as nothing had loaded yet.
  expect(get.mock.calls[1]![0]).toMatch(/activityID=7&skip=0&take=50/);
  // Where nobody may see who somebody is, a press does nothing.
  fireEvent.click(screen.getByText('Can'));
  await waitFor(() => expect(get).toHaveBeenCalledTimes(2));
});

test('says so when nobody takes part', async () => {
  answer();
  openScreen('RegisteredUsers', { id: 7 });
  await screen.findByText(language.couldntFindRegisteredUsers!);
});
