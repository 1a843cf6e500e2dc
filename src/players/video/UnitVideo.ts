import { Platform } from 'react-native';
import { createListeners } from '@/core/listeners';
import { NavigationService } from '@/core/navigation';
import { followUnit } from '@/core/navigation/followUnit';
import { freshVideoToken, handleVideoToken } from '@/net/hostedVideo';
import type { PlayingVideo } from '@/core/store/detachVideo';
import type { UnitRecord } from '@/net/records';
import { Soon } from '@/platform/timers';
import type { VideoSource } from '@/platform/video';
import { tellFailure } from './failures';
import type { TakeVideo, VideoHost } from './host';
import { Playhead } from './Playhead';
import * as positions from './positions';
import { triggers, type Trigger, type TriggerName } from './videoProgress';
import { loadVideo, storedVideo } from './source';
import { playsSequentially, isVideoRateChangeable } from '@/core/rules/switches';
import { UnitProgress } from './UnitProgress';
import { unprepared, type VideoState } from './videoState';

/*
 * What follows a video on its activity's screen:
 *
 *   onEnd ──► report: has the server got it? ── no answer, or refused ──► endWaits
 *                      │ yes                                                 │ progressQueue.ts
 *                      ▼                                                     ▼ sends it again
 *   useActivityDetail.ts loads the activity, until it comes ◄────────── lateDelivery
 *                      ▼
 *   completionChain.ts waits for dialogs and held screens: a survey? ── yes ──► nothing follows
 *                      │ no: moveOn
 *                      ▼
 *   useSequentialPlay.ts: what is next? ── a video ──► prepare and start, or fail
 *                      └ a locked or another unit ──► is only selected
 *
 * Nothing follows where playsSequentially says no, once the user has chosen another unit, replayed
 * this one or left, or when another screen is in front at a late delivery. While a video plays, what
 * follows is kept for a later load. While the app is away only a video follows, and isBetween keeps
 * the phone's player for it.
 * The floating window goes on by playlist.ts: it waits for the report only before a locked video.
 */

/** Milliseconds that a silent server has to begin with the video. */
const timeout = 30_000;

/** Milliseconds after which a pause is more than a slip of the finger. */
const pauseCounts = 500;

/** Plays one unit after another, between the user, the device and the servers. */
export class UnitVideo {
  state: VideoState = { ...unprepared, playsOutside: false, isBetween: false };
  progress: UnitProgress;
  private readonly playhead = new Playhead(this);
  /** Where to go on as soon as the video is loaded. */
  private resumeAt?: string;
  private isLoaded = false;
  /** Nobody sees it any more: what comes late changes nothing. */
  private isClosed = false;
  private silence?: ReturnType<typeof setTimeout>;
  private readonly settling = new Soon(pauseCounts);
  /** Ends the wait between two videos, whatever keeps the next from coming. */
  private readonly patience = new Soon(timeout);
  /** A video that starts by itself has been told where to go on, or has failed. */
  private starting?: Promise<void>;
  /** It was playing when it failed, or was about to by itself: so it may also go on. */
  private goesOn = false;
  private isFailureTold = false;
  /** A pause was reported; the activity is loaded again when the user leaves. */
  private owesReload = false;
  /** Plays the video in place of the player. */
  private page?: string;
  private readonly listeners = createListeners();

  constructor(
    private host: VideoHost,
    private readonly isSeen = () => true,
  ) {
    this.progress = new UnitProgress(host.unit);
  }

  readonly subscribe = this.listeners.subscribe;
  readonly read = () => this.state;
  readonly attach = this.playhead.attach;

  set(change: Partial<VideoState>): void {
    this.state = { ...this.state, ...change };
    this.listeners.tell();
  }

  /** What the activity screen says now: the same unit may have been completed meanwhile. */
  follow(host: VideoHost): void {
    this.host = host;
    if (host.unit.id === this.progress.unit.id) this.progress.unit = host.unit;
  }

  private get isStarted(): boolean {
    return this.state.stage === 'started';
  }

