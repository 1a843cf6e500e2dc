import type { CurrentUserRecord, LoginRecord } from '@/net/records';
import { setLoginInfo } from './loginInfo';
import { setLists } from './objectLists';
import { userLoggedOut } from './reducer';
import * as log from './screenTimeLog';
import { after } from './testing';
import { setUserInfo } from './userInfo';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 5, 9, 0, 0) }));
afterEach(() => jest.useRealTimers());

test('the lists and the user know when they were loaded', () => {
  const now = Date.now();
  const user = { id: 1, PhotoURL: '', isAdmin: false, isManager: false } as CurrentUserRecord;
  const loaded = after([setLists([]), setUserInfo({ user, badges: [1] })]);
  expect(loaded.userInfo.user).toEqual({ ...user, timestamp: now });
  jest.advanceTimersByTime(1000);
  expect(after([setLists([], true)], loaded).objectLists.updateTime).toBe(now);
  expect(after([setLists([])], loaded).objectLists.updateTime).toBe(now + 1000);
});

const start = (routeName: string) => log.setNotCompletedData({ startTime: Date.now(), routeName });

test('screen time runs, pauses and goes on', () => {
  let state = after([log.setUserId('u1'), start('home')]);
  jest.advanceTimersByTime(5900);
  state = after([log.pauseTimer(), log.pauseTimer()], state);
  expect(state.screenTimeLog).toEqual({
    userEncId: 'u1',
    data: [
      {
        UserEncID: 'u1',
        RouteName: 'home',
        TotalSeconds: 5,
        LeaveTime: '2026-01-05 09:00:05',
      },
    ],
    notCompletedData: null,
    pausedScreen: 'home',
  });
  jest.advanceTimersByTime(60_000);
  state = after([log.continueTimer()], state);
  jest.advanceTimersByTime(725_000);
  state = after([start('search')], state);
  jest.setSystemTime(Date.now() - 3000);
  state = after([log.setNotCompletedData({ startTime: null, routeName: null })], state);
  expect(state.screenTimeLog).toMatchObject({ notCompletedData: null, pausedScreen: null });
  expect(state.screenTimeLog.data.map((e) => [e.RouteName, e.TotalSeconds])).toEqual([
    ['home', 5],
    ['home', 600],
    ['search', 0],
  ]);
});

test('an entry from elsewhere gets the user, unless it names one', () => {
  const entry = { RouteName: 'activity_detail', TotalSeconds: 95, LeaveTime: '' };
  const { data } = after([
    log.setUserId('u1'),
    log.addLogItemInTimer(entry),
    log.addLogItemInTimer({ ...entry, UserEncID: 'u0' }),
  ]).screenTimeLog;
  expect(data.map((e) => e.UserEncID)).toEqual(['u1', 'u0']);
});

test('the time on screens is told to no other company', () => {
  const at = (soapAddress: string) =>
    setLoginInfo({ companyUniqueName: 'acme', userID: 7, soapAddress } as LoginRecord);
  const here = at('https://acme.test/service.asmx');
  const entry = { LeaveTime: '', TotalSeconds: 5, RouteName: 'Home' };
  const counted = after([here, log.addLogItemInTimer(entry), userLoggedOut(), here]);
  expect(counted.screenTimeLog.data).toHaveLength(1);
  const elsewhere = at('https://other.test/');
  expect(after([userLoggedOut(), elsewhere], counted).screenTimeLog.data).toEqual([]);
});
