import { editionConfig } from '@/core/edition';
import { loggedIn } from '@/core/session/start';
import { store } from '@/core/store';
import { readUser, updateUserMobileUUID } from '@/net/accounts';
import { callRestAs } from '@/net/rest';
import { getSoapBaseUrl } from '@/net/soapClient';

/** This way in never told the server which device the user is on. */
function tryToUpdateUUID(): void {
  const user = store.getState().loginInfo.data;
  if (!user) return;
  void updateUserMobileUUID(editionConfig.mobileUUID, user).catch(() => undefined);
}

/** Takes the text of the end page. */
export async function startSamlSession(page: string, loginCompleted: () => unknown): Promise<void> {
  const record = readUser(page);
  if (!record) throw new Error('Nobody has signed in.');
  // The page belongs to the company's own service.
  const user = { ...record, soapAddress: getSoapBaseUrl() };
  callRestAs(user);
  await loggedIn(user);
  void loginCompleted();
  tryToUpdateUUID();
}
