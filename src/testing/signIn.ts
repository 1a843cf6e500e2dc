/*
 * Adds a person to the dev server's world and logs in as that person through the app's own calls,
 * leaving the store, the SOAP address and the REST client set for one account. The address must be
 * set before the login goes out, and the record it answers feeds the later steps.
 */
import type { DevServer } from '../../devserver';
import type { Person } from '../../devserver/company/people';
import { store } from '@/core/store';
import { userLoggedOut } from '@/core/store/reducer';
import { setCridentials } from '@/core/store/totalInfo';
import { encryptDataWithNativeEncryption } from '@/core/text';
import { keepUser, login } from '@/net/accounts';
import type { LoginRecord } from '@/net/records';
import '@/net/renewal';
import { callRestAs } from '@/net/rest';
import { setSoapBaseUrl } from '@/net/soapClient';

/** Signs a new employee in, as the password panel does. */
export async function signInSomebody(
  server: DevServer,
  fields: Partial<Person> = {},
): Promise<LoginRecord> {
  const { userCode, password, companyCode } = server.world.addPerson(fields);
  const { soapPath } = server.world.companies.find(({ code }) => code === companyCode)!;
  setSoapBaseUrl(`${server.url}/${companyCode}/${soapPath}`);
  store.dispatch(userLoggedOut());
  const user = await login(userCode, password);
  const encipher = encryptDataWithNativeEncryption;
  // The store gets the enciphered pair, while login above needs the plain one.
  const secrets = [await encipher(userCode), await encipher(password)] as const;
  store.dispatch(setCridentials(...secrets, user.soapAddress));
  callRestAs(user);
  await keepUser(user);
  return user;
}
