import { editionConfig } from '@/core/edition';
import { loggedIn } from '@/core/session/start';
import { store } from '@/core/store';
import { updateUserMobileUUID } from '@/net/accounts';
import type { LoginRecord } from '@/net/records';
import { callRestAs } from '@/net/rest';

/** This way in never told the server which device the user is on. */
function tryToUpdateUUID(): void {
  const user = store.getState().loginInfo.data;
  if (!user) return;
  const { userID, companyServicePassword, userToken } = user;
  const { mobileUUID, appCode } = editionConfig;
  void updateUserMobileUUID(userID, companyServicePassword, mobileUUID, userToken, appCode).catch(
    () => undefined,
  );
}

export async function startSamlSession(
  user: LoginRecord,
  loginCompleted: () => unknown,
): Promise<void> {
  callRestAs(user);
  await loggedIn(user);
  void loginCompleted();
  tryToUpdateUUID();
}
