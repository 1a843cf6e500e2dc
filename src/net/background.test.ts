import { AxiosError, type AxiosRequestConfig } from 'axios';
import { getAwards } from '@/core/session/awards';
import { initNotificationBadge } from '@/core/session/notificationBadge';
import { perform } from '@/core/session/ask';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { getApiUrl, getCustomizationBeforeLogin, updateUserMobileAppVersion } from './accounts';
import { likeObject } from './activities';
import { getTextTemplates, postNotification } from './notifications';
import type { LoginRecord } from './records';
import { restApi } from './rest';
import { soapApi } from './soapClient';
import { sendClickUserLog, sendScreenTimeLog } from './usageLogs';

const complaint = { func: async () => false, id: 1 };
const shown = () => store.getState().modal.modalType;

let asked: number;
beforeEach(() => {
  asked = 0;
  const adapter = async (config: AxiosRequestConfig) => {
    asked++;
    throw new AxiosError('timeout exceeded', 'ECONNABORTED', config as never, {});
  };
  restApi.defaults.adapter = soapApi.defaults.adapter = adapter;
  store.dispatch(show(modals.complaint, complaint));
});

/** Also those that tell nobody have failed by then. */
const settle = () => new Promise((done) => setTimeout(done, 20));

test.each<[string, () => unknown]>([
  ['the log of a click', () => sendClickUserLog({ ObjectID: 1 })],
  ['the log of the time on a screen', () => sendScreenTimeLog([])],
  ['the reload of the notifications', initNotificationBadge],
  ['the report of a pressed push', () => postNotification(7)],
  ['the look for awards', getAwards],
  ['a like', () => likeObject(1).catch(() => undefined)],
  ["the company's address", () => getApiUrl().catch(() => undefined)],
  ["the company's switches", () => getCustomizationBeforeLogin().catch(() => undefined)],
  ['the texts', () => getTextTemplates().catch(() => undefined)],
  ["the app's version", () => updateUserMobileAppVersion('1.0', { userID: 1 } as LoginRecord)],
])('%s that times out leaves the dialog in which somebody types', async (_, call) => {
  await call();
  await settle();
  expect(asked).toBeGreaterThan(0);
  expect(shown()).toBe(18);
});

test('a time-out of what somebody waits for is told', async () => {
  await perform(() => getTextTemplates());
  const { modalType, data } = store.getState().modal;
  expect([modalType, data]).toEqual([2, { text: language.networkTimeoutWarning }]);
});
