import type { LoginRecord } from '@/net/records';
import { adoptOwners } from './adoptOwners';
import { savePutParamsToCach } from './activity';
import { setCatched } from './exam';
import type { Report } from './progressReports';
import { ownerOf, setLoginInfo } from './loginInfo';
import { userLoggedOut } from './reducer';
import { addLogItemInTimer } from './screenTimeLog';
import { after } from './testing';
import { setCompanyCode, setCridentials } from './totalInfo';
import { setSoapServiceUrl } from './url';

const service = 'https://acme.test/service.asmx';
const user = { companyUniqueName: 'acme', userID: 7 } as LoginRecord;
const waiting = [
  setSoapServiceUrl(service),
  setCompanyCode('Acme'),
  setCridentials('name', 'secret'),
  setLoginInfo(user),
  savePutParamsToCach({ owner: 'acme/7', unitId: 3, is_UpdatedData: true } as Report),
  savePutParamsToCach({ owner: 'other/7', unitId: 3, is_UpdatedData: true } as Report),
  setCatched({ url: 'FinishExam', data: '{}', owner: 'acme/7' }),
];

test.each([
  ['who is signed in', waiting],
  ['who has signed out', [...waiting, userLoggedOut()]],
])('what an earlier version kept for %s is still theirs', (_, actions) => {
  const state = after(actions);
  const adopted = { ...state, ...adoptOwners(state) };
  const owner = ownerOf({ ...user, soapAddress: service });
  expect(Object.entries(adopted.activity.cachedPutParams.unitsList!)).toEqual([
    [`${owner}/3`, { owner, unitId: 3, is_UpdatedData: true }],
    // Who knows where that company is?
    ['other/7/3', { owner: 'other/7', unitId: 3, is_UpdatedData: true }],
  ]);
  expect(adopted.exam.catchedToSend[0]!.owner).toBe(owner);
  if (state.loginInfo.data) {
    expect(ownerOf(adopted.loginInfo.data!)).toBe(owner);
    expect(adopted.totalInfo.credentialsFor).toBe(service);
  }
  expect(adoptOwners(adopted)).toEqual(adopted);
});

test('the time on screens is told to no other company', () => {
  const entry = { LeaveTime: '', TotalSeconds: 5, RouteName: 'Home' };
  const here = setLoginInfo({ ...user, soapAddress: service });
  const elsewhere = setLoginInfo({ ...user, soapAddress: 'https://other.test/' });
  const counted = after([here, addLogItemInTimer(entry), userLoggedOut(), here]);
  expect(counted.screenTimeLog.data).toHaveLength(1);
  expect(after([userLoggedOut(), elsewhere], counted).screenTimeLog.data).toEqual([]);
});
