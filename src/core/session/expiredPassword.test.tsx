import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { startDevServer, type DevServer } from '../../../devserver';
import { getNotifications } from '@/net/notifications';
import { openScreen } from '@/testing/openScreen';
import { signInSomebody } from '@/testing/signIn';
import { registerFeatures } from '../feature';
import { NavigationService } from '../navigation';
import { useHeldScreen } from '../navigation/useHeldScreen';
import { TextInput } from '../ui';
import './expiredPassword';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function Draft() {
  const [text, setText] = useState('');
  useHeldScreen(text !== '');
  return <TextInput accessibilityLabel="draft" value={text} onChangeText={setText} />;
}

test('whose password has expired since sets a new one once they hold nothing', async () => {
  registerFeatures([{ screens: { NoteAddAndEdit: Draft } }]);
  const { userID } = await signInSomebody(server);
  openScreen('NoteAddAndEdit');
  const write = (value: string) =>
    fireEvent.change(screen.getByLabelText('draft'), { target: { value } });
  write('The key of gate 3');

  server.world.findPerson(userID).passwordExpired = true;
  server.expireTokens({ user: userID });
  await act(() => getNotifications());
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(NavigationService.getActiveScreen()).toBe('NoteAddAndEdit');

  write('');
  act(() => void NavigationService.goBack());
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('SettingsPassword'));
});
