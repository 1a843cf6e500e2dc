/** Those who want to hear of a change, and of what `News` tells about it. */
export function createListeners<News extends unknown[] = []>() {
  const listeners = new Set<(...news: News) => void>();
  return {
    subscribe(listener: (...news: News) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: (...news: News) => listeners.forEach((listener) => listener(...news)),
  };
}
