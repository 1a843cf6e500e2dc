import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { clearDetachVideo } from '@/core/store/detachVideo';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { useLoad } from '@/core/ui/useLoad';
import type { UnitRecord } from '@/net/records';
import { openFile } from '@/platform/downloads';
import { lockPortrait } from '@/platform/orientation';
import UnitVideoPlayer from '../video/UnitVideoPlayer';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    VideoPlayerScreen: {
      /** As it was when it was downloaded. */
      unit: UnitRecord;
      /** The path of the stored file. */
      fileUri: string;
      title: string;
    };
  }
}

/** Plays a video that the user has taken along, with or without a network. */
export default function VideoPlayerScreen() {
  const { unit, fileUri } = useParams('VideoPlayerScreen');
  const navigation = useNavigation();
  const [isFullscreen, setFullscreen] = useState(false);
  const [rate, setRate] = useState(1);
  const file = useLoad(() => openFile(fileUri), fileUri);
  useHeader({ title: unit.course?.title });
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: !isFullscreen }),
    [navigation, isFullscreen],
  );
  useEffect(() => {
    const upright = () => void lockPortrait().catch(() => undefined);
    upright();
    // Two videos at once would talk over each other.
    if (store.getState().detachVideo.show) store.dispatch(clearDetachVideo());
    return upright;
  }, []);
  const opened = file.load.state === 'ready' ? file.load.value : undefined;
  useEffect(() => opened?.release, [opened]);

  return (
    <View style={[styles.screen, opened && styles.dark]}>
      <StatusBar hidden={isFullscreen} />
      <Loaded from={file}>
        {({ uri }) => (
          <UnitVideoPlayer
            unit={unit}
            fileUri={uri}
            rate={rate}
            setRate={setRate}
            isFullscreen={isFullscreen}
            onFullScreen={setFullscreen}
            menuOpenings={0}
            getActivityDetail={nothing}
          />
        )}
      </Loaded>
    </View>
  );
}

/** The activity's own screen loads it when it is opened again. */
const nothing = async () => {};

const styles = StyleSheet.create({ dark: { backgroundColor: 'black' }, screen: { flex: 1 } });
