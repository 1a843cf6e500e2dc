import { waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../devserver';
import type { Fault } from '../../devserver/controls';
import { reCaptchaSiteKey } from '../../devserver/reCaptcha';
import { language } from '@/core/language';
import { hide } from '@/core/modal';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { userLoggedOut } from '@/core/store/reducer';
import { handleSurveyBlacklist } from '@/core/store/survey';
import { setCridentials } from '@/core/store/totalInfo';
import { encryptDataWithNativeEncryption } from '@/core/text';
import { keepUser, login, setUserFcmToken } from './accounts';
import { videoCourseData } from './courseData';
import { failureText, type RequestFailure } from './failure';
import { getNotifications } from './notifications';
import { setReCaptchaSource } from './reCaptcha';
import type { LoginRecord } from './records';
import {
  getRestToken,
  onInvalidToken,
  parseToObject,
  renewSession,
  restApi,
  sessionIsOver,
  setRestToken,
  userHasLeft,
} from './rest';
import './renewal';
import {
  createNewPasswordUsingValidPassword,
  deleteWebToken,
  getReCaptchaSiteKey,
  getSystemCustomization,
} from './system';
import { signInSomebody } from '@/testing/signIn';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

const loggedOut = jest.fn(async () => undefined);
onInvalidToken(loggedOut);
beforeEach(() => {
  server.reset();
  loggedOut.mockClear();
  store.dispatch(hide());
});

const rest = '/anadolucam/api/';
const failureOf = (call: Promise<unknown>): Promise<RequestFailure> =>
  call.then(
    () => expect(undefined).toBe('a failure'),
    (reason) => reason,
  );
const soapCalls = (operation: string) =>
  server.arrived('*.asmx').filter(({ body }) => String(body).includes(`<${operation} `));
const registerPushes = (user: LoginRecord, id = 'push') => setUserFcmToken(id, user);

describe('an access token that has run out', () => {
  test('is renewed once for calls that meet it together, and each is sent again', async () => {
    const { userID, userWebApiToken } = await signInSomebody(server);
    server.expireTokens({ user: userID, service: 'rest' });
    const replies = await Promise.all(Array.from({ length: 10 }, getNotifications));
    expect(replies.every(({ data }) => data!.length > 0)).toBe(true);
    expect(server.arrived(`${rest}token`)).toHaveLength(1);
    expect(getRestToken()).not.toBe(userWebApiToken);
  });

  test('is got by a silent sign-in, one for all, when the session has run out too', async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    const user = store.getState().loginInfo.data!;
    await Promise.all([
      ...Array.from({ length: 5 }, getNotifications),
      registerPushes(user),
      registerPushes(user),
    ]);
    expect(soapCalls('CheckIfUserExists')).toHaveLength(2);
    // What still speaks of the session before goes on with the new one.
    await registerPushes(user, 'late');
    expect(server.world.devices.get(userID)?.pushID).toBe('late');
    expect(soapCalls('CheckIfUserExists')).toHaveLength(2);
    expect(loggedOut).not.toHaveBeenCalled();
  });

  test.each<[string, (userID: number) => void]>([
    ['without a password', () => store.dispatch(setCridentials(null, null))],
    [
      'with a password that no longer deciphers',
      () =>
        store.dispatch(setCridentials('b2xk', 'b2xk', store.getState().totalInfo.credentialsFor!)),
    ],
    [
      'when the password was changed elsewhere',
      (userID) => (server.world.findPerson(userID).password = 'Another1!'),
    ],
    ['when the user was blocked', (userID) => (server.world.findPerson(userID).userIsBlocked = 1)],
  ])('ends the session %s', async (_, change) => {
    const user = await signInSomebody(server);
    change(user.userID);
    server.expireTokens({ user: user.userID });
    const failure = await failureOf(getNotifications());
    expect(failureText(failure)).toBe(language.sessionHasEnded);
    expect(loggedOut).toHaveBeenCalledTimes(1);
    // While somebody still writes, a refused password isn't tried again and again.
    await failureOf(getNotifications());
    await expect(registerPushes(user)).rejects.toBe(sessionIsOver);
    expect(soapCalls('CheckIfUserExists').length).toBeLessThanOrEqual(2);
    // Nor by another page, or at the next start.
    expect(store.getState().totalInfo.password).toBeNull();
  });

  test.each<[Partial<Fault>, number]>([
    [{ result: 'locked' }, 3],
    [{ result: '"locked"' }, 3],
    [{ result: '{"error":"Try later"}' }, 3],
    // Never longer than two minutes.
    [{ status: 500, reply: '<soap:Fault><faultstring>locked</faultstring></soap:Fault>' }, 4],
    [{ status: 200, reply: '<soap:Fault><faultstring>busy</faultstring></soap:Fault>' }, 4],
  ])('rests when %j is no word on the password, longer each time', async (fault, inAll) => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    server.disturb({ path: '/*', containing: '<CheckIfUserExists ', ...fault });
    const clock = jest.spyOn(Date, 'now');
    const start = Date.now();
    const attemptsAfter = async (minutes: number) => {
      clock.mockReturnValue(start + minutes * 60_000);
      await failureOf(getNotifications());
      return soapCalls('CheckIfUserExists').length - 1;
    };
    const attempts = [];
    for (const minutes of [0, 0.5, 1.5, 3, 4, 6.1]) attempts.push(await attemptsAfter(minutes));
    expect(attempts).toEqual([1, 1, 2, 2, 3, inAll]);
    expect(loggedOut).not.toHaveBeenCalled();
    server.calm();
    clock.mockReturnValue(start + 60 * 60_000);
    expect((await getNotifications()).data!.length).toBeGreaterThan(0);
    clock.mockRestore();
  });

  test('is got where reCAPTCHA has to learn its key with the old one', async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    server.disturb({
      path: '/*',
      containing: '<CheckIfUserExists ',
      times: 1,
      result: 'recaptchaTokenError',
    });
    setReCaptchaSource(async () => String(await getReCaptchaSiteKey()));
    server.disturb({ path: `${rest}Configuration/VariableListBeforeLogin`, times: 1, status: 401 });
    expect((await getNotifications()).data!.length).toBeGreaterThan(0);
  });

  const page = '<html><body>Sign in to the hotel network</body></html>';
  test.each<[string, Omit<Fault, 'path'>]>([
    [`${rest}token`, { status: 503 }],
    [`${rest}token`, { status: 401, reply: page }],
    [`${rest}token`, { noAnswer: true }],
    ['/*.asmx', { status: 500 }],
    ['/*.asmx', { status: 403, reply: page }],
    ['/*.asmx', { status: 200, reply: page }],
    ['/*.asmx', { noAnswer: true }],
  ])('is got later when %s meets %j', async (path, fault) => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    server.disturb({ path, ...fault });
    const silence = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    const failure = await failureOf(getNotifications());
    expect(Boolean(failure.noInternet)).toBe((fault.status ?? 0) < 500);
    expect(loggedOut).not.toHaveBeenCalled();
    server.calm();
    expect((await getNotifications()).data!.length).toBeGreaterThan(0);
    silence.mockRestore();
  });

  test('is got with the word of reCAPTCHA where the company wants it', async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    const company = server.world.companies.find(({ code }) => code === 'anadolucam')!;
    company.beforeLogin = { ...company.beforeLogin, 161: 1 };
    setReCaptchaSource(() => Promise.reject(new Error('offline')));
    await failureOf(getNotifications());
    expect(loggedOut).not.toHaveBeenCalled();
    setReCaptchaSource(async () => {
      const url = `${server.url}/recaptcha/token?siteKey=${reCaptchaSiteKey}`;
      return (await (await fetch(url)).json()) as string;
    });
    expect((await getNotifications()).data!.length).toBeGreaterThan(0);
  });

  test('goes on with the session that its user has got meanwhile', async () => {
    const old = await signInSomebody(server);
    server.expireTokens({ user: old.userID });
    server.disturb({ path: '/*', containing: '<CheckIfUserExists ', delay: 300, times: 1 });
    const call = getNotifications();
    await waitFor(() => expect(soapCalls('CheckIfUserExists')).toHaveLength(2));
    const { userCode, password } = server.world.findPerson(old.userID);
    const byHand = await login(userCode, password);
    await keepUser(byHand);
    expect((await call).data!.length).toBeGreaterThan(0);
    expect(store.getState().loginInfo.data).toEqual(byHand);
    expect(getRestToken()).toBe(byHand.userWebApiToken);
  });

  test('is got with the password that was set while the old one was refused', async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    server.world.findPerson(userID).password = 'Another1!';
    server.disturb({ path: '/*', containing: '<CheckIfUserExists ', delay: 300, times: 1 });
    const call = getNotifications();
    await waitFor(() => expect(soapCalls('CheckIfUserExists')).toHaveLength(2));
    const { userCode, credentialsFor } = store.getState().totalInfo;
    const password = await encryptDataWithNativeEncryption('Another1!');
    store.dispatch(setCridentials(userCode!, password, credentialsFor!));
    expect((await call).data!.length).toBeGreaterThan(0);
    expect(loggedOut).not.toHaveBeenCalled();
  });

  test('that comes after its user has left is not used for the next', async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID, service: 'rest' });
    server.disturb({ path: `${rest}token`, delay: 300, times: 1 });
    const call = renewSession().catch((reason: unknown) => reason);
    await waitFor(() => expect(server.arrived(`${rest}token`)).toHaveLength(1));
    const next = await signInSomebody(server);
    expect(await call).toBe(userHasLeft);
    expect(getRestToken()).toBe(next.userWebApiToken);
  });

  test('is replaced in the body too', async () => {
    const { userID, userToken } = await signInSomebody(server);
    server.expireTokens({ user: userID });
    const { password } = server.world.findPerson(userID);
    await createNewPasswordUsingValidPassword(password, 'Yelken2025', userToken);
    expect(server.world.findPerson(userID).password).toBe('Yelken2025');
  });

  test("never sends one user's request as another's", async () => {
    const { userID } = await signInSomebody(server);
    server.expireTokens({ user: userID, service: 'rest' });
    const late = { times: 1, delay: 300 };
    server.disturb({ path: `${rest}users/LogEvent`, ...late });
    server.disturb({ path: `${rest}token`, method: 'DELETE', ...late });
    const [log, signOff] = [restApi.post('users/LogEvent', {}), deleteWebToken()];
    const next = await signInSomebody(server);
    expect((await failureOf(log)).response?.status).toBe(401);
    expect((await failureOf(signOff)).response?.status).toBe(401);
    expect(server.world.logs.clicks).toEqual([]);
    expect(server.world.tokens.has(next.userWebApiToken)).toBe(true);
  });
});

