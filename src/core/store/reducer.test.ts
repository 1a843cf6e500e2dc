import * as activity from './activity';
import { deleteActivityAnnouncement, setActivityAnnouncements } from './activityAnnouncement';
import { setBottomMenuItems } from './bottomAndOtherMenuItems';
import { addToEnteredCompanyCodes } from './companyCode';
import * as customization from './customization';
import * as detach from './detachVideo';
import { setExam } from './exam';
import { setFirstLogin, setLoginInfo } from './loginInfo';
import { modals, show } from './modal';
import type { VideoReport } from './progressReports';
import { initialState, persistedSlices, rootReducer, userLoggedOut } from './reducer';
import * as log from './screenTimeLog';
import { changeMode } from './settings';
import type { Action } from './slice';
import { closeActiveTooltip, setOpen } from './tooltip';
import { setCompanyCode, setCridentials } from './totalInfo';
import { setApiUrl } from './url';
import { after } from './testing';

const download = {
  id: 5,
  state: 'FINISHED',
  percentage: 1,
  fileUri: 'a/b',
  fileName: 'b',
  fileContentType: 0,
  unit: { id: 1, unitID: 1, unitType: 0, activity: 1 },
} as const;

test('what changes nothing leaves the very same state', () => {
  const state = after([
    setActivityAnnouncements([{ id: 1 }]),
    setOpen({ key: 'a', isOpen: false }),
  ]);
  const idle: Action[] = [
    { type: 'UNKNOWN' },
    { type: 'toString' },
    deleteActivityAnnouncement(2),
    closeActiveTooltip(),
    log.pauseTimer(),
    log.continueTimer(),
    activity.forgetDownloadedItem(3),
    activity.delPutParamsFromCach({ id: 1, isPdf: true }),
  ];
  for (const action of idle) expect(rootReducer(state, action)).toBe(state);
});

test('a detached video shows until it is closed', () => {
  const video = {
    activity: { id: 1, title: '' },
    unit: { id: 2, unitID: 3, activity: 1, unitType: 0 as const },
    unitsArray: [],
    source: { uri: 'v', isStream: false, title: '' },
    playedTime: 3,
  };
  const playing = after([detach.setDetachVideo(video), detach.setDetachReadyForLogout(false)]);
  expect(playing.detachVideo).toMatchObject({ show: true, data: video });
  expect(after([detach.setDetachClosedInPipMode(true)], playing).detachVideo).toMatchObject({
    show: false,
    closedInPipMode: true,
    data: video,
  });
  expect(after([detach.clearDetachVideo()], playing).detachVideo).toEqual(initialState.detachVideo);
});

test('logout keeps what belongs to the device and forgets the user', () => {
  const before = after([
    changeMode(1),
    customization.setReCaptchaToken('token'),
    setApiUrl('https://a.example'),
    addToEnteredCompanyCodes('A'),
    log.setUserId('x'),
    log.setNotCompletedData({ startTime: 1, routeName: 'home' }),
    setCompanyCode('A'),
    setCridentials('user', 'secret'),
    setFirstLogin(false),
    setBottomMenuItems([{ Route: 'Other', ObjectID: 1 }]),
    activity.savePutParamsToCach({ owner: 'acme/7', unitId: 1 } as VideoReport),
    activity.setDownloadedState(download),
    show(modals.loading),
  ]);
  const { settings, customization: switches, url, companyCode, screenTimeLog } = before;
  const result = after([userLoggedOut()], before);
  expect(result).toEqual({
    ...initialState,
    settings,
    customization: switches,
    url,
    companyCode,
    screenTimeLog,
    totalInfo: { companyCode: 'A' },
  });
  expect(result.totalInfo).not.toHaveProperty('password');
});

test('a field that is new in a slice goes with its user, unless it is named', () => {
  const slices = Object.entries(initialState).map(([name, slice]) => [
    name,
    { ...slice, mine: 'secret' },
  ]);
  const state = Object.fromEntries(slices) as typeof initialState;
  expect(JSON.stringify(after([userLoggedOut()], state))).not.toContain('secret');
});

test('an exam under way waits for its user, unseen by others', () => {
  const user = (userID: number) =>
    setLoginInfo({ companyUniqueName: 'A', userID } as Parameters<typeof setLoginInfo>[0]);
  const begun = {
    ...{ examCode: 80, remainingTime: 300, lastActiveQuestion: 1, examInitialData: '' },
    answers: { 1: { text: 'smoke' } },
  };
  const next = after([user(1), setExam(begun), userLoggedOut(), user(2)]);
  expect(next.exam.exams).toEqual({});
  const back = after([userLoggedOut(), user(1)], next);
  expect(back.exam).toEqual({ exams: { 80: begun }, catchedToSend: [], left: {} });
});

test('four slices are not stored', () => {
  const stored = new Set<string>(persistedSlices);
  expect(Object.keys(initialState)).toHaveLength(25);
  expect(Object.keys(initialState).filter((name) => !stored.has(name))).toEqual([
    'modal',
    'coutdown',
    'tooltip',
    'generalDontPersist',
  ]);
});
