import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { Text, Touchable } from '@/core/ui';
import type { LoginRecord } from '@/net/records';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

const user = { userID: 12, userCode: 'ada', userToken: 'old' } as LoginRecord;
const next = { ...user, userToken: 'new' };

const NoAnswer = ({ data }: { data: { func: () => void } }) => (
  <Touchable onPress={data.func}>
    <Text>{language.retry}</Text>
  </Touchable>
);
registerFeatures([{ dialogs: { connectionError: NoAnswer } }, feature]);

test('without a network the same change is tried again, then the settings come back', async () => {
  const servers = fakeServers({ CheckIfUserExists: JSON.stringify([next]) });
  store.dispatch(setLoginInfo(user));
  openScreen('SettingsPassword');
  for (const [name, value] of [
    [language.validPassword, 'Old1'],
    [language.newPassword, 'New1'],
  ] as const)
    fireEvent.change(await screen.findByPlaceholderText(name), { target: { value } });
  await press(language.change);
  await screen.findByText(language.retry);

  servers.answers['/users'] = '{"isSuccess":true,"message":"Done."}';
  await press(language.retry);
  await screen.findByText('Done.');
  const sent = servers.arrived.filter(({ name }) => name === '/users');
  const change = { oldPassword: 'Old1', newPassword: 'New1', MobileToken: 'old' };
  expect(sent.map(({ body }) => JSON.parse(body))).toEqual([change, change]);
  expect(store.getState().loginInfo.data).toMatchObject(next);
  await press(language.continue);
  await waitFor(() => screen.getByText('Settings'));
  await act(async () => undefined);
});
