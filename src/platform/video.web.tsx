import { useEffect, useEffectEvent, useImperativeHandle, useRef, type RefObject } from 'react';
import { View } from 'react-native';
import { useMediaSession } from './mediaSession';
import type { VideoProps, VideoSource } from './video';

type Props = VideoProps & { source: VideoSource };

/** Refused for good: with 408 and 429 a busy server only asks for patience. */
const isRefused = (status = 0) => status >= 400 && status < 500 && ![408, 429].includes(status);

/** Streams need a library: some browsers say that they can play them, and fail. */
function useSource(element: RefObject<HTMLVideoElement | null>, props: Props): void {
  const fail = useEffectEvent((reason: unknown) => props.onError(reason));
  const goOn = useEffectEvent(
    () => !props.paused && element.current && start(element.current, props),
  );
  const { uri, isStream } = props.source;
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    let isOver = false;
    let end = () => video.removeAttribute('src');
    async function attach(video: HTMLVideoElement) {
      const { default: Hls } = await import('hls.js');
      if (isOver) return;
      // Only iPhones lack what it needs; their own player is sound.
      if (!Hls.isSupported()) return video.setAttribute('src', uri);
      const stream = new Hls();
      end = () => stream.destroy();
      stream.on(Hls.Events.ERROR, (_, { fatal, error, response }) => {
        // An address that has expired stays so; all else is tried again for a while.
        if (fatal || isRefused(response?.code)) fail(error);
      });
      // What was to play before it had a video has stopped.
      stream.on(Hls.Events.MEDIA_ATTACHED, goOn);
      stream.loadSource(uri);
      stream.attachMedia(video);
    }
    if (isStream) attach(video).catch(fail);
    else video.setAttribute('src', uri);
    return () => {
      isOver = true;
      end();
    };
  }, [element, uri, isStream]);
}

const start = (video: HTMLVideoElement, { onPausedOutside }: VideoProps) =>
  void video.play().catch((reason: DOMException) => {
    // A browser may want a touch first; other reasons come as events.
    if (reason.name === 'NotAllowedError') onPausedOutside(true);
  });

function VideoElement(props: Props) {
  const { ref, source, paused, rate, fit = 'contain', style } = props;
  const element = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek: (position) => {
      if (element.current) element.current.currentTime = position;
      // At the end it has stopped by itself.
      if (element.current?.paused && !paused) start(element.current, props);
    },
    position: () => element.current?.currentTime ?? 0,
  }));

  useSource(element, props);
  const play = useEffectEvent(() => element.current && start(element.current, props));
  useEffect(() => {
    if (paused) element.current?.pause();
    else play();
  }, [paused, source.uri]);
  useEffect(() => {
    if (!element.current) return;
    // Each new source begins with the default.
    element.current.defaultPlaybackRate = rate;
    element.current.playbackRate = rate;
  }, [rate]);
  useMediaSession(props);

  return (
    <View style={style}>
      <video
        ref={element}
        playsInline
        controls={props.hasControls}
        preload="auto"
        style={{ height: '100%', objectFit: fit, width: '100%' }}
        onLoadedMetadata={({ currentTarget }) => props.onLoad(currentTarget.duration)}
        onDurationChange={({ currentTarget: { duration, readyState } }) =>
          readyState > 0 && props.onDuration?.(duration)
        }
        onTimeUpdate={({ currentTarget: { currentTime, seeking } }) =>
          !seeking && props.onProgress(currentTime)
        }
        onWaiting={() => props.onWaiting(true)}
        onPlaying={() => props.onWaiting(false)}
        onCanPlay={() => props.onWaiting(false)}
        onPlay={() => paused && props.onPausedOutside(false)}
        onPause={({ currentTarget }) =>
          !paused && !currentTarget.ended && props.onPausedOutside(true)
        }
        onEnded={props.onEnd}
        onError={({ currentTarget }) => props.onError(currentTarget.error)}
      />
    </View>
  );
}

export function Video({ source, ...props }: VideoProps) {
  return source ? <VideoElement {...props} source={source} /> : null;
}