test('what a new token does not open either renews no more, and is open once it is allowed', async () => {
  const { userID } = await signInSomebody(server);
  const renewals = () => server.arrived(`${rest}token`).length;
  server.disturb({ path: `${rest}system/GetSystemCustomizations`, status: 401 });
  const move = async () => {
    await failureOf(getSystemCustomization());
    await getNotifications();
  };
  await move();
  expect(renewals()).toBe(1);
  const hidden = { surveyID: 1, activityID: 2, unitID: 3, RelatedUserID: -1 };
  store.dispatch(
    handleSurveyBlacklist({ type: 'add', data: { ...hidden, isMainPageSurvey: true } }),
  );
  for (let moves = 1; moves <= 8; moves++) await move();
  expect(renewals()).toBe(1);
  expect(store.getState().survey.hiddenSurveys).toHaveLength(1);

  // The token itself runs out all the same.
  server.expireTokens({ user: userID, service: 'rest' });
  await move();
  expect(renewals()).toBe(2);
  server.calm();
  server.expireTokens({ user: userID, service: 'rest' });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 60_000);
  expect((await getSystemCustomization()).length).toBeGreaterThan(0);
  clock.mockRestore();
});

test('after a time in which nothing was open, another token is asked for', async () => {
  const { userID } = await signInSomebody(server);
  server.disturb({ path: `${rest}pushNotification/*`, status: 401 });
  await failureOf(getNotifications());
  server.calm();
  server.expireTokens({ user: userID, service: 'rest' });
  expect((await getNotifications()).data!.length).toBeGreaterThan(0);
});

