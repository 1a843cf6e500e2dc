import { unitCompletetionTypes } from '@/core/enumerations';
import { editionConfig } from '@/core/edition';
import { store } from '@/core/store';
import { atMost } from '@/core/text';
import { getAiccIds, videoCourseData } from '@/net/courseData';
import { numberIn } from '@/net/courseDataText';
import {
  keepRunning,
  latestProgress,
  pendingProgress,
  reportProgress,
  trustServer,
} from '@/net/progressQueue';
import type { UnitRecord } from '@/net/records';
import { tellImplausibleTime } from './failures';
import type { Place } from './positions';
import {
  isImplausible,
  progressReport,
  scoreOf,
  wholeSeconds,
  type Trigger,
} from './videoProgress';
import { movedTo, playedTo, type WatchTime } from './watchTime';

const timeout = 4000;

/** Milliseconds after which a playing video's progress is kept and asked for again. */
const refreshing = 30_000;
/** Milliseconds for which the server's answer is relied on. */
const reliable = 45_000;

const isCompleted = ({ completionStatus }: UnitRecord): boolean =>
  completionStatus === unitCompletetionTypes.completed;

/** How far the user has got in one unit, between what is stored and what is reported. */
export class UnitProgress {
  readonly interactionId: string | null | undefined;
  private score: number;
  /** The server, or this device, knows that the user was through. */
  private wasCompleted = false;
  private askedAt = 0;
  /** When the server last told what it has. */
  private heardAt = 0;
  private watched: WatchTime = { seconds: 0, position: 0 };
  private reportedAt?: number;
  /** Seconds that the last report had no room for; below 0 it told too many. */
  private carried = 0;

  constructor(private record: UnitRecord) {
    const { unit } = this;
    this.interactionId = getAiccIds(unit.playUrl).interactionId;
    this.score = unit.score ?? 0;
    this.wasCompleted = isCompleted(unit);
  }

  get unit(): UnitRecord {
    return this.record;
  }
  /** The activity has been loaded again. */
  set unit(unit: UnitRecord) {
    if (!isCompleted(this.record)) this.wasCompleted ||= isCompleted(unit);
    this.record = unit;
  }

  get isCompleted(): boolean {
    return this.wasCompleted || this.score === 100;
  }

  private get blocksForward(): boolean {
    return Boolean(this.unit.course?.videoForwardBlocking);
  }
  /** Nobody may seek past what they have seen. */
  get isBlocked(): boolean {
    return this.blocksForward && !this.isCompleted;
  }

  private learn(status = '', score = ''): void {
    this.wasCompleted ||= status.trim() === 'C';
    this.score = Math.max(this.score, numberIn(score));
  }

  /** Where the user stopped, here or on another device, in seconds. */
  async read(): Promise<string | undefined> {
    this.askedAt = Date.now();
    const { unitID, course } = this.unit;
    const latest = latestProgress(unitID);
    const isDelivered = !pendingProgress(unitID);
    const { aicc_data: stored } = await videoCourseData.setCourseDataGetParam(
      unitID,
      this.interactionId ?? '',
      course?.courseType,
      store.getState().loginInfo.data?.userID ?? 0,
      editionConfig.appCode,
    );
    // What the server doesn't have yet is newer.
    const pending = pendingProgress(unitID);
    if (isDelivered) trustServer(unitID, latest, stored.date);
    this.heardAt = Date.now();
    if (stored.LESSON_STATUS) {
      // The unit's record may be older: a company can have the training repeated.
      this.wasCompleted = false;
      this.score = 0;
    }
    this.learn(stored.LESSON_STATUS, stored.SCORE);
    this.learn(pending?.lessonStatus, pending?.score);
    return pending?.lessonLocation ?? stored.LESSON_LOCATION;
  }

  /** For a video that plays without the server: it isn't waited for long. */
  async readNearby(): Promise<string | undefined> {
    const answer = this.read().catch(() => undefined);
    const stored = await atMost(timeout, answer);
    if (stored !== undefined) return stored;
    const latest = latestProgress(this.unit.unitID);
    this.learn(latest?.lessonStatus, latest?.score);
    return latest?.lessonLocation;
  }

  playedTo(position: number, rate: number): void {
    this.watched = playedTo(this.watched, position, rate);
  }
  movedTo(position: number): void {
    this.watched = movedTo(this.watched, position);
  }

  /** Now and then while it plays: the app may end without notice, and who leaves has no time to ask. */
  refresh(place: Place, trigger: Trigger): void {
    if (Date.now() - this.askedAt <= refreshing) return;
    const made = this.make(place, trigger);
    if (made) keepRunning({ ...made.report, asksFirst: true });
    this.read().catch(() => undefined);
  }

  /** Nothing has been watched or moved since the last report. */
  get isReported(): boolean {
    return this.watched.seconds === 0 && this.watched.position === this.reportedAt;
  }

  /** What there is to tell now; nothing without progress. */
  private make(place: Place, trigger: Trigger) {
    const { unit, interactionId, score, isCompleted, blocksForward } = this;
    const watchedSeconds = this.watched.seconds;
    if (!interactionId || !place.position || !place.furthest) return undefined;
    if (!place.duration && !watchedSeconds) return undefined;
    // Every report tells a second at least, but not one that only repeats the last.
    const toldSeconds = this.isReported
      ? 0
      : wholeSeconds(watchedSeconds, this.carried, trigger.isFloating);
    const progress = { ...place, score, isCompleted, blocksForward, watchedSeconds, toldSeconds };
    const report = {
      unitId: unit.unitID,
      interactionId,
      data: progressReport(progress, trigger),
      furthestWithin: blocksForward && !isCompleted ? place.duration : undefined,
      ownScore: scoreOf({ ...progress, score: 0 }),
      courseType: unit.course?.courseType,
    };
    return { progress, report };
  }

  /** Tells whether the server has it; nothing without progress. */
  report(place: Place, trigger: Trigger): Promise<boolean> | undefined {
    const made = this.make(place, trigger);
    if (!made) return undefined;
    const { progress, report } = made;
    const { watchedSeconds, toldSeconds } = progress;
    if (isImplausible(progress))
      tellImplausibleTime(this.unit, report.data.time, place.duration, trigger.isFloating);
    this.score = scoreOf(progress);
    this.carried = Math.max(-1, watchedSeconds + this.carried - toldSeconds);
    this.watched = { seconds: 0, position: this.watched.position };
    this.reportedAt = this.watched.position;
    return reportProgress({
      ...report,
      // Meanwhile it may have been finished elsewhere. Who can't ask any more does so at the next start.
      asksFirst: !trigger.isHasty || Date.now() - this.heardAt > reliable,
    });
  }
}
