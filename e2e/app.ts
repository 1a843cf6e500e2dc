import { mkdir } from 'node:fs/promises';
import { after, test } from 'node:test';
import { closeAll, openApp, type App, type AppOptions } from './phone';

export { drag, scrollTo, scrollUntil, seen, tapAt, type App } from './phone';

after(closeAll);

/** Ends what hangs. A busy machine may take minutes. */
export const timeout = 300_000;

/** A test that opens the app, and fails on errors of the page too. */
export function flow(name: string, options: AppOptions, follow: (app: App) => Promise<void>) {
  test(name, { timeout }, async () => {
    const app = await openApp(options);
    try {
      await follow(app);
      if (app.errors.length) throw new Error(`Errors in the page:\n${app.errors.join('\n')}`);
    } catch (error) {
      await mkdir('test-results', { recursive: true });
      const picture = `test-results/${name.replace(/[^\p{L}\p{N}]+/gu, '-')}.png`;
      await app.page.screenshot({ path: picture }).catch(() => undefined);
      if (app.errors.length) console.log(`The page's errors:\n${app.errors.join('\n')}`);
      throw error;
    } finally {
      await app.close();
    }
  });
}
