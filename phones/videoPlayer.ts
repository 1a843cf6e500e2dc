import type { Device } from './device';
import { SharedObject } from './shared';

/** Videos pass that much faster than on a phone. */
const haste = 10;

/** Seconds that an MP4 file lasts. */
function durationOf(file: Buffer): number {
  const header = file.indexOf('mvhd');
  return file.readUInt32BE(header + 20) / file.readUInt32BE(header + 16);
}

type VideoSource = { uri?: string; metadata?: { title?: string } } | null;

/** Has no picture, but starts, waits and ends as the players of expo-video's native code. */
export class VideoPlayer extends SharedObject {
  status = 'idle';
  playing = false;
  duration = 0;
  uri?: string;
  title?: string;
  /** Android's foreground service runs for it: the lock screen has its controls, and the sound stays. */
  hasService = false;
  private showsNotification = false;
  /** Plays as soon as there is something to play. */
  private isOn = false;
  private rate = 1;
  private isAtEnd = false;
  private isLoaded = false;
  private isWaiting = false;
  private time = 0;
  private clock?: NodeJS.Timeout;

  constructor(
    source: VideoSource,
    private readonly device: Device,
    private readonly held: VideoPlayer[],
  ) {
    super();
    held.push(this);
    void this.replaceAsync(source);
  }

  /** Events reach the app after what it is doing. */
  private tell(name: string, event?: object): void {
    setImmediate(() => this.emit(name, event));
  }

  /** As ExpoVideoPlaybackService: the end of a video doesn't stop it, but a pause does. */
  private updateService(): void {
    if (this.device.system !== 'android') return;
    if (!this.isOn || !this.showsNotification) this.hasService = false;
    else if (this.uri && !this.device.isLongAway) this.hasService = true;
  }

  get showNowPlayingNotification(): boolean {
    return this.showsNotification;
  }

  set showNowPlayingNotification(shows: boolean) {
    this.showsNotification = shows;
    this.updateService();
  }

  private update(status = this.status): void {
    this.updateService();
    const oldStatus = this.status;
    this.status = status;
    if (status !== oldStatus) this.tell('statusChange', { status, oldStatus });
    const isPlaying = this.isOn && this.isLoaded && !this.isWaiting && !this.isAtEnd;
    if (isPlaying === this.playing) return;
    this.playing = isPlaying;
    this.tell('playingChange', { isPlaying, oldIsPlaying: !isPlaying });
  }

  private async read(uri: string): Promise<Buffer> {
    const stored = this.device.storage.disk.entries.get(uri);
    if (stored) return Buffer.from(stored);
    if (!this.device.isOnline) throw new Error('There is no network');
    const reply = await fetch(uri);
    if (!reply.ok) throw new Error(`The server answered ${reply.status}`);
    return Buffer.from(await reply.arrayBuffer());
  }

  async replaceAsync(source: VideoSource): Promise<void> {
    const uri = source?.uri;
    Object.assign(this, { uri, title: source?.metadata?.title, time: 0, duration: 0 });
    Object.assign(this, { isLoaded: false, isWaiting: false, isAtEnd: false });
    if (!uri) {
      this.update('idle');
      // An ExoPlayer without a video has reached its end.
      if (this.device.system === 'android') this.tell('playToEnd');
      else this.tell('sourceLoad', { videoSource: null, duration: null });
      return;
    }
    this.update('loading');
    const file = await this.read(uri).catch(() => undefined);
    if (this.uri !== uri) return;
    if (!file) return this.update('error');
    this.duration = durationOf(file);
    this.isLoaded = true;
    this.tell('sourceLoad', { videoSource: source, duration: this.duration });
    this.update('readyToPlay');
  }

  play(): void {
    this.isOn = true;
    this.update();
  }

  pause(): void {
    this.isOn = false;
    this.update();
  }

  get playbackRate(): number {
    return this.rate;
  }

  /** The rate of an AVPlayer is also what starts and stops it. */
  set playbackRate(rate: number) {
    this.rate = rate;
    if (this.device.system === 'ios') this.isOn = rate !== 0;
    this.update();
  }

  get currentTime(): number {
    return this.time;
  }

  /** It waits for the picture of the new place. */
  set currentTime(time: number) {
    this.time = time;
    this.isAtEnd = false;
    if (!this.isLoaded) return;
    this.stall();
    setTimeout(() => this.goOn(), 20);
  }

  /** The network brings nothing more. */
  stall(): void {
    this.isWaiting = true;
    this.update('loading');
  }

  goOn(): void {
    this.isWaiting = false;
    this.update('readyToPlay');
  }

  set timeUpdateEventInterval(seconds: number) {
    clearInterval(this.clock);
    this.clock = setInterval(() => this.pass(seconds), (seconds * 1000) / haste).unref();
  }

  private pass(seconds: number): void {
    if (this.playing) this.time = Math.min(this.time + seconds * this.rate, this.duration);
    this.tell('timeUpdate', { currentTime: this.time });
    if (!this.playing || this.time < this.duration) return;
    this.isAtEnd = true;
    this.tell('playToEnd');
    // An ExoPlayer would go on by itself after a step back.
    if (this.device.system === 'android') this.update('idle');
    else this.pause();
  }

  release(): void {
    clearInterval(this.clock);
    this.hasService = false;
    this.held.splice(this.held.indexOf(this), 1);
  }
}

/** The class that the app finds; the list holds the players that it has not let go. */
export const playerClass = (device: Device, held: VideoPlayer[]) =>
  class extends VideoPlayer {
    constructor(source: VideoSource) {
      super(source, device, held);
    }
  };
