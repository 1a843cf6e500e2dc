import { useCallback, useEffect, useRef, useState } from 'react';

/** What a screen asked for, as far as it has come. */
export type Load<T> =
  { state: 'loading' } | { state: 'failed'; reason: unknown } | { state: 'ready'; value: T };

/**
 * Asks at once, and again when the key changes: then what was shown belongs to something else and
 * goes. A reply that comes after a newer question, or after the screen has gone, changes nothing.
 */
export function useLoad<T>(question: () => Promise<T>, key: string | number = '') {
  const [{ load, of }, setShown] = useState<{ load: Load<T>; of: typeof key }>({
    load: { state: 'loading' },
    of: key,
  });
  const latest = useRef({ question, key });
  useEffect(() => {
    latest.current = { question, key };
  });
  const turns = useRef({ last: 0 });

  /** Asks again. What is shown stays until the answer is there, and when there is none. */
  const reload = useCallback(async () => {
    const mine = ++turns.current.last;
    const { key: asked } = latest.current;
    const show = (next: (shown: Load<T>) => Load<T>) => {
      if (mine !== turns.current.last) return;
      setShown((shown) => ({
        load: next(shown.of === asked ? shown.load : { state: 'loading' }),
        of: asked,
      }));
    };
    show((shown) => (shown.state === 'ready' ? shown : { state: 'loading' }));
    try {
      const value = await latest.current.question();
      show(() => ({ state: 'ready', value }));
    } catch (reason) {
      show((shown) => (shown.state === 'ready' ? shown : { state: 'failed', reason }));
    }
  }, []);

  useEffect(() => {
    const asked = turns.current;
    void reload();
    return () => void asked.last++;
  }, [key, reload]);

  /** Changes what is shown, after the user has changed it on the server. */
  const change = useCallback((how: (value: T) => T) => {
    setShown((shown) =>
      shown.load.state === 'ready'
        ? { ...shown, load: { state: 'ready', value: how(shown.load.value) } }
        : shown,
    );
  }, []);

  const current: Load<T> = of === key ? load : { state: 'loading' };
  return { load: current, reload, change };
}
