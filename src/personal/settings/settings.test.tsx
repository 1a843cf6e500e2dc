import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { buildConfig } from '@/core/edition';
import { language, languageTypes } from '@/core/language';
import { store } from '@/core/store';
import { setCustomization } from '@/core/store/customization';
import { offeredLanguages } from '@/core/language/offered';
import { setBackendSupportedLanguages } from '@/core/store/settings';
import { setSystemParameters } from '@/core/store/systemParameters';
import { fakeServers, type Answer } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';
import { notificationsGroupsMap, rowsOf } from './notificationKinds';

registerFeatures([feature]);

const { name } = buildConfig;
afterEach(() => void (buildConfig.name = name));

const allowed = '{"CanUpdatePassword":true}';

test.each<[string, string, Answer, 0 | 1, string[]]>([
  ['allowed', name, allowed, 0, ['security', 'changePassword']],
  ['allowed, but switched off', name, allowed, 1, []],
  ['refused', name, '{"CanUpdatePassword":false}', 0, []],
  ['unknown', name, { status: 500 }, 0, []],
  ['refused where the code is shown', 'zivovezizi', '{}', 0, ['security', 'foundationCode']],
])('a change of password that is %s', async (_, edition, answer, switched, shown) => {
  buildConfig.name = edition;
  const servers = fakeServers({ 'users/GetPasswordSettings': answer });
  store.dispatch(setCustomization({ 272: switched }));
  openScreen('Settings');
  await waitFor(() => expect(servers.arrived).toHaveLength(1));
  await act(async () => undefined);
  const texts = {
    security: language.security.toUpperCase(),
    foundationCode: language.foundationCode,
    changePassword: language.changePassword,
  };
  // The answer is still to be read.
  await waitFor(() => {
    const there = Object.entries(texts).filter(([, text]) => screen.queryByText(text));
    expect(there.map(([key]) => key).sort()).toEqual([...shown].sort());
  });
});

test('what is chosen on a page shows in the menu', async () => {
  fakeServers({});
  openScreen('Settings');
  const row = async (text: string) => screen.findByRole('button', { name: new RegExp(text) });
  const goBack = async () =>
    fireEvent.click(await screen.findByRole('button', { name: language.back }));

  fireEvent.click(await row(language.appearance));
  fireEvent.click(await screen.findByRole('radio', { name: language.darkMode }));
  expect(store.getState().settings.theme).toBe(1);
  await goBack();
  expect((await row(language.appearance)).textContent).toContain(language.darkMode);

  fireEvent.click(await row(language.downloadUsingCellularData));
  fireEvent.click(await screen.findByRole('switch'));
  await goBack();
  expect((await row(language.downloadUsingCellularData)).textContent).toContain(language.closed);
});

test("the company's code is shown in small letters", async () => {
  store.dispatch(setSystemParameters([{ code: '276', value: 'NorthWind' }]));
  openScreen('SettingsFoundation');
  await screen.findByText('northwind');
});

test('the languages of the server are offered, in the order of their ids', async () => {
  const cultures = ['en-US', 'xx-XX', 'de-DE', 'tr-TR'].map((CultureCode) => ({
    CultureCode,
    languageType: CultureCode.slice(0, 2),
  }));
  const { turkish, english, german } = languageTypes;
  expect(offeredLanguages(cultures)).toEqual([turkish, english, german]);
  expect(offeredLanguages([])).toEqual(Array.from({ length: 29 }, (_, id) => id));

  store.dispatch(setBackendSupportedLanguages(cultures));
  openScreen('SettingsLanguage');
  await screen.findByRole('radio', { name: 'Deutsch' });
  expect(screen.getAllByRole('radio')).toHaveLength(3);
});

const kinds = (...types: number[]) =>
  types.map((messageType) => ({ messageType, status: true, changeble: true }));

test.each([
  ['both kinds of behaviour surveys', [13, 14], [13]],
  ['the other way round', [14, 13], [14, 13]],
  ["the server's order", [17, 5, 7], [17, 7]],
])('the rows of a group: %s', (_, sent, shown) => {
  const types = notificationsGroupsMap.find((group) => group.types.includes(shown[0] ?? 0))?.types;
  expect(rowsOf(kinds(...sent), types ?? []).map(({ messageType }) => messageType)).toEqual(shown);
});

const settingsPath = '/pushNotification/Settings';
const changePath = '/pushNotification/SetNotifications';

test('a kind that cannot be changed turns back and says so; the next try is kept', async () => {
  const sent = [null, 'x', ...kinds(0), { messageType: 5, status: 0 }];
  const servers = fakeServers({
    [settingsPath]: JSON.stringify(sent),
    [changePath]: { status: 500 },
  });
  openScreen('SettingsNotification');
  const find = () =>
    screen.findByRole<HTMLInputElement>('switch', { name: language.activityAssignment });
  fireEvent.click(await find());
  await screen.findByText(language.unexpectedError);
  expect((await find()).checked).toBe(true);
  expect(screen.getByRole('switch', { name: language.remindingRavokeAccess })).toHaveProperty(
    'disabled',
    true,
  );

  servers.answers[changePath] = 'true';
  await waitFor(async () => expect((await find()).disabled).toBe(false));
  fireEvent.click(await find());
  await waitFor(async () => expect((await find()).disabled).toBe(false));
  expect((await find()).checked).toBe(false);
  const bodies = servers.arrived.filter(({ name }) => name === changePath);
  expect(JSON.parse(bodies[1]?.body ?? '')).toMatchObject([{ messageType: 0, status: 0 }]);
});

test('without the kinds the settings come back', async () => {
  fakeServers({ [settingsPath]: { status: 500 } });
  openScreen('SettingsNotification');
  await screen.findByText(language.unexpectedError);
  await waitFor(() => expect(screen.queryByText(language.notificationSettings)).toBeNull());
});
