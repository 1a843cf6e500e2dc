import { useEffect, useRef, useState } from 'react';
import { AppState, Image, Platform, StyleSheet } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { store, useAppSelector } from '@/core/store';
import { clearDetachVideo } from '@/core/store/detachVideo';
import { designWidth, useWindow } from '@/core/ui';
import { FloatingPicture } from '@/platform/floatingPicture';
import DetachVideoPlayer from './DetachVideoPlayer';
import { FloatingWindow } from './FloatingWindow';

const size = { width: designWidth / 2, height: (13 * designWidth) / 38 };

/** After a touch, or back from picture-in-picture: the video goes on in its own activity. */
function reopenActivity(): void {
  const { show, data } = store.getState().detachVideo;
  if (!show || !data?.activity || !data.unit) return;
  const { activity, unit } = data;
  store.dispatch(clearDetachVideo());
  setTimeout(() => {
    void NavigationService.navigate('ActivityDetail', {
      activity,
      headerShown: true,
      title: activity.title,
      activeUnitIdFromDetachVideo: unit.id,
    });
  }, 300);
}

/** The mini player that goes on above the screens while the user does something else. */
export function DetachedVideo() {
  /** A player that was floating when the app ended does not come back by itself. */
  const [restored] = useState(() => store.getState().detachVideo.data);
  const shown = useAppSelector(
    ({ detachVideo: { show, data } }) => show && !(restored && data === restored),
  );
  const { width, height } = useWindow();
  const [inPip, setInPip] = useState(false);
  const closedInPip = useRef(false);
  const wasInPip = useRef(false);

  useEffect(() => {
    if (store.getState().detachVideo.show) store.dispatch(clearDetachVideo());
  }, []);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      setTimeout(() => {
        if (!closedInPip.current) return;
        closedInPip.current = false;
        wasInPip.current = false;
        setInPip(false);
      }, 100);
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    const returned = wasInPip.current && !inPip;
    wasInPip.current = inPip;
    if (returned && Platform.OS === 'android' && AppState.currentState === 'active')
      reopenActivity();
  }, [inPip]);

  const handlePipMode = (inPipMode: boolean, closedInPipMode: boolean) => {
    if (closedInPipMode) closedInPip.current = true;
    else setInPip(inPipMode);
  };

  return (
    <>
      {inPip && (
        <Image
          source={require('@assets/images/blackBackground.png')}
          resizeMode="cover"
          style={[styles.background, { height, width }]}
        />
      )}
      {(shown || inPip) && (
        <FloatingWindow {...size} isInCorner={inPip}>
          <FloatingPicture>
            {shown && (
              <DetachVideoPlayer handlePipMode={handlePipMode} reopenActivity={reopenActivity} />
            )}
          </FloatingPicture>
        </FloatingWindow>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0 },
});