test("what arrives after its user has left is not the next user's to see", async () => {
  await signInSomebody(server);
  server.disturb({ path: `${rest}pushNotification/*`, delay: 200, times: 1 });
  const late = getNotifications();
  await signInSomebody(server);
  await expect(late).rejects.toThrow('left');
});

test('only a session that the server has forgotten ends it, not an older token', async () => {
  const { userID, userWebApiToken } = await signInSomebody(server);
  server.revokeTokens({ user: userID, service: 'rest' });
  expect((await failureOf(getNotifications())).response?.status).toBe(500);
  expect(loggedOut).toHaveBeenCalledTimes(1);

  const late = getNotifications();
  setRestToken(`newer than ${userWebApiToken}`);
  await failureOf(late);
  expect(loggedOut).toHaveBeenCalledTimes(1);
});

test('a token refused while a new one is on its way ends nothing: the call goes out again', async () => {
  const { userID } = await signInSomebody(server);
  server.revokeTokens({ user: userID, service: 'rest' });
  server.disturb({ path: `${rest}token`, delay: 300, times: 1 });
  const renewal = renewSession();
  expect((await getNotifications()).data!.length).toBeGreaterThan(0);
  await renewal;
  expect(loggedOut).not.toHaveBeenCalled();
});

test('no answer and a refusal are told apart, and a time-out has words of its own', async () => {
  await signInSomebody(server);
  const path = `${rest}pushNotification/*`;
  server.disturb({ path, status: 503, times: 1 });
  expect((await failureOf(getNotifications())).noInternet).toBeUndefined();
  server.disturb({ path, noAnswer: true, times: 1 });
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  expect((await failureOf(getNotifications())).noInternet).toBe(true);
  expect(store.getState().modal.show).toBe(false);

  server.disturb({ path, delay: 500, times: 1 });
  const timeOut = await failureOf(restApi.get('pushNotification/Settings', { timeout: 50 }));
  expect(timeOut.noInternet).toBe(true);
  expect(failureText(timeOut)).toBe(language.networkTimeoutWarning);
});

