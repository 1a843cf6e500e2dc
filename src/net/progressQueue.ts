import { editionConfig } from '@/core/edition';
import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { reportKey, savePutParamsToCach, type CachedReport } from '@/core/store/activity';
import { millisecondsToHHMMSS } from '@/core/text';
import { holdTask, unlessHeldElsewhere } from '@/platform/commonTask';
import { onNetworkBack } from '@/platform/network';
import { pdfCourseData, videoCourseData } from './courseData';
import type { VideoPutParams } from './courseDataText';
import { asFailure } from './failure';
import type { PdfPutParams } from './pdfDataText';
import { onAnswered } from './rest';

/** The latest report of a unit. It stays after the server has it. */
interface ReportOf<Data> extends CachedReport {
  unitId: number;
  interactionId: string;
  data: Data;
  courseType?: number;
  userId: number;
  appCode: number;
  /** The server has not answered it yet. */
  is_UpdatedData: boolean;
}
type VideoReport = ReportOf<VideoPutParams> & { isPdf?: undefined };
type PdfReport = ReportOf<PdfPutParams> & { isPdf: true };
type Report = VideoReport | PdfReport;

function reports() {
  const { unitsList, pdfList } = store.getState().activity.cachedPutParams;
  return Object.entries({ ...unitsList, ...pdfList }) as [string, Report][];
}
const reportUnder = (key: string) => reports().find(([known]) => known === key)?.[1];
const isPending = <R extends Report>(report?: R): report is R =>
  Boolean(report?.is_UpdatedData) && report?.owner === sessionOwner();

function secondsOf(report: Report): number {
  const time = report.isPdf ? report.data.core.time : report.data.time;
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number.parseFloat);
  return hours * 3600 + minutes * 60 + seconds;
}

/** The server adds the times up: what a replaced report told of must not be lost, nor told twice. */
function withTime(report: Report, change: number): Report {
  const time = millisecondsToHHMMSS((secondsOf(report) + change) * 1000);
  if (!report.isPdf) return { ...report, data: { ...report.data, time: `${time}\r\n` } };
  return { ...report, data: { ...report.data, core: { ...report.data.core, time } } };
}

async function put(report: Report): Promise<boolean> {
  const { unitId, interactionId, courseType, userId, appCode } = report;
  const whose = [courseType, userId, appCode] as const;
  if (report.isPdf)
    return pdfCourseData.setCourseDataPutParam(report.data, unitId, interactionId, ...whose);
  const reply = await videoCourseData.setCourseDataPutParam(
    unitId,
    interactionId,
    report.data,
    ...whose,
  );
  return reply.status === 200;
}

async function post(key: string): Promise<boolean> {
  const sent = reportUnder(key);
  // A later report, sent meanwhile, has told everything.
  if (!isPending(sent)) return true;
  if (!(await put(sent))) return false;
  const latest = reportUnder(key);
  if (latest === sent) store.dispatch(savePutParamsToCach({ ...sent, is_UpdatedData: false }));
  else if (latest) store.dispatch(savePutParamsToCach(withTime(latest, -secondsOf(sent))));
  return true;
}

/** One request a unit at a time, so that the latest is also the last to arrive. */
const sending = new Map<string, Promise<boolean>>();

function send(key: string): Promise<boolean> {
  const before = sending.get(key)?.catch(() => false);
  const turn = (before ? before.then(() => post(key)) : post(key)).finally(() => {
    if (sending.get(key) === turn) sending.delete(key);
  });
  sending.set(key, turn);
  return turn;
}

/** Two pages of a browser know of the same reports; the time of one must not be told twice. */
const taskOf = (key: string) => `progress ${key}`;

type ProgressIn<R extends Report> = Pick<
  R,
  'unitId' | 'interactionId' | 'data' | 'courseType' | 'isPdf'
>;

async function keepAndSend(
  progress: ProgressIn<VideoReport> | ProgressIn<PdfReport>,
): Promise<boolean> {
  const owner = sessionOwner();
  const userId = store.getState().loginInfo.data?.userID;
  if (!owner || userId === undefined) return false;
  const key = reportKey({ owner, unitId: progress.unitId });
  const waiting = reportUnder(key);
  const { appCode } = editionConfig;
  const report = { ...progress, owner, userId, appCode, is_UpdatedData: true } as Report;
  store.dispatch(
    savePutParamsToCach(isPending(waiting) ? withTime(report, secondsOf(waiting)) : report),
  );
  const sent = send(key).catch(() => false);
  holdTask(taskOf(key), sent);
  return sent;
}

/** Keeps the report until its user's server has answered; tells whether it has done so at once. */
export const reportProgress = (progress: ProgressIn<VideoReport>) => keepAndSend(progress);
export const reportPdfProgress = (progress: Omit<ProgressIn<PdfReport>, 'isPdf'>) =>
  keepAndSend({ ...progress, isPdf: true });

function latestReport(unitId: number): Report | undefined {
  const owner = sessionOwner();
  return owner ? reportUnder(reportKey({ owner, unitId })) : undefined;
}

/** What the server doesn't know yet of the progress in a video. */
export function pendingProgress(unitId: number): VideoPutParams | undefined {
  const report = latestReport(unitId);
  return isPending(report) && !report.isPdf ? report.data : undefined;
}

/** The last report on a video from this device. */
export function latestProgress(unitId: number): VideoPutParams | undefined {
  const report = latestReport(unitId);
  return report?.isPdf ? undefined : report?.data;
}

/** The last report on a document from this device, which the server may not know yet. */
export function latestPdfProgress(unitId: number) {
  const report = latestReport(unitId);
  return report?.isPdf ? { data: report.data, isPending: isPending(report) } : undefined;
}

async function sendPending(): Promise<void> {
  for (const [key, report] of reports()) {
    if (!isPending(report) || sending.has(key)) continue;
    try {
      await unlessHeldElsewhere(taskOf(key), async () => void (await send(key)));
    } catch (reason) {
      // A refused one stays, and doesn't hold up the others.
      if (asFailure(reason).noInternet) return;
    }
  }
}

let isPassing = false;

/** Sends what waited for the network. */
export function tryEmptyCach(): void {
  if (isPassing || !reports().some(([, report]) => isPending(report))) return;
  isPassing = true;
  void sendPending().finally(() => {
    isPassing = false;
  });
}

onAnswered(tryEmptyCach);
onNetworkBack(tryEmptyCach);
