import type { ActivityState } from './activity';
import type { ExamState } from './exam';
import { ownerOf } from './loginInfo';
import { reportKey, type Report } from './progressReports';
import type { RootState } from './reducer';

type Rename = (owner: string) => string;

const renameReports = <R extends Report>(reports: Record<string, R> = {}, rename: Rename) =>
  Object.fromEntries(
    Object.entries(reports).map(([key, report]) => {
      if (!report.owner) return [key, report];
      const renamed = { ...report, owner: rename(report.owner) };
      return [reportKey(renamed), renamed];
    }),
  );

const renameActivity = (activity: ActivityState, rename: Rename): ActivityState => ({
  ...activity,
  cachedPutParams: {
    ...activity.cachedPutParams,
    unitsList: renameReports(activity.cachedPutParams.unitsList, rename),
    pdfList: renameReports(activity.cachedPutParams.pdfList, rename),
  },
});

const renameExam = (exam: ExamState, rename: Rename): ExamState => ({
  ...exam,
  catchedToSend: exam.catchedToSend.map((request) =>
    request.owner ? { ...request, owner: rename(request.owner) } : request,
  ),
  left:
    exam.left &&
    Object.fromEntries(Object.entries(exam.left).map(([owner, exams]) => [rename(owner), exams])),
});

/**
 * Earlier versions named a user without the address of their service. What waits for the people of
 * the company that this device is at would otherwise never be sent.
 */
export function adoptOwners(state: Partial<RootState>): Partial<RootState> {
  const { url, loginInfo, totalInfo, activity, exam } = state;
  const soapAddress = url?.soapServiceUrl;
  if (!soapAddress) return state;
  const user = loginInfo?.data;
  const old = user && !user.soapAddress ? user : undefined;
  const company = totalInfo?.companyCode?.toLowerCase();
  const isHere = (owner: string) =>
    !owner.includes('://') &&
    ((old && owner === ownerOf(old)) || owner.toLowerCase().split('/')[0] === company);
  const rename: Rename = (owner) => (isHere(owner) ? `${owner}/${soapAddress}` : owner);
  return {
    ...state,
    ...(activity && { activity: renameActivity(activity, rename) }),
    ...(exam && { exam: renameExam(exam, rename) }),
    ...(old && { loginInfo: { ...loginInfo!, data: { ...old, soapAddress } } }),
    ...(old && totalInfo && { totalInfo: { ...totalInfo, credentialsFor: soapAddress } }),
  };
}
