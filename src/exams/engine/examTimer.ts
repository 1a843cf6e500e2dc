import { beginWait, waited } from '@/core/session/countdownClock';

/**
 * Counts down to -1, a second after 0 was shown, and then ends. It asks the clock each time: a tab
 * that slept shows the right time when it wakes.
 */
export function startExamTimer(seconds: number, onSecond: (remaining: number) => void): () => void {
  beginWait();
  let timer: ReturnType<typeof setTimeout>;
  const wait = (passed: number) => {
    timer = setTimeout(tick, 1000 - (passed % 1000));
  };
  const tick = () => {
    const passed = waited();
    const remaining = Math.max(-1, seconds - Math.floor(passed / 1000));
    if (remaining >= 0) wait(passed);
    onSecond(remaining);
  };
  wait(0);
  return () => clearTimeout(timer);
}
