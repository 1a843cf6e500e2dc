import { useEffect, useState } from 'react';

/** Most answers are there sooner; to say that something loads would only flicker. */
const delay = 1000;

export function useTakesLong(isLoading: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsLong(true), delay);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isLoading]);
  return isLong;
}
