/**
 * Runs the phones' own bundles without a phone: in an engine without browser globals, with native
 * modules that are made up. `bundles.ios` and `bundles.android` of scripts/bundles.mjs export them.
 *
 *     const server = await startDevServer();
 *     const phone = startPhone('ios', editionFor(server.url));
 *     await phone.screen.press('LOG IN');
 *     phone.engine.modules        // how many modules have been evaluated so far
 *     phone.engine.workTime()     // start the servers in another process, their work counts too
 *     phone.end();
 */
import type { BuildConfig } from '../src/platform/config';
import { bundleOf, Engine, type System } from './engine';
import { installExpoModules } from './expoModules';
import { installNativeModules } from './nativeModules';
import { Screen } from './screen';
import { playerClass, type VideoPlayer } from './videoPlayer';
import { Sheets } from './windows';

export interface Phone {
  engine: Engine;
  screen: Screen;
  /** The players that the app has now. */
  players: VideoPlayer[];
  /** The pickers of photos and files. */
  sheets: Sheets;
  end(): void;
}

/** Starts the bundle in `dist/ios` or `dist/android`, or in the folder that is given. */
export function startPhone(
  system: System,
  edition: Partial<BuildConfig> = {},
  folder = `dist/${system}`,
): Phone {
  const engine = new Engine();
  const players: VideoPlayer[] = [];
  installNativeModules(engine, system);
  const screen = new Screen(engine, system);
  const sheets = new Sheets(system, screen.windows);
  installExpoModules(engine, edition, playerClass(system, players), sheets);
  engine.run(bundleOf(folder, system));
  engine.call('AppRegistry', 'runApplication', 'main', { rootTag: 11, initialProps: {} });
  return { engine, screen, players, sheets, end: () => engine.end() };
}
