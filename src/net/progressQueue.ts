import { Platform } from 'react-native';
import { editionConfig } from '@/core/edition';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { delPutParamsFromCach, savePutParamsToCach, setPlaying } from '@/core/store/activity';
import {
  reportKey,
  type PdfReport,
  type Report,
  type Told,
  type VideoReport,
} from '@/core/store/progressReports';
import { without } from '@/core/store/slice';
import { holdTask, unlessHeldElsewhere } from '@/platform/commonTask';
import { onNetworkBack } from '@/platform/network';
import { pdfCourseData, videoCourseData } from './courseData';
import { numberIn } from './courseDataText';
import { lateDelivery } from './delivered';
import { asFailure } from './failure';
import { pagesIn } from './pdfDataText';
import { leftToTell, neverLower, told, toldBy, withOwnOf, withTime } from './progressReport';
import type { UnitProgressId, VideoPutParams } from './records';
import { onAnswered, sessionIsOver } from './rest';
import { Rests } from './rests';
import { refusedAnew } from './soapClient';

/*
 * The life of a report:
 *
 *   reportProgress ──► keepNext stores it, with what its unit still had to tell
 *                        ▼
 *                      send ──► compare, where the server may know more ──► put: has it arrived?
 *                        ▲                                                   │ no       │ yes
 *   tryEmptyCach, when the network is back or a REST call was answered ◄─────┘          ▼
 *                                     reportProgress answers true, or later lateDelivery tells
 *
 * Only its own user's session sends it. What a playing video has to tell is kept aside by
 * keepRunning, and becomes a report if the app ends before the player makes one.
 */

function reports() {
  const { unitsList, pdfList } = store.getState().activity.cachedPutParams;
  return Object.entries<Report>({ ...unitsList, ...pdfList });
}
const reportUnder = (key: string) => reports().find(([known]) => known === key)?.[1];
const isPending = <R extends Report>(report?: R): report is R =>
  Boolean(report?.is_UpdatedData) && report?.owner === sessionOwner();

/** Kept since the app started, and never sent. What an earlier run kept may have been. */
const unsent = new WeakSet<Report>();

function keep(report: Report): void {
  unsent.add(report);
  store.dispatch(savePutParamsToCach(report));
}

/** What the server has of a unit. */
async function askFor({ isPdf, unitId, interactionId, ...whose }: Report): Promise<Told> {
  const { courseType, userId, appCode } = whose;
  const address = [unitId, interactionId, courseType, userId, appCode, true] as const;
  if (isPdf) {
    const { parsed_aicc_data: stored } = await pdfCourseData.setCourseDataGetParam(...address);
    const { LESSON_STATUS, LESSON_LOCATION, SCORE, TIME } = stored.core ?? {};
    const pages = pagesIn(stored.objectives_status);
    return {
      ...told(LESSON_STATUS, LESSON_LOCATION, SCORE, TIME, stored.core_lesson?.date),
      pages,
    };
  }
  const { aicc_data: stored } = await videoCourseData.setCourseDataGetParam(...address);
  const { LESSON_STATUS, LESSON_LOCATION, SCORE, TIME, date } = stored;
  return told(LESSON_STATUS, String(numberIn(LESSON_LOCATION)), SCORE, TIME, date);
}

const mayHaveArrived = (report: Report): boolean =>
  !unsent.has(report) || Boolean(report.unanswered?.length);

/** Milliseconds that a report which could lower what the server has waits for a server that fails. */
const timeout = 24 * 60 * 60 * 1000;

const canWait = ({ asksFirst, keptAt }: Report): boolean =>
  Boolean(asksFirst) && Date.now() - keptAt < timeout;

