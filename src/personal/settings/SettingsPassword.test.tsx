import { fireEvent, screen, waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../../devserver';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { Text, Touchable } from '@/core/ui';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signInSomebody } from '@/testing/signIn';
import { feature } from '../feature';

const NoAnswer = ({ data }: { data: { func: () => void } }) => (
  <Touchable onPress={data.func}>
    <Text>{language.retry}</Text>
  </Touchable>
);
registerFeatures([{ dialogs: { connectionError: NoAnswer } }, feature]);

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test.each([
  ['never arrived', { noAnswer: true }, 2],
  ['arrived, but its answer was lost', { losesAnswer: true }, 1],
])('a change that %s is tried again, then the settings come back', async (_, fault, sent) => {
  server.reset();
  const before = await signInSomebody(server);
  const person = server.world.findPerson(before.userID);
  const path = `/${person.companyCode}/*/users*`;
  server.disturb({ path, method: 'POST', containing: 'newPassword', times: 1, ...fault });
  const { unmount } = openScreen('SettingsPassword');
  for (const [name, value] of [
    [language.validPassword, person.password],
    [language.newPassword, 'Yelken2025'],
  ] as const)
    fireEvent.change(await screen.findByPlaceholderText(name), { target: { value } });
  await press(language.change);
  await press(language.retry);
  await press(language.continue);
  await waitFor(() => screen.getByText('Settings'));
  expect(person.password).toBe('Yelken2025');
  expect(store.getState().loginInfo.data?.userToken).not.toBe(before.userToken);
  const changes = server.arrivals.filter(({ body }) => Object(body).newPassword);
  expect(changes).toHaveLength(sent);
  unmount();
});
