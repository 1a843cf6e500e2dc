import axios from 'axios';
import { editionConfig } from '@/core/edition';
import { languagteLocalFromType } from '@/core/language';
import { videoServiceAddress, videoServiceClient } from '@/core/rules/switches';
import { store } from '@/core/store';
import { setVideoToken, type VideoToken } from '@/core/store/videoInfo';
import { asFailure, markFailure, type RequestFailure } from './failure';
import { catchUpOn } from './loadedOnce';
import { list, needed, or, read, record, text, type RecordOf, type Schema } from './schema';
import { readWebVtt, type Cue } from './webVtt';

/** Names the app to the service; nobody is sent there. */
const redirectUri = 'https://localhost/video';

const subtitles = record({ subtitleLang: or(text, ''), subtitleSource: needed(text) });

/** Where a video can be played from. */
const hostedVideoInfo = record({
  VideoUri: text,
  /** Adapts to the network: better than the file. */
  AdaptiveStreamUrl: text,
  /** A page that plays the video, where there is neither. */
  FrameUri: text,
  VideoName: text,
  Thumbnail: text,
  Subtitles: list(subtitles),
});
export type HostedVideoInfo = RecordOf<typeof hostedVideoInfo>;

const timeout = editionConfig.timeoutSecond * 1000;

async function ask<T>(
  schema: Schema<T>,
  address: string,
  headers: Record<string, string>,
  params?: Record<string, string | number>,
): Promise<T> {
  const reply = await axios
    .post<unknown>(address, {}, { headers, params, timeout })
    .catch((reason: RequestFailure) => Promise.reject(markFailure(reason)));
  const answer = read(schema, reply.data);
  if (!answer) throw reply;
  return answer;
}

export const getVideoToken = (base: string, clientid: string, nonce: number) =>
  ask(record({ Token: text }), `${base}api/auth/token`, { clientid }, { nonce, redirectUri });

export const getVideoInfo = (base: string, token: string, videoId: string) =>
  ask(hostedVideoInfo, `${base}api/video/${encodeURIComponent(videoId)}`, { token });

/** Where the company's videos are, and as whom the app asks there. */
export async function videoService(): Promise<{ base: string; client: string }> {
  if (!videoServiceAddress()) await catchUpOn('variables');
  return { base: videoServiceAddress(), client: videoServiceClient() };
}

const tokenLife = 600_000;

/** A clock that was set back makes the start lie in the future. */
const tokenIsNotExpired = (startTime: number): boolean =>
  Math.abs(Date.now() - startTime) < tokenLife;

export function freshVideoToken(): VideoToken | undefined {
  const known = store.getState().videoInfo.videoTokenInfo;
  return known?.token && tokenIsNotExpired(known.startTime) ? known : undefined;
}

/** The token that all players share. */
export async function handleVideoToken(): Promise<VideoToken> {
  const known = freshVideoToken();
  if (known) return known;
  const { base, client } = await videoService();
  const { Token: token } = await getVideoToken(base, client, Math.random());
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
async function getUserSubtitles(
  subtitles: HostedVideoInfo['Subtitles'],
  languageId: number | string,
): Promise<UserSubtitles | undefined> {
  if (!subtitles.length) return undefined;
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

/** The service may have forgotten a token that is still fresh here: then another is tried, once. */
async function getVideoInfoByToken(videoId: string): Promise<HostedVideoInfo> {
  const { base } = await videoService();
  const { token } = await handleVideoToken();
  try {
    return await getVideoInfo(base, token, videoId);
  } catch (reason) {
    const { status = 500 } = asFailure(reason).response ?? {};
    if (status >= 500 || status === 404) throw reason;
    // Another player may have replaced it already.
    if (freshVideoToken()?.token === token) store.dispatch(setVideoToken(null));
    return getVideoInfo(base, (await handleVideoToken()).token, videoId);
  }
}

/** The video doesn't wait for its subtitles, and plays without them when they can't be read. */
export async function getVideoInfoV2(videoId: string) {
  const info = await getVideoInfoByToken(videoId);
  const { language } = store.getState().settings;
  const userSubtitles = getUserSubtitles(info.Subtitles, language).catch(() => undefined);
  return { ...info, userSubtitles };
}
