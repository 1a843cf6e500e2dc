import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Image, Platform, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { store, useAppSelector } from '@/core/store';
import {
  clearDetachVideo,
  setDetachReadyForLogout,
  setDetachSourceScreenMustBeRefresh,
  setDetachVideoRate,
  type DetachedVideo,
  type PlayingVideo,
} from '@/core/store/detachVideo';
import { Touchable } from '@/core/ui';
import { onPresenceChange } from '@/platform/appPresence';
import { Retries } from '@/platform/retries';
import type { VideoHost } from '../video/host';
import { PlayedVideo } from '../video/PlayedVideo';
import { usePlayer } from '../video/usePlayer';
import { goOn, nextVideo } from './playlist';

interface Props {
  handlePipMode: (inPip: boolean, closedInPip: boolean) => void;
  /** Closes the window; the video goes on in its activity. */
  reopenActivity: () => void;
}

const isHandedOver = (video: DetachedVideo): video is DetachedVideo & PlayingVideo =>
  video.source !== undefined;

/** Lists show how far the user is. The window may be about to close, which must not undo this. */
const tellSaved = () =>
  setTimeout(() => {
    store.dispatch(setDetachReadyForLogout(true));
    store.dispatch(setDetachSourceScreenMustBeRefresh(true));
  });

const hostOf = (video: DetachedVideo): VideoHost => ({
  unit: video.unit,
  rate: video.rate ?? 1,
  setRate: () => undefined,
  isFullscreen: false,
  onFullScreen: () => undefined,
  menuOpenings: 0,
  autoStart: true,
  hasSequentialNextUnit: nextVideo(video) !== undefined,
  getActivityDetail: async () => void tellSaved(),
  floating: {
    from: isHandedOver(video) ? video : undefined,
    // Where the next unit can't be looked up, the window waits for the user.
    goOn: (isReported) => void goOn(video, isReported).catch(() => undefined),
  },
});

/** The system shows the app in a small window of its own while the user is elsewhere. */
function usePictureInPicture(handlePipMode: Props['handlePipMode']): boolean {
  const [isAway, setIsAway] = useState(false);
  const tell = useEffectEvent((inPip: boolean, closed: boolean) => {
    if (Platform.OS === 'android') handlePipMode(inPip, closed);
  });
  useEffect(() => {
    let inPip = false;
    const stopListening = onPresenceChange((isPresent) => {
      inPip = !isPresent;
      setIsAway(inPip);
      tell(inPip, false);
    });
    return () => {
      stopListening();
      if (inPip) tell(false, true);
    };
  }, []);
  return isAway;
}

function FloatingVideo({ video, ...props }: Props & { video: DetachedVideo }) {
  const { downloadModalClose } = useLanguage();
  const { player, state } = usePlayer(hostOf(video));
  const inPip = usePictureInPicture(props.handlePipMode);
  const { hasPlayed, hasFailed, position } = state;

  useEffect(() => {
    // Signing out waits until what was watched is on its way.
    if (hasPlayed && store.getState().detachVideo.readyForLogout)
      store.dispatch(setDetachReadyForLogout(false));
  }, [hasPlayed, position]);

  const [retries] = useState(() => new Retries());
  useEffect(() => {
    if (hasPlayed) retries.settle();
    if (hasFailed) retries.begin(player.tryAgain);
    return () => retries.cancel();
  }, [player, retries, hasPlayed, hasFailed]);

  function close() {
    store.dispatch(setDetachVideoRate(null));
    store.dispatch(clearDetachVideo());
  }

  const isBusy = !hasFailed && (!hasPlayed || state.isWaiting || state.stage === 'ended');
  return (
    <View style={styles.window}>
      <PlayedVideo player={player} state={state} unit={video.unit} isOutside />
      {isBusy && <ActivityIndicator color="white" style={StyleSheet.absoluteFill} />}
      <Touchable
        accessibilityLabel={video.unit.course?.title ?? video.activity.title}
        onPress={props.reopenActivity}
        style={StyleSheet.absoluteFill}
      />
      {!inPip && (
        <Touchable accessibilityLabel={downloadModalClose} onPress={close} style={styles.close}>
          <View style={styles.disc}>
            <Image
              source={require('@assets/images/closeIcon.png')}
              resizeMode="contain"
              tintColor="white"
              style={styles.cross}
            />
          </View>
        </Touchable>
      )}
    </View>
  );
}

/** A video that plays on above the screens. */
export default function DetachVideoPlayer(props: Props) {
  const video = useAppSelector((state) => state.detachVideo.data);
  useEffect(
    () => () => {
      // The video that ended while the user was away doesn't come back in its activity.
      if (!store.getState().detachVideo.show) store.dispatch(clearDetachVideo());
    },
    [],
  );
  return video && <FloatingVideo {...props} video={video} />;
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  close: {
    alignItems: 'center',
    end: 0,
    height: 44,
    justifyContent: 'center',
    position: 'absolute',
    top: 0,
    width: 44,
  },
  disc: { backgroundColor: 'rgba(0,0,0,0.6)', borderRadius: 13, padding: 7 },
  cross: { height: 12, width: 12 },
});