/** Before anything is sent again: its answer may be all that was lost. */
async function compare(key: string, sent: Report): Promise<void> {
  const stored = await askFor(sent).catch((reason: unknown) => {
    const { noInternet, sessionHasEnded, response } = asFailure(reason);
    if (reason === refusedAnew || sessionHasEnded) throw reason;
    if (noInternet || (Number(response?.status) >= 500 && canWait(sent))) throw reason;
    // A server that can't tell gets it all.
    return undefined;
  });
  const latest = reportUnder(key);
  if (stored && isPending(latest)) keep(leftToTell(latest, stored));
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

/** What is refused though its user was signed in anew, or can't be: each attempt is in vain. */
let resting = new Rests();

async function post(key: string): Promise<boolean> {
  if (resting.has(key)) return false;
  try {
    const hasArrived = await compareAndPut(key);
    resting.end(key);
    return hasArrived;
  } catch (reason) {
    if (reason === refusedAnew || reason === sessionIsOver) resting.begin(key);
    throw reason;
  }
}

async function compareAndPut(key: string): Promise<boolean> {
  const known = reportUnder(key);
  if (isPending(known) && (known.asksFirst || mayHaveArrived(known))) await compare(key, known);
  const sent = reportUnder(key);
  // A later report, sent meanwhile, has told everything.
  if (!isPending(sent)) return true;
  unsent.delete(sent);
  if (!(await put(sent))) return false;
  const latest = reportUnder(key);
  if (latest === sent) {
    store.dispatch(savePutParamsToCach({ ...sent, unanswered: [], is_UpdatedData: false }));
  } else if (latest) {
    keep({ ...withTime(latest, -toldBy(sent).seconds), unanswered: [] });
  }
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

type Shared = 'unitId' | 'interactionId' | 'courseType' | 'asksFirst';
type VideoProgress = Pick<VideoReport, Shared | 'data' | 'furthestWithin' | 'ownScore'>;
type PdfProgress = Pick<PdfReport, Shared | 'data' | 'document' | 'ownPages'>;

/** Where a new report meets what is known of its unit, whether or not the server has that. */
function follow(report: Report, known?: Report): Report {
  if (!known) return report;
  // A document's reader has asked the server what counts.
  if (!isPending(known)) return report.isPdf ? report : neverLower(report, toldBy(known));
  const best = withOwnOf(neverLower(report, toldBy(known)), known);
  const { unanswered = [] } = known;
  return {
    ...withTime(best, toldBy(known).seconds),
    asksFirst: report.asksFirst || known.asksFirst,
    keptAt: known.keptAt,
    unanswered: unsent.has(known) ? unanswered : [...unanswered, toldBy(known)],
  };
}

type Progress = VideoProgress | (PdfProgress & { isPdf: true });

/** Nothing when nobody is signed in. */
function reportOf(progress: Progress): Report | undefined {
  const owner = sessionOwner();
  const userId = store.getState().loginInfo.data?.userID;
  if (!owner || userId === undefined) return undefined;
  const { appCode } = editionConfig;
  const whose = { owner, userId, appCode };
  return { ...progress, ...whose, keptAt: Date.now(), is_UpdatedData: true } as Report;
}

const playing = () => store.getState().activity.cachedPutParams.playing;

/** Takes the place of what was kept while it played. */
function keepNext(report: Report): void {
  const key = reportKey(report);
  const kept = playing();
  if (kept[key]) store.dispatch(setPlaying(without(kept, key)));
  keep(follow(report, reportUnder(key)));
}

/** The reports whose players can still make the next, in this session. */
let ownPlaying = new WeakSet<Report>();

/** In case that the app ends while the video plays. */
export function keepRunning(progress: VideoProgress): void {
  // Another page would send it, and a page tells by itself before it closes.
  if (Platform.OS === 'web') return;
  const report = reportOf(progress);
  if (!report || report.isPdf) return;
  ownPlaying.add(report);
  store.dispatch(setPlaying({ ...playing(), [reportKey(report)]: report }));
}

/** The app, or the session, ended before the player could report. */
function takeOverPlaying(): void {
  const owner = sessionOwner();
  if (!owner) {
    ownPlaying = new WeakSet();
    // The next session may be allowed what this one wasn't.
    resting = new Rests();
  }
  const left = Object.values(playing()).find(
    (kept) => kept.owner === owner && !ownPlaying.has(kept),
  );
  if (left) keepNext(left);
}

async function keepAndSend(progress: Progress): Promise<boolean> {
  const report = reportOf(progress);
  if (!report) return false;
  const key = reportKey(report);
  keepNext(report);
  const sent = send(key).catch(() => false);
  holdTask(taskOf(key), sent);
  return sent;
}

/** Keeps the report until its user's server has answered; tells whether it has done so at once. */
export const reportProgress = (progress: VideoProgress) => keepAndSend(progress);
export const reportPdfProgress = (progress: PdfProgress) =>
  keepAndSend({ ...progress, isPdf: true });

function latestReport(unitID: UnitProgressId): Report | undefined {
  const owner = sessionOwner();
  return owner ? reportUnder(reportKey({ owner, unitId: unitID })) : undefined;
}

/** What the server doesn't know yet of the progress in a video. */
export function pendingProgress(unitID: UnitProgressId): VideoPutParams | undefined {
  const report = latestReport(unitID);
  return isPending(report) && !report.isPdf ? report.data : undefined;
}

/** The last report on a video from this device. */
export function latestProgress(unitID: UnitProgressId): VideoPutParams | undefined {
  const report = latestReport(unitID);
  return report?.isPdf ? undefined : report?.data;
}

/**
 * The server's newest word on a video, asked for when `known` was the last report: whatever it had
 * then counts no more if the user begins anew, or went on elsewhere.
 */
export function trustServer(
  unitID: UnitProgressId,
  known: VideoPutParams | undefined,
  date?: string,
) {
  const report = latestReport(unitID);
  if (!report || report.isPdf || report.is_UpdatedData || report.data !== known) return;
  if (toldBy(report).date !== date?.trim())
    store.dispatch(delPutParamsFromCach({ id: reportKey(report) }));
}

/** The last report on a document from this device, which the server may not know yet. */
export function latestPdfProgress(unitID: UnitProgressId) {
  const report = latestReport(unitID);
  if (!report?.isPdf) return undefined;
  return { data: report.data, isPending: isPending(report), ownPages: report.ownPages };
}

/** Answers the units whose reports have arrived. */
async function sendPending(): Promise<UnitProgressId[]> {
  const delivered: UnitProgressId[] = [];
  for (const [key, report] of reports()) {
    if (!isPending(report) || sending.has(key)) continue;
    try {
      await unlessHeldElsewhere(taskOf(key), async () => {
        if (await send(key)) delivered.push(report.unitId);
      });
    } catch (reason) {
      // A refused report stays, and doesn't hold up the others.
      if (asFailure(reason).noInternet) break;
    }
  }
  return delivered;
}

let passing: Promise<void> | undefined;

/** Sends what waited for the network. */
function tryEmptyCach(): void {
  if (passing || !reports().some(([, report]) => isPending(report))) return;
  passing = sendPending().then((delivered) => {
    passing = undefined;
    if (delivered.length > 0) lateDelivery.tell(delivered);
  });
}

/** What was on its way before the network came back may still fail for the lack of it. */
async function sendAfterReturn(): Promise<void> {
  const underWay = [passing, ...sending.values()];
  tryEmptyCach();
  await Promise.allSettled(underWay);
  await passing;
  tryEmptyCach();
}

store.subscribe(takeOverPlaying);
onAnswered(tryEmptyCach);
onNetworkBack(() => void sendAfterReturn());