  get isBlocked(): boolean {
    return !this.host.fileUri && this.progress.isBlocked;
  }

  get rate(): number {
    const rate = isVideoRateChangeable() ? this.host.rate : 1;
    return positions.rateAt(rate, this.state, this.state.stage === 'ended');
  }

  private give(source: VideoSource): void {
    this.set({ source });
    this.awaitVideo();
  }

  /** Some browsers load nothing before the user starts it: until then it may take its time. */
  private awaitVideo(): void {
    clearTimeout(this.silence);
    if (!this.isStarted || !this.state.source || this.isLoaded) return;
    const tell = () => this.fail(new Error('The video never came.'), 'Video');
    this.silence = setTimeout(tell, timeout);
  }

  private setBetween(isBetween: boolean): void {
    if (isBetween) this.patience.begin(() => this.setBetween(false));
    else this.patience.cancel();
    this.set({ isBetween });
  }

  /** Makes the unit ready in place of the one before. */
  prepare(unit: UnitRecord): void {
    const isOther = unit.id !== this.progress.unit.id;
    if (isOther && (this.isStarted || !this.progress.isReported)) void this.report('otherVideo');
    const progress = new UnitProgress(unit);
    this.progress = progress;
    this.resumeAt = undefined;
    this.isLoaded = false;
    this.isClosed = false;
    this.isFailureTold = false;
    this.page = undefined;
    clearTimeout(this.silence);
    this.set(unprepared);
    const { floating, autoStart } = this.host;
    this.goesOn = Boolean(autoStart && progress.interactionId);
    this.setBetween(this.state.isBetween && this.goesOn);
    if (!progress.interactionId) {
      const step = floating ? 'DetachVideoStart' : 'prepareVideo';
      return this.fail('interactionId does not exist', step);
    }
    if (floating?.from) return this.takeOver(floating.from);
    if (playsSequentially()) this.host.handleSequentialUnits?.();
    void this.load();
    if (autoStart) this.starting = this.start();
  }

  /** Goes on in the middle of the video, from where another player got it. */
  private takeOver({ source, playedTime: position, furthest }: PlayingVideo): void {
    this.resumeAt = '';
    this.set({ position, furthest, stage: 'started' });
    if (freshVideoToken()) this.give(source);
    else void this.load();
    // The place is known; the score that the server has may be better than the unit's.
    this.progress.read().catch(() => undefined);
  }

  /**
   * What plays, to go on elsewhere from the very same moment; here it stops. What the network has
   * stopped is loaded anew there.
   */
  readonly take: TakeVideo = () => {
    const { source, paused, hasPlayed, hasFailed } = this.state;
    if (hasFailed && this.goesOn) return { unit: this.progress.unit, rate: this.host.rate };
    const { position } = this.playhead;
    if (!source || !this.isStarted || paused || !hasPlayed || position === undefined)
      return undefined;
    this.playhead.reach(position);
    this.pause(true);
    const { position: playedTime, furthest } = this.state;
    return { unit: this.progress.unit, source, playedTime, furthest, rate: this.host.rate };
  };

  private async load(): Promise<void> {
    const { progress } = this;
    const { fileUri } = this.host;
    if (fileUri) return this.give(storedVideo(progress.unit, fileUri));
    const isOver = () => this.isClosed || progress !== this.progress;
    let step = 'getVideoToken';
    try {
      await handleVideoToken();
      step = 'getVideoInfoV2';
      const { source, page, subtitles } = await loadVideo(progress.unit);
      if (isOver()) return;
      if (!source && this.host.floating) return this.host.floating.goOn(Promise.resolve(false));
      if (!source) {
        if (!page) throw new Error('The video has no address.');
        this.page = page;
        return this.openPage(page);
      }
      if (this.state.isBetween) {
        // The player would begin it at once, before the place to go on from is known.
        await this.starting;
        if (isOver() || this.state.hasFailed) return;
      }
      this.give(source);
      const found = await subtitles;
      if (found && !isOver()) this.set({ tracks: found.tracks, track: found.initial });
    } catch (reason) {
      if (!isOver()) this.fail(reason, step);
    }
  }

