import { useEffect, useState } from 'react';
import { videoServiceAddress } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { getVideoInfo, getVideoToken, videoService, type HostedVideoInfo } from '@/net/hostedVideo';

/** Servers write "none" in several ways. */
const none = ['', '0', '-1'];

async function load(id: string): Promise<HostedVideoInfo> {
  const { base, client } = await videoService();
  const { Token = '' } = await getVideoToken(base, client, Math.random());
  return getVideoInfo(base, Token, id);
}

/** What the video service knows of a post's video; nothing while or where it knows nothing. */
export function useHostedVideo(id?: string): HostedVideoInfo | undefined {
  const [found, setFound] = useState<{ id: string; info: HostedVideoInfo }>();
  // It may come after the post.
  const service = useSwitch(videoServiceAddress);
  useEffect(() => {
    if (id === undefined || none.includes(id)) return;
    let isOver = false;
    load(id).then(
      (info) => !isOver && setFound({ id, info }),
      // The rest of the post is shown without it.
      () => undefined,
    );
    return () => {
      isOver = true;
    };
  }, [id, service]);
  return found?.id === id ? found?.info : undefined;
}
