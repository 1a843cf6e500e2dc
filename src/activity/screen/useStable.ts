import { useLayoutEffect, useRef, useState } from 'react';

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Operations = Record<string, (...args: any[]) => unknown>;

/**
 * The same functions at every drawing, each doing what the latest drawing says. Who holds one over
 * a wait therefore never acts on what was shown before it.
 */
export function useStable<T extends object>(operations: T): T {
  const latest = useRef(operations as Operations);
  useLayoutEffect(() => {
    latest.current = operations as Operations;
  });
  const [stable] = useState(() => {
    const call =
      (name: string) =>
      (...args: unknown[]) =>
        latest.current[name]?.(...args);
    return Object.fromEntries(Object.keys(operations).map((name) => [name, call(name)])) as T;
  });
  return stable;
}
