import { Platform } from 'react-native';
import { editionConfig } from '@/core/edition';
import { getVideoInfoV2, type HostedVideoInfo, type UserSubtitles } from '@/net/hostedVideo';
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
  const timer = setTimeout(() => stop.abort(), editionConfig.timeoutSecond * 1000);
  const reply = await fetch(address, { signal: stop.signal }).finally(() => clearTimeout(timer));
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

/** The stream, where it answers; else the file. */
export async function playableOf(info: HostedVideoInfo) {
  const { AdaptiveStreamUrl: stream, VideoUri: file } = info;
  if (stream) {
    try {
      return { uri: await finalAddress(stream), isStream: true };
    } catch (reason) {
      if (!file) throw reason;
    }
  }
  if (!file) return undefined;
  const follows = Platform.OS !== 'android';
  return { uri: follows ? file : await finalAddress(file).catch(() => file), isStream: false };
}

export async function loadVideo(unit: UnitRecord): Promise<Loaded> {
  const info = await getVideoInfoV2(unit.playUrl?.playUrl ?? '');
  const subtitles = info.userSubtitles;
  const playable = await playableOf(info);
  if (playable) return { source: { ...shownOf(unit), ...playable }, subtitles };
  return { page: info.FrameUri, subtitles };
}
