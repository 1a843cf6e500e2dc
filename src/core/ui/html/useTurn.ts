import { useEffect, useState } from 'react';

/** Time for the list to draw and scroll between two pages. */
const pause = 16;

const waiting = new Set<() => void>();
let isRunning = false;

function next(): void {
  const [start] = waiting;
  isRunning = start !== undefined;
  if (!start) return;
  waiting.delete(start);
  start();
  setTimeout(next, pause);
}

/** Pages are dear to open: many that are asked for at once open one after the other. */
export function useTurn(): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  useEffect(() => {
    const start = () => setHasTurn(true);
    waiting.add(start);
    if (!isRunning) next();
    return () => void waiting.delete(start);
  }, []);
  return hasTurn;
}