describe('a SOAP session that has run out', () => {
  // Where they are written unescaped, the message breaks or the password changes.
  const password = ']]>&amp;<b>$&"\'ğ';

  test('is renewed unseen, once, and each call is sent again', async () => {
    const user = await signInSomebody(server, { password });
    server.expireTokens({ user: user.userID });
    await Promise.all([registerPushes(user, 'a]]>b'), registerPushes(user, 'a]]>b')]);
    expect(server.world.devices.get(user.userID)?.pushID).toBe('a]]>b');
    expect(soapCalls('CheckIfUserExists')).toHaveLength(2);
    const renewed = store.getState().loginInfo.data;
    expect(renewed?.userToken).not.toBe(user.userToken);
    expect(getRestToken()).toBe(renewed?.userWebApiToken);
  });

  test.each<Partial<Fault>>([
    { noAnswer: true },
    { status: 200, reply: '<html><body>Sign in to the hotel network</body></html>' },
  ])('is renewed, and the call that then meets %j has not arrived', async (fault) => {
    const user = await signInSomebody(server);
    server.expireTokens({ user: user.userID });
    server.disturb({ path: '/*', containing: '<CheckIfUserExists ', delay: 300 });
    const call = failureOf(registerPushes(user));
    await waitFor(() => expect(soapCalls('CheckIfUserExists')).toHaveLength(2));
    server.disturb({ path: '/*', containing: 'UpdateUserMobilPushID', ...fault });
    const silence = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    expect((await call).noInternet).toBe(true);
    silence.mockRestore();
  });

  test.each(['nobody', 'somebody else'])('fails its calls with the password of %s', async (who) => {
    const user = await signInSomebody(server);
    const other = server.world.addPerson({ password: 'another' });
    const encipher = encryptDataWithNativeEncryption;
    store.dispatch(
      who === 'nobody'
        ? setCridentials(null, null)
        : setCridentials(await encipher(other.userCode), await encipher(other.password)),
    );
    server.expireTokens({ user: user.userID });
    await expect(registerPushes(user)).rejects.toBe(sessionIsOver);
    expect(store.getState().loginInfo.data).toEqual(user);
  });

  test('ends without a password that helps, though the other service would renew it', async () => {
    const user = await signInSomebody(server);
    store.dispatch(setCridentials(null, null));
    server.expireTokens({ user: user.userID, service: 'soap' });
    // What every start sends would lock its user out if it were refused with each session.
    await expect(registerPushes(user)).rejects.toBe(sessionIsOver);
    expect(loggedOut).not.toHaveBeenCalled();
    const opening = videoCourseData.setCourseDataGetParam(1, '7-1', 1, user.userID, 1);
    await expect(opening).rejects.toBe(sessionIsOver);
    expect(loggedOut).toHaveBeenCalledTimes(1);
  });

  test('never sends a password that was typed for another company', async () => {
    const user = await signInSomebody(server);
    const { userCode, password } = store.getState().totalInfo;
    store.dispatch(setCridentials(userCode!, password!, 'https://elsewhere.test/'));
    server.expireTokens({ user: user.userID });
    const before = soapCalls('CheckIfUserExists').length;
    await expect(registerPushes(user)).rejects.toBe(sessionIsOver);
    expect(soapCalls('CheckIfUserExists')).toHaveLength(before);
  });

  test('signs nobody in who has meanwhile left', async () => {
    const user = await signInSomebody(server);
    server.expireTokens({ user: user.userID });
    server.disturb({ path: '/*', containing: 'CheckIfUserExists', delay: 200 });
    const call = registerPushes(user);
    setTimeout(() => store.dispatch(userLoggedOut()), 100);
    await expect(call).rejects.toBe(userHasLeft);
    expect(sessionOwner()).toBeUndefined();
  });
});

