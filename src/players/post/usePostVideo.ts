/*
 * Keeps the state of one video and the actions that change it, for a component that renders the
 * video with the `video` ref and passes its events back. Pauses and starts go through `pause` and
 * `play`, so `playing` and the timer that hides the controls stay in step. Sounding elsewhere, the
 * thumb and the end of the video use these same actions.
 */
import { useEffect, useRef, useState } from 'react';
import { useWatching } from '@/core/navigation/watching';
import type { VideoHandle } from '@/platform/video';
import { useSounding } from '../sounding';

const controlsStay = 2000;

/** What a post's video does, in its post as on the whole screen. */
export function usePostVideo({ startsAt = 0, plays = false }) {
  const video = useRef<VideoHandle>(null);
  const [playing, setPlaying] = useState(plays);
  const [position, setPosition] = useState(startsAt);
  const [duration, setDuration] = useState(0);
  const [hasControls, setControls] = useState(false);
  const [isSliding, setSliding] = useState(false);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);

  const seek = (to: number) => {
    video.current?.seek(to);
    setPosition(to);
  };
  // The timer goes first: left running, it would hide the controls of a paused video.
  const pause = () => {
    clearTimeout(hiding.current);
    setPlaying(false);
    setControls(true);
  };
  useSounding(playing, pause);
  useWatching(playing ? 'plays' : undefined);
  const play = () => {
    setPlaying(true);
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => setControls(false), controlsStay);
  };
  return {
    video,
    playing,
    position,
    duration,
    hasControls,
    isSliding,
    seek,
    pause,
    toggle: () => (playing ? pause() : play()),
    toggleControls: () => {
      clearTimeout(hiding.current);
      setControls((shown) => !shown);
    },
    /** The video waits while its thumb is moved, and shows where that is. */
    slide: (fraction: number | null) => {
      setSliding(fraction !== null);
      // A quarter of 80 s seeks to 20; before `onLoad` the duration is 0 and so is the target.
      if (fraction !== null) seek(fraction * duration);
    },
    onLoad: (seconds: number) => {
      setDuration(seconds);
      // `position` begins as `startsAt`, which can be sought only now.
      if (position > 0) video.current?.seek(position);
    },
    onProgress: setPosition,
    onPausedOutside: (isPaused: boolean) => (isPaused ? pause() : play()),
    onEnd: () => {
      pause();
      seek(0);
    },
  };
}
export type PostVideo = ReturnType<typeof usePostVideo>;
