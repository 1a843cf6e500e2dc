import type { VideoHandle } from '@/platform/video';
import * as positions from './positions';
import type { UnitProgress } from './UnitProgress';
import type { VideoState } from './videoState';

interface Player {
  readonly state: VideoState;
  set: (change: Partial<VideoState>) => void;
  readonly progress: UnitProgress;
  readonly rate: number;
  /** Nobody may get past what they have seen. */
  readonly isBlocked: boolean;
}

/** Moves the video where the user may go, and follows where the device has got. */
export class Playhead {
  private video: VideoHandle | null = null;
  /** When the position was last told. */
  private toldAt = 0;

  constructor(private readonly player: Player) {}

  readonly attach = (video: VideoHandle | null): void => {
    this.video = video;
  };

  get position(): number | undefined {
    return this.video?.position();
  }

  restartClock(): void {
    this.toldAt = Date.now();
  }

  moveTo(position: number): void {
    this.player.progress.movedTo(position);
    this.restartClock();
    this.player.set({ position });
    this.video?.seek(position);
  }

  /** Answers whether the video may be there; otherwise it goes back. */
  reach(position: number): boolean {
    const { state, progress, rate, isBlocked } = this.player;
    const { position: last, hasPlayed, furthest } = state;
    const seconds = (Date.now() - this.toldAt) / 1000;
    this.restartClock();
    this.player.set({ hasPlayed: true });
    if (positions.wasMoved(position, last, seconds, rate)) {
      // Some players forget the first position: they got it before they had the picture.
      const isForgotten = !hasPlayed && position < last;
      if (isForgotten || !positions.maySeek(position, state, isBlocked)) {
        this.video?.seek(last);
        return false;
      }
      progress.movedTo(position);
    }
    progress.playedTo(position, rate);
    this.player.set({ position, furthest: Math.max(furthest, position) });
    return true;
  }

  /** Answers whether the video may go there. */
  readonly seek = (position: number): boolean => {
    const { state, isBlocked } = this.player;
    if (!positions.maySeek(position, state, isBlocked)) return false;
    this.moveTo(position);
    return true;
  };

  skip(direction: 'forward' | 'back', isFloating: boolean): boolean {
    const { state, isBlocked } = this.player;
    if (direction === 'forward' && isBlocked && !positions.maySkipAhead(state, isFloating))
      return false;
    const target = positions.skipTarget(direction, state, isFloating);
    if (target !== undefined) this.moveTo(target);
    return true;
  }
}
