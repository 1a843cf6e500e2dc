import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import * as net from '@/net/participants';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';
import { isFull, reasonAgainst, remainingPlaces } from './team';

jest.mock('@/net/participants');

registerFeatures([feature]);

const load = jest.mocked(net.getManagersUsersOfActivity);
const page = (names: string[], more = {}) =>
  ({
    isSuccess: true,
    data: {
      Users: names.map((Name, place) => ({ ID: place + 1, Name })),
      ...{ UserCount: 8, MaxCapacity: 10, Meta: { total: 3, currentPage: 1, numberOfPages: 1 } },
      ...more,
    },
  }) as never;
const tick = async (name: string) => fireEvent.click(await screen.findByRole('checkbox', { name }));
const type = (value: string) =>
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });
const open = () => openScreen('AssignTrainingToTheTeam', { activity: { id: 6 } });

beforeEach(() => {
  jest.resetAllMocks();
  load.mockResolvedValue(page(['Ada', 'Ben', 'Cem']));
});

test.each([
  [{ ConflictInfo: { ConflictLevel: 2 }, HasUserGroup: false }, 'courseAssignConflictError'],
  [{ HasUserGroup: false, UserActivityStatus: 1 }, 'courseAssignUnableToViewError'],
  [{ UserActivityStatus: 1 }, 'courseAssignAlreadyRegisteredError'],
  [{ UserActivityStatus: 2 }, 'courseAssignAlreadyRegisteredError'],
  [{ UserActivityStatus: 0 }, 'courseAssignUserRemovedError'],
  [{ ConflictInfo: { ConflictLevel: 1 }, UserActivityStatus: 3 }, undefined],
  [{}, undefined],
] as const)('against %j speaks %s', (user, key) =>
  expect(reasonAgainst(user)).toBe(key && language[key]),
);

test.each([
  [{ limit: 10, taken: 8 }, 1, 1, false],
  [{ limit: 10, taken: 8 }, 2, 0, true],
  [{ limit: 0, taken: 8 }, 2, -10, false],
  [{ limit: -1, taken: 0 }, 2, -3, false],
])('of %j with %i chosen %i remain', (places, chosen, remaining, full) => {
  expect(remainingPlaces(places, chosen)).toBe(remaining);
  expect(isFull(places, chosen)).toBe(full);
});

test('a third person finds no place, until one of the others is let go', async () => {
  open();
  await tick('Ada');
  await tick('Ben');
  await tick('Cem');
  await screen.findByText(language.capacityOfTheCourseError);
  await press(language.ok);
  await tick('Ben');
  await tick('Cem');
  await screen.findByText('Ada, Cem');
});

test.each([
  [
    'the words of a refusal',
    { isSuccess: false, error: { response: { status: 409, data: 'Full.' } } },
    () => 'Full.',
  ],
  [
    'a refusal without words',
    { isSuccess: false, error: { response: { status: 409, data: '' } } },
    () => language.unexpectedError,
  ],
  ['another answer', { isSuccess: true, data: 'NO' }, () => language.unexpectedError],
  ['success', { isSuccess: true, data: 'OK' }, () => language.theOperationWasSuccessful],
])('whoever assigned is told of %s, elsewhere', async (_, reply, text) => {
  jest.mocked(net.activityAddParticipantWithManager).mockResolvedValue(reply as never);
  open();
  await tick('Cem');
  await press(language.assignToSelected);
  const buttons = await screen.findAllByRole('button', { name: language.assignToSelected });
  await act(async () => fireEvent.click(buttons.at(-1)!));
  await screen.findByText(text());
  expect(net.activityAddParticipantWithManager).toHaveBeenCalledWith(6, [3]);
  expect(screen.queryByRole('textbox')).toBeNull();
});

test('one letter brings back the team from before the search, without a request', async () => {
  open();
  await screen.findByText('Ada');
  load.mockResolvedValueOnce(page([]));
  type('zoe');
  await screen.findByText(language.noUserMatchingYourCriteria);
  expect(screen.queryByText(new RegExp(language.remainingCapacity))).toBeNull();
  type('z');
  await screen.findByText('Ada');
  screen.getByText(new RegExp(language.remainingCapacity));
  expect(load).toHaveBeenCalledTimes(2);
  type('');
  await waitFor(() => expect(load).toHaveBeenCalledTimes(3));
  expect(load).toHaveBeenLastCalledWith('', 6, true, 0, 20);
});
