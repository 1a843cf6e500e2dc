import axios from 'axios';
import { editionConfig } from '@/core/edition';
import { languagteLocalFromType } from '@/core/language';
import { videoServiceAddress, videoServiceClient } from '@/core/session/switches';
import { store } from '@/core/store';
import { setVideoToken, type VideoToken } from '@/core/store/videoInfo';
import { markFailure, type RequestFailure } from './failure';
import { readWebVtt, type Cue } from './webVtt';

/** Names the app to the service; nobody is sent there. */
const redirectUri = 'https://localhost/video';

/** Where a video can be played from. */
export interface HostedVideoInfo {
  VideoUri?: string | null;
  /** Adapts to the network: better than the file. */
  AdaptiveStreamUrl?: string | null;
  /** A page that plays the video, where there is neither. */
  FrameUri?: string | null;
  VideoName?: string | null;
  Thumbnail?: string | null;
  Subtitles?: { subtitleLang: string; subtitleSource: string }[] | null;
}

const timeout = editionConfig.timeoutSecond * 1000;

async function ask<T>(
  address: string,
  headers: Record<string, string>,
  params?: Record<string, string | number>,
): Promise<T> {
  const reply = await axios
    .post<T | ''>(address, {}, { headers, params, timeout })
    .catch((reason: RequestFailure) => Promise.reject(markFailure(reason)));
  if (!reply.data) throw reply;
  return reply.data;
}

export const getVideoToken = (base: string, clientid: string, nonce: number) =>
  ask<{ Token?: string }>(`${base}api/auth/token`, { clientid }, { nonce, redirectUri });

export const getVideoInfo = (base: string, token: string, videoId: string) =>
  ask<HostedVideoInfo>(`${base}api/video/${encodeURIComponent(videoId)}`, { token });

const tokenLife = 600_000;

/** A clock that was set back makes the start lie in the future. */
export const tokenIsNotExpired = (startTime: number): boolean =>
  Math.abs(Date.now() - startTime) < tokenLife;

export function freshVideoToken(): VideoToken | undefined {
  const known = store.getState().videoInfo.videoTokenInfo;
  return known?.token && tokenIsNotExpired(known.startTime) ? known : undefined;
}

/** The token that all players share. */
export async function handleVideoToken(): Promise<VideoToken> {
  const known = freshVideoToken();
  if (known) return known;
  const { Token: token } = await getVideoToken(
    videoServiceAddress(),
    videoServiceClient(),
    Math.random(),
  );
  if (!token) throw new Error('The video service gave no token.');
  const fresh = { token, startTime: Date.now() };
  store.dispatch(setVideoToken(fresh));
  return fresh;
}

/** Subtitles in one language. */
export interface SubtitleTrack {
  language: string;
  cues: readonly Cue[];
}
export interface UserSubtitles {
  tracks: readonly SubtitleTrack[];
  /** The track to show first: the language of the app, or the first there is. */
  initial: number;
}

/** Loads every track; nothing when the video has none. */
export async function getUserSubtitles(
  subtitles: HostedVideoInfo['Subtitles'],
  languageId: number | string,
): Promise<UserSubtitles | undefined> {
  if (!subtitles?.length) return undefined;
  const tracks = await Promise.all(
    subtitles.map(async ({ subtitleLang, subtitleSource }) => {
      const { data } = await axios.get<string>(subtitleSource, { responseType: 'text' });
      return { language: subtitleLang, cues: readWebVtt(data) };
    }),
  );
  const preferred = languagteLocalFromType[Number(languageId)];
  const own = tracks.findIndex(({ language }) => language === preferred);
  return { tracks, initial: Math.max(own, 0) };
}

/** The video doesn't wait for its subtitles, and plays without them when they can't be read. */
export async function getVideoInfoV2(videoId: string) {
  const { token } = await handleVideoToken();
  const info = await getVideoInfo(videoServiceAddress(), token, videoId);
  const { language } = store.getState().settings;
  const userSubtitles = getUserSubtitles(info.Subtitles, language).catch(() => undefined);
  return { ...info, userSubtitles };
}