test('the query goes out encoded once, in its order, without what is empty', async () => {
  await signInSomebody(server);
  await failureOf(
    restApi.get('nowhere?keyword=&take=10&skip=null&name=R%26D%20?', {
      params: { take: 20, type: 'a&b%', order: null, list: undefined },
    }),
  );
  const { query } = server.arrived(`${rest}nowhere`)[0]!;
  expect(Object.entries(query)).toEqual([
    ['keyword', ''],
    ['take', '20'],
    ['name', 'R&D ?'],
    ['type', 'a&b%'],
  ]);
});

test.each([
  ['{"a":"გამარჯობა Բարեւ مرحبا 你好 “ğüş” – …"}', { a: 'გამარჯობა Բարեւ مرحبا 你好 “ğüş” – …' }],
  ['\ufeff{"a":"მ\u0001ა\u0000 👩‍🏫\t"}', { a: 'მა 👩‍🏫' }],
  ['1', 1],
  ['Kod gönderildi – 你好', 'Kod gönderildi – 你好'],
])('a body %j is read', (text, value) => expect(parseToObject(text)).toEqual(value));

test('a text that holds JSON is read once more', async () => {
  await signInSomebody(server);
  server.disturb({ path: `${rest}flag`, status: 200, reply: JSON.stringify('1') });
  expect((await restApi.get('flag')).data).toBe(1);
});

test('a request of a user who has left is told so, whoever comes next', async () => {
  await signInSomebody(server);
  store.dispatch(setLoginInfo(null));
  server.disturb({ path: `${rest}*`, status: 401 });
  expect((await failureOf(getNotifications())).response?.status).toBe(401);
  expect(server.arrived(`${rest}token`)).toEqual([]);
});
