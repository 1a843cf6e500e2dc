import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language, turkishToUpper } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import * as net from '@/net/recommendations';
import type { Recipient } from '@/net/records';
import { recommendation } from '@/net/records/recommendation';
import { page, read, type Sent } from '@/net/schema';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { sendClickUserLog } from '@/net/usageLogs';
import { openAddress } from '@/platform/opener';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import { openRecommended } from './openRecommended';
import { subjectOf, whenTexts } from './recipients';

jest.mock('@/net/recommendations');
jest.mock('@/net/socialgroups');
jest.mock('@/net/usageLogs');
jest.mock('@/platform/opener');

registerFeatures([feature]);

const person = (id: number): Sent<Recipient> => ({
  ...{ RecommendationID: id, RecommendedType: 'USER', RecommendedDate: '2026-01-02T10:00:00' },
  RecommendedUser: { id, name: 'Person', surname: String(id) },
});
const group: Sent<Recipient> = {
  ...{ RecommendationID: 90, RecommendedType: 'SOCIAL_GROUP', RecommendedDate: '' },
  RecommendedSocialGroup: { ID: 5, Name: 'Hikers' },
};
const record = (id: number, RecommendedObjectList: Sent<Recipient>[] | null = null) =>
  read(recommendation, {
    ...{ RecommendationID: id, ReferenceID: 5, Name: `Thing ${id}`, ObjectType: 'SOCIAL_GROUP' },
    ...{ RecommendedAt: '2026-01-02T10:00:00', RecommendedType: 'USER', RecommendedObjectList },
    Recommender: { id: 1, name: 'Ada', surname: 'Tan' },
  })!;
const load = jest.mocked(net.getSuggestionsOther);
const reply = (sent: unknown, total = 0) => ({
  Recommendations: read(page(recommendation), sent)!,
  meta: { total },
});
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.resetAllMocks();
  load.mockResolvedValue(reply([null, record(1), { Name: {} }], 1));
  jest.mocked(net.removeRecommended).mockResolvedValue({ data: true });
  jest.mocked(net.multipleRecommendedRemove).mockResolvedValue();
});

test.each([
  ['recommendsToMe', [person(1)], 'Ada Tan', 'recommended {@param}'],
  ['myRecommends', [person(1)], 'Person 1', 'Recommended to {@param}'],
  ['myRecommends', [person(1), person(2)], 'Person 1', 'Recommended to people {@param}'],
  ['myRecommends', [group, group], 'Hikers', 'Recommended to groups {@param}'],
  ['myRecommends', [person(1), group], 'Person 1', 'Recommended to people and groups {@param}'],
] as const)('under %s %# is told who and when', (tab, recipients, name, text) => {
  const entry = record(1, [...recipients]);
  expect(subjectOf(entry, tab).name).toBe(name);
  expect(whenTexts(entry, tab, language.now).join('')).toBe(
    text.replace('{@param}', 'a few seconds ago'),
  );
});

test('tabs, order and search each ask anew, and what is ignored goes', async () => {
  openScreen('Recommendations');
  await screen.findByText('Thing 1');
  press(language.sort);
  await waitFor(() => expect(load.mock.lastCall?.[0].sortDirection).toBe('asc'));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'thi' } });
  await waitFor(() => expect(load.mock.lastCall?.[0].search).toBe('thi'));
  press(`${language.ignore}: Thing 1`);
  await screen.findByText(language.recommendedIgnoreSure);
  load.mockResolvedValue(reply([]));
  await act(async () => press(language.ignore));
  expect(net.removeRecommended).toHaveBeenCalledWith(1, false);
  await screen.findByText(language.notFindRecommend);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '' } });
  await screen.findByText(language.dontRecommendedYet);
  fireEvent.click(screen.getByRole('tab', { name: turkishToUpper(language.myRecommends) }));
  await screen.findByText(language.dontMadeRecommedYet);
  const mine = { activeTab: 'myRecommends', isMyRecommendations: true, recommendationSeen: false };
  expect(load).toHaveBeenLastCalledWith(
    expect.objectContaining({ ...mine, offset: 0, search: '', sortDirection: 'asc' }),
  );
});

test('a long list is as long as before when one comes back to it, but not in another order', async () => {
  const all = Array.from({ length: 12 }, (_, place) => record(place + 1));
  load.mockImplementation(async ({ offset, limit }) =>
    reply(all.slice(offset!, offset! + limit!), all.length),
  );
  const pages = () => load.mock.calls.map(([{ offset, limit }]) => [offset, limit]);
  openScreen('Recommendations');
  fireEvent.scroll((await screen.findByText('Thing 1')).closest('[class*="r-overflowY"]')!);
  await waitFor(() => expect(pages()).toEqual([0, 10].map((offset) => [offset, 10])));
  await act(() => NavigationService.navigate('Profile'));
  await act(async () => void NavigationService.goBack());
  await waitFor(() => expect(pages().at(-1)).toEqual([0, 12]));
  press(language.sort);
  await waitFor(() => expect(pages().at(-1)).toEqual([0, 10]));
});

test('recipients can be taken back one by one, or all at once', async () => {
  load.mockResolvedValue(reply([record(1, [person(1), {}, person(2), group])], 1));
  openScreen('Recommendations');
  fireEvent.click(await screen.findByText('+1'));
  await screen.findByText('Person 2');
  press(`${language.toCancel}: Person 2`);
  await screen.findByText(language.recommendedCancelSure);
  await act(async () => press(language.toCancel));
  expect(net.removeRecommended).toHaveBeenCalledWith(2, false);
  press(`${language.ignore}: Thing 1`);
  await act(async () => press(language.ignore));
  expect(net.multipleRecommendedRemove).toHaveBeenCalledWith([1, 2, 90]);
});

test.each([
  ['one', [person(1)], net.removeRecommended],
  ['many', [person(1), person(2)], net.multipleRecommendedRemove],
])(
  'what could not be taken back from %s stays, and the user learns it',
  async (_, people, call) => {
    load.mockResolvedValue(reply([record(1, people)], 1));
    jest.mocked(call).mockRejectedValue({ response: { status: 500 } });
    openScreen('Recommendations');
    await screen.findByText('Thing 1');
    press(`${language.ignore}: Thing 1`);
    await act(async () => press(language.ignore));
    await screen.findByText(language.unexpectedError);
    screen.getByText('Thing 1');
  },
);

test('a closed group stays closed, and tells why', async () => {
  const detail = jest.mocked(getSocialgroupDetail);
  detail.mockResolvedValue({ data: { UserStatus: 4, IsContentPublic: false } } as never);
  openScreen('Recommendations');
  fireEvent.click(await screen.findByText('Thing 1'));
  await screen.findByText(language.contentVisibleToMembers2);
  screen.getByText(language.failed);
  expect(sendClickUserLog).toHaveBeenCalledWith(expect.objectContaining({ Page: 19 }));
});

test.each([
  ['https://example.com/a', 'https://example.com/a'],
  ['javascript:alert(1)', undefined],
  ['mailto:a@example.com', undefined],
])('of the address %s opens %s', async (Url, opened) => {
  await act(async () => openRecommended({ ...record(1), ObjectType: 'WIKI', Url }, 0));
  expect(jest.mocked(openAddress).mock.calls).toEqual(opened ? [[opened]] : []);
});