  private openPage(playUrl: string): void {
    const { unit } = this.progress;
    this.set({ stage: 'waiting', paused: true });
    this.setBetween(false);
    // Whoever has gone on to another page opens it when they are back.
    if (!this.isSeen()) return;
    void NavigationService.navigate('InteractiveWebView', {
      title: unit.course?.title ?? '',
      playUrl,
      onGoBack: () => void this.host.getActivityDetail(unit.activity).catch(() => undefined),
    });
  }

  private fail(reason: unknown, step: string): void {
    if (this.isClosed) return;
    const { hasPlayed, paused } = this.state;
    if (hasPlayed) this.goesOn = !paused;
    // The next start loads the video again and goes on from here.
    this.isLoaded = false;
    clearTimeout(this.silence);
    this.set({
      source: undefined,
      hasPlayed: false,
      hasFailed: true,
      stage: 'waiting',
      paused: true,
    });
    this.setBetween(false);
    if (!this.isFailureTold) tellFailure(reason, step, this.progress.unit, this.isSeen());
  }

  /** By itself: the user has been told of the failure, and isn't each time. */
  readonly tryAgain = (): void => {
    if (!this.goesOn) return;
    this.isFailureTold = true;
    void this.start();
  };

  /** The user, or the end of the video before, starts it where they once stopped. */
  readonly start = async (): Promise<void> => {
    const { progress } = this;
    if (!progress.interactionId) return this.prepare(progress.unit);
    if (this.page) return this.openPage(this.page);
    if (this.state.stage !== 'waiting') return;
    const { hasFailed } = this.state;
    this.set({ stage: 'started', isStarting: true, hasFailed: false });
    if (hasFailed) void this.load();
    this.awaitVideo();
    try {
      const stored = await (this.host.fileUri ? progress.readNearby() : progress.read());
      if (progress !== this.progress || !this.isStarted) return;
      this.resumeAt = stored ?? '';
      this.resume();
    } catch (reason) {
      if (progress === this.progress && this.isStarted) this.fail(reason, 'prepareSession');
    }
  };

  private cancelStart(): void {
    this.resumeAt = undefined;
    this.set({ stage: 'waiting', paused: true, isStarting: false });
    this.awaitVideo();
  }

  /** Waits for both: where to go on, and how long the video is. */
  private resume(): void {
    if (this.resumeAt === undefined || !this.isLoaded) return;
    const { isCompleted } = this.progress;
    const position =
      this.state.position ||
      positions.resumePosition(this.resumeAt, this.state.duration, isCompleted);
    this.resumeAt = undefined;
    if (position) this.playhead.moveTo(position);
    this.pause(false);
    this.setBetween(false);
  }

  private pause(paused: boolean): void {
    this.playhead.restartClock();
    this.set({ paused, isStarting: false });
    this.settling.cancel();
    if (paused) this.settling.begin(() => this.settle());
  }

  /** Told now, with time to ask what the server has: a page that closes later has nothing to add. */
  private settle(): void {
    if (!this.isStarted || !this.state.paused || this.progress.isReported) return;
    this.owesReload = true;
    void this.report('paused');
  }

  // What the device tells.

  readonly onLoad = (duration: number): void => {
    this.isLoaded = true;
    this.isFailureTold = false;
    clearTimeout(this.silence);
    this.onDuration(duration);
    this.resume();
  };

  /** Some videos tell their length only at their end, and streams may grow. */
  readonly onDuration = (told: number): void => {
    const duration = Number.isFinite(told) ? told : 0;
    this.set({ duration });
    const { position, hasPlayed } = this.state;
    // The place to go on from was stored for a longer video.
    if (this.isStarted && duration && !hasPlayed && position >= duration) this.playhead.moveTo(0);
  };

  readonly onProgress = (position: number): void => {
    this.patience.check();
    if (!this.isStarted) return;
    if (this.state.paused) this.settling.check();
    else if (this.playhead.reach(position))
      this.progress.refresh(this.state, this.trigger('leftPlaying'));
  };

