import { restAddress } from '../addresses';
import type { Person } from '../company/people';
import { issueToken } from '../tokens';
import { checkKey, type Caller, type Operations, type Values } from './operations';

const loginRecord = (person: Person, { world, company, address }: Caller) => ({
  userID: person.userID,
  userCode: person.userCode,
  userName: person.userName,
  userSurname: person.userSurname,
  userToken: issueToken(world, person, 'soap'),
  userWebApiToken: issueToken(world, person, 'rest'),
  webApiURL: restAddress(address),
  companyServicePassword: company.servicePassword,
  companyUniqueName: company.code,
  userLanguageCode: person.userLanguageCode,
  passwordExpired: person.passwordExpired,
  dontAskOldPass: person.dontAskOldPass,
  userIsBlocked: person.userIsBlocked,
  hasTwoFactorValidation: 0,
  twoFactorValidationTimeoutMinute: 3,
});

/** A list with the user, or an empty one: the service doesn't tell what was wrong. */
function signIn(person: Person | undefined, { mobileUUID, OSType }: Values, caller: Caller) {
  if (!person) return '[]';
  const known = caller.world.devices.get(person.userID);
  const sameDevice = known?.mobileUUID === mobileUUID;
  caller.world.devices.set(person.userID, { ...(sameDevice && known), mobileUUID, OSType });
  return JSON.stringify([loginRecord(person, caller)]);
}

export const signInOperations: Operations = {
  GetApiUrl(values, { address }) {
    checkKey(values);
    return restAddress(address);
  },

  GetCustomizationListBeforeLogin(values, { company }) {
    checkKey(values);
    return JSON.stringify(company.beforeLogin);
  },

  CheckIfUserExists(values, caller) {
    checkKey(values);
    const { company, world } = caller;
    if (company.beforeLogin[161] === 1 && !values.recaptchaToken) return 'recaptchaTokenError';
    const person = world.people.find(
      ({ companyCode, userCode, password }) =>
        companyCode === company.code &&
        userCode === values.userCode &&
        password === values.userPassword,
    );
    return signIn(person, values, caller);
  },

  CheckSSOToken(values, caller) {
    checkKey(values);
    const { company, world } = caller;
    const token = world.tokens.get(values.userToken ?? '');
    if (token?.service !== 'link' || token.expired) return '[]';
    const person = world.findPerson(token.userID);
    if (person.companyCode !== company.code) return '[]';
    token.expired = true;
    return signIn(person, values, caller);
  },
};
