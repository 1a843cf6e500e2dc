import { Platform } from 'react-native';
import { editionConfig } from '@/core/edition';
import { getVideoInfoV2, type UserSubtitles } from '@/net/hostedVideo';
import type { UnitRecord } from '@/net/records';
import type { VideoSource } from '@/platform/video';

type Loaded = { subtitles: Promise<UserSubtitles | undefined> } & (
  | { source: VideoSource; page?: undefined }
  /** The address of a page that plays the video, where there is nothing else. */
  | { source?: undefined; page?: string }
);

/** Where an address leads in the end: not every phone's player follows a redirect. */
async function finalAddress(address: string): Promise<string> {
  const stop = new AbortController();
  const reply = await fetch(address, { signal: stop.signal });
  stop.abort();
  if (!reply.ok) throw new Error(`The video service answered ${reply.status}.`);
  return reply.url || address;
}

export const picturePath = ({ course }: UnitRecord): string | undefined => {
  const path = course?.largeImageFileName ?? course?.imageFileName;
  return path ? editionConfig.imageBaseUrl + path : undefined;
};

const shownOf = (unit: UnitRecord) => ({
  title: unit.course?.title ?? '',
  picture: picturePath(unit),
});

export const storedVideo = (unit: UnitRecord, uri: string): VideoSource => ({
  ...shownOf(unit),
  uri,
  isStream: false,
});

export async function loadVideo(unit: UnitRecord): Promise<Loaded> {
  const info = await getVideoInfoV2(unit.playUrl?.playUrl ?? '');
  const { AdaptiveStreamUrl: stream, VideoUri: file, FrameUri: page } = info;
  const shown = shownOf(unit);
  const subtitles = info.userSubtitles;
  if (stream) {
    try {
      return { source: { ...shown, uri: await finalAddress(stream), isStream: true }, subtitles };
    } catch (reason) {
      if (!file) throw reason;
    }
  }
  if (file) {
    const follows = Platform.OS !== 'android';
    const uri = follows ? file : await finalAddress(file).catch(() => file);
    return { source: { ...shown, uri, isStream: false }, subtitles };
  }
  return { page: page ?? undefined, subtitles };
}
