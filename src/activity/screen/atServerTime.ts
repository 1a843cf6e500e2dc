import dayjs from 'dayjs';
import { getServerCurrentTime } from '@/net/notifications';

/** Later changes are found again by the next load. */
const longestWait = 60 * 60 * 1000;

export const serverTime = async () => dayjs(await getServerCurrentTime()).valueOf();

/**
 * Runs something when the server's clock reaches a time within the next hour; without the server's
 * time never. Answers how to call it off, also while the server is being asked.
 */
export function atServerTime(time: number, run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOff = false;
  serverTime()
    .then((now) => {
      const wait = time - now;
      if (!isOff && wait >= 0 && wait <= longestWait) timer = setTimeout(run, wait);
    })
    .catch(() => undefined);
  return () => {
    isOff = true;
    clearTimeout(timer);
  };
}