  readonly onWaiting = (isWaiting: boolean): void => this.set({ isWaiting });
  readonly onPausedOutside = (paused: boolean): void => {
    // The lock screen can start the video that is over.
    if (this.state.isBetween) return;
    if (this.isStarted && this.state.paused !== paused) this.pause(paused);
  };
  readonly onError = (reason: unknown): void => this.fail(reason, 'Video');

  readonly onEnd = (): void => {
    if (!this.isStarted || this.state.isBetween) return;
    if (!this.state.duration) this.onDuration(this.playhead.position ?? 0);
    const { hasPlayed, position, duration } = this.state;
    // It was sent beyond its end, and has begun anew.
    if (!hasPlayed && !position && duration > 1) return;
    if (!this.playhead.reach(duration)) return;
    const isFollowed = this.state.playsOutside && this.host.hasSequentialNextUnit;
    if (isFollowed && Platform.OS !== 'web') this.setBetween(true);
    this.set({ stage: 'ended', paused: true });
    const isReported = this.report('end');
    this.host.floating?.goOn(isReported);
  };

  // What the user does.

  readonly togglePlay = (): void => {
    const { stage, paused } = this.state;
    if (stage === 'started') this.pause(!paused);
    else if (stage === 'ended' && !this.host.hasSequentialNextUnit) this.replay();
  };

  readonly replay = (): void => {
    if (this.host.unitHasSurvey) this.host.replayPressedAfterSurvey?.();
    if (playsSequentially()) this.host.handleSequentialUnits?.();
    this.playhead.moveTo(0);
    this.set({ stage: 'started', paused: false });
  };

  readonly seek = this.playhead.seek;
  readonly skip = (direction: 'forward' | 'back'): boolean =>
    this.isStarted && this.playhead.skip(direction, this.host.floating !== undefined);

  readonly chooseTrack = (track: number | null): void => this.set({ track });

  /** A menu opens above the video. */
  pauseForMenu(): void {
    if (!this.isStarted) return;
    // It would begin beneath the menu, or wait there for its first picture without any controls.
    if (!this.state.hasPlayed) return this.cancelStart();
    void this.report('menu');
    this.set({ paused: true });
  }

  // Where the app is.

  leaveApp(): void {
    // A browser's page that plays on unseen leaves once more when it closes.
    const plays = this.state.playsOutside || (this.isStarted && !this.state.paused);
    if (!this.progress.isReported) void this.report(plays ? 'leftPlaying' : 'leftPaused');
    else if (this.owesReload && !plays)
      void followUnit(this.progress.unit, this.host.getActivityDetail);
    this.owesReload = false;
    this.set({ playsOutside: plays });
  }
  returnToApp(): void {
    // It may have been finished on another device.
    if (this.isStarted) this.progress.read().catch(() => undefined);
    this.set({ playsOutside: false });
    this.setBetween(false);
  }

  close(): void {
    this.isClosed = true;
    clearTimeout(this.silence);
    this.settling.cancel();
    this.patience.cancel();
    if (this.state.stage !== 'ended') void this.report('closed');
  }

  private trigger(name: TriggerName): Trigger {
    return { ...triggers[name], isFloating: this.host.floating !== undefined };
  }

  /** With the values that hold before the video pauses. */
  private async report(name: TriggerName): Promise<boolean> {
    const { host, progress, state } = this;
    const trigger = this.trigger(name);
    const { unit } = progress;
    const isReported = await progress.report(state, trigger);
    // Until the answer came, the user may have chosen another unit, or this one anew.
    const movesOn =
      trigger.movesOn &&
      !this.isClosed &&
      progress === this.progress &&
      this.state.stage === 'ended';
    if (isReported === false && movesOn) host.endWaits?.();
    // Only the floating window goes on without an answer.
    if (!isReported && movesOn && !host.floating) this.setBetween(false);
    if (!isReported) return false;
    if (trigger.reloads) void followUnit(unit, host.getActivityDetail);
    if (movesOn) host.handleAutoStartNextUnitTriggerForSequentialPlay?.();
    return true;
  }
}
