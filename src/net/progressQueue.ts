import { editionConfig } from '@/core/edition';
import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { reportKey, savePutParamsToCach, type CachedReport } from '@/core/store/activity';
import { millisecondsToHHMMSS } from '@/core/text';
import { onNetworkBack } from '@/platform/network';
import { videoCourseData } from './courseData';
import type { VideoPutParams } from './courseDataText';
import { asFailure } from './failure';
import { onAnswered } from './rest';

/** The latest report of a video unit. It stays after the server has it. */
interface VideoReport extends CachedReport {
  unitId: number;
  interactionId: string;
  data: VideoPutParams;
  courseType?: number;
  userId: number;
  appCode: number;
  /** The server has not answered it yet. */
  is_UpdatedData: boolean;
}

const reports = () =>
  Object.entries(store.getState().activity.cachedPutParams.unitsList ?? {}) as [
    string,
    VideoReport,
  ][];
const reportUnder = (key: string) => reports().find(([known]) => known === key)?.[1];
const isPending = (report?: VideoReport): report is VideoReport =>
  Boolean(report?.is_UpdatedData) && report?.owner === sessionOwner();

const secondsOf = ({ time }: VideoPutParams): number => {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number.parseFloat);
  return hours * 3600 + minutes * 60 + seconds;
};

/** The server adds the times up: what a replaced report told of must not be lost, nor told twice. */
const withTime = (data: VideoPutParams, change: number): VideoPutParams => ({
  ...data,
  time: `${millisecondsToHHMMSS((secondsOf(data) + change) * 1000)}\r\n`,
});

async function post(key: string): Promise<boolean> {
  const sent = reportUnder(key);
  // A later report, sent meanwhile, has told everything.
  if (!isPending(sent)) return true;
  const { unitId, interactionId, data, courseType, userId, appCode } = sent;
  const reply = await videoCourseData.setCourseDataPutParam(
    unitId,
    interactionId,
    data,
    courseType,
    userId,
    appCode,
  );
  if (reply.status !== 200) return false;
  const latest = reportUnder(key);
  if (latest === sent) store.dispatch(savePutParamsToCach({ ...sent, is_UpdatedData: false }));
  else if (latest)
    store.dispatch(
      savePutParamsToCach({ ...latest, data: withTime(latest.data, -secondsOf(data)) }),
    );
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

type Progress = Pick<VideoReport, 'unitId' | 'interactionId' | 'data' | 'courseType'>;

/** Keeps the report until its user's server has answered; tells whether it has done so at once. */
export async function reportProgress(progress: Progress): Promise<boolean> {
  const owner = sessionOwner();
  const userId = store.getState().loginInfo.data?.userID;
  if (!owner || userId === undefined) return false;
  const key = reportKey({ owner, unitId: progress.unitId });
  const waiting = reportUnder(key);
  const data = isPending(waiting)
    ? withTime(progress.data, secondsOf(waiting.data))
    : progress.data;
  const { appCode } = editionConfig;
  store.dispatch(
    savePutParamsToCach({ ...progress, data, owner, userId, appCode, is_UpdatedData: true }),
  );
  return send(key).catch(() => false);
}

/** What the server doesn't know yet of the progress in a unit. */
export function pendingProgress(unitId: number): VideoPutParams | undefined {
  const owner = sessionOwner();
  const report = owner ? reportUnder(reportKey({ owner, unitId })) : undefined;
  return isPending(report) ? report.data : undefined;
}

async function sendPending(): Promise<void> {
  for (const [key, report] of reports()) {
    if (!isPending(report) || sending.has(key)) continue;
    try {
      await send(key);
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
