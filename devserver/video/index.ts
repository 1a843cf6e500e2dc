import { randomBytes } from 'node:crypto';
import { join } from 'node:path';
import { companyAddress, videoAddress } from '../addresses';
import type { Company } from '../company/companies';
import { findUnit } from '../learning/enrolments';
import { file, html, json, moved, text } from '../replies';
import type { Area, DevRequest } from '../router';
import { now } from '../now';
import type { World } from '../world';
import { clipOf, isClip } from './clips';
import { languagesOf, subtitleFile } from './subtitles';

export interface VideoToken {
  companyCode: string;
  /** In milliseconds. */
  until: number;
}

const lifetime = 15 * 60_000;

function companyBehind(world: World, token: unknown): Company | undefined {
  const issued = world.videoTokens.get(String(token));
  if (!issued || issued.until <= now(world).getTime()) return undefined;
  return world.companies.find(({ code }) => code === issued.companyCode);
}

/** Where to get a video; nothing when the company has no such video. */
function describe(request: DevRequest, world: World, company: Company) {
  const found = findUnit(world, company, ({ id }) => `V${id}` === request.params.id);
  const clip = found && clipOf(found.activity, found.unit);
  if (!clip) return undefined;
  const { delivery } = found.unit;
  const base = videoAddress(request);
  const fileName = `${clip}.${clip === 'breathing' ? 'm4a' : 'mp4'}`;
  const folder = delivery === 'moved file' ? 'old' : 'files';
  return {
    VideoUri: delivery === 'page' ? null : `${base}${folder}/${fileName}`,
    AdaptiveStreamUrl: delivery === 'stream' ? `${base}files/${clip}.m3u8` : null,
    FrameUri: `${base}pages/${clip}`,
    VideoName: fileName,
    Thumbnail: companyAddress(request, company) + found.activity.record.imageFileName,
    Subtitles: languagesOf(clip).map((subtitleLang, index) => ({
      subtitleLang,
      subtitleSource: `${base}subtitles/${clip}/${index}`,
    })),
  };
}

/** The maker's own videos have ids of another kind. */
const teaser = (request: DevRequest) =>
  /^[0-9a-f]{32}$/i.test(request.params.id ?? '')
    ? { VideoUri: `${videoAddress(request)}files/welcome.mp4`, VideoName: 'welcome.mp4' }
    : undefined;

const page = (clip: string) =>
  html(`<!doctype html><meta name="viewport" content="width=device-width"><style>
body{margin:0;height:100vh;display:grid;background:#000}video{width:100%;margin:auto}
</style><video src="../files/${clip}.mp4" controls autoplay playsinline></video>`);

/** The hosted video service. */
export const video: Area = (router) => {
  router.post('/video/api/auth/token', ({ headers, query }, world) => {
    const company = world.companies.find(({ variables }) => variables[243] === headers.clientid);
    if (!company || !query.get('nonce')) return json({ Message: 'Unknown client.' }, 401);
    const token = randomBytes(24).toString('base64url');
    const until = now(world).getTime() + lifetime;
    world.videoTokens.set(token, { companyCode: company.code, until });
    return json({ Token: token });
  });

  router.post('/video/api/video/:id', (request, world) => {
    const company = companyBehind(world, request.headers.token);
    if (!company) return json({ Message: 'The token is wrong or has expired.' }, 401);
    const info = teaser(request) ?? describe(request, world, company);
    return info ? json(info) : json({ Message: 'No such video.' }, 404);
  });

  const missing = () => text('No such video.', 404);
  router.get('/video/files/:clip.:type', ({ params: { clip, type } }) =>
    isClip(clip) && /^(mp4|m4a|m3u8)$/.test(type ?? '')
      ? file(join(__dirname, 'clips', `${clip}.${type}`))
      : missing(),
  );
  router.get('/video/old/:name', (request) =>
    moved(`${videoAddress(request)}files/${encodeURIComponent(request.params.name ?? '')}`),
  );
  router.get('/video/pages/:clip', ({ params: { clip } }) =>
    isClip(clip) ? page(clip) : missing(),
  );

  // Some players add the ending themselves.
  router.get('/video/subtitles/:clip/:number', ({ params: { clip, number } }) => {
    const subtitles = isClip(clip) && subtitleFile(clip, parseInt(number ?? '', 10));
    return subtitles
      ? { status: 200, headers: { 'Content-Type': 'text/vtt; charset=utf-8' }, body: subtitles }
      : missing();
  });
};
