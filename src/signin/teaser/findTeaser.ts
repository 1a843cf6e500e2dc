import { buildConfig } from '@/core/edition';
import { getVideoInfo, getVideoToken } from '@/net/hostedVideo';
import { chooseTeaser } from './browseContent';

/** The address of the edition's teaser. Fails when it has none, or only one of another kind. */
export async function findTeaser(language: number | string | undefined, nonce: number) {
  const { name, videoServiceUrl: base, videoClientId } = buildConfig;
  const contentId = chooseTeaser(name, language);
  if (!contentId) throw new Error('This edition has no teaser.');
  const { Token = '' } = await getVideoToken(base, videoClientId, nonce);
  const { VideoUri } = await getVideoInfo(base, Token, contentId);
  if (!VideoUri || !/^https?:\/\//i.test(VideoUri)) throw new Error('The teaser has no address.');
  return VideoUri;
}
