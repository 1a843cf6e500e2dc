import type { LoginRecord } from '@/net/records';
import { savePutParamsToCach, setListOfFavorite } from './activity';
import { setExam } from './exam';
import { leaveBehind } from './leaveBehind';
import { ownerOf, setLoginInfo } from './loginInfo';
import type { Report } from './progressReports';
import { initialState, persistedSlices, type RootState } from './reducer';
import { changeMode } from './settings';
import { after } from './testing';
import { setCompanyCode, setCridentials } from './totalInfo';

const [last, next] = [7, 8].map((userID) => ({ companyUniqueName: 'acme', userID }) as LoginRecord);
const owner = ownerOf(last!);
const exam = {
  ...{ examCode: 80, remainingTime: 300, lastActiveQuestion: 1, examInitialData: '' },
  answers: { 1: { text: 'smoke' } },
};
const report = { owner, unitId: 3, is_UpdatedData: true } as Report;
const before = after([
  setLoginInfo(last!),
  changeMode(1),
  setCompanyCode('Acme'),
  setCridentials('name', 'secret'),
  setExam(exam),
  savePutParamsToCach(report),
  setListOfFavorite([{ id: 1 } as never]),
]);
const owners = Object.fromEntries(persistedSlices.map((name) => [name, owner]));
const start = (loginInfo: RootState['loginInfo'], others = owners) =>
  leaveBehind({
    state: { ...before, loginInfo },
    owners: { ...others, loginInfo: loginInfo.data ? ownerOf(loginInfo.data) : undefined },
  });

test.each([
  ['nobody', null],
  ['the next user', next!],
])('what a full disk has kept of who has left is not there for %s', (_, data) => {
  const state = start({ ...initialState.loginInfo, data });
  expect(state.loginInfo?.data).toBe(data);
  expect(state.settings).toEqual(before.settings);
  expect(state.totalInfo).toEqual({ companyCode: 'Acme' });
  expect(state.activity?.favoritedActivities).toEqual([]);
  // It waits until they are back.
  expect(Object.values(state.activity!.cachedPutParams.unitsList)).toEqual([report]);
  expect(state.exam).toMatchObject({ exams: {}, left: { [owner]: { 80: exam } } });
});

test('what is their own, or was there before anybody came, stays as it is', () => {
  expect(start(before.loginInfo)).toEqual(before);
  expect(start({ ...initialState.loginInfo, data: next! }, {})).toMatchObject({
    totalInfo: before.totalInfo,
    exam: before.exam,
  });
});

test('exams that waited for somebody are theirs, though only their sign-in found room', () => {
  const { exam: waiting } = start(initialState.loginInfo);
  const state = leaveBehind({ state: { loginInfo: before.loginInfo, exam: waiting }, owners: {} });
  expect(state.exam).toEqual({ exams: { 80: exam }, catchedToSend: [], left: {} });
});
