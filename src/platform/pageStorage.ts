/** Short notes of the browser's page. One that refuses to store anything still runs the app. */
export const pageStorage = {
  get(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key: string, value: string): void {
    try {
      localStorage.setItem(key, value);
    } catch {
      // Forgotten with the page.
    }
  },
};
