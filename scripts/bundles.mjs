import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { root, tools } from './tools.mjs';

const quiet = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** What exports a bundle to `dist/NAME`, for `run`. */
const exporting = (platform, { name = platform, cwd, env } = {}) => [
  [
    join(root, tools.expo),
    ...['export', '--platform', platform, '--output-dir', join(root, 'dist', name)],
    // The phones' bundles are run too, which takes the script.
    ...['--no-bytecode', '--max-workers=3'],
  ],
  { cwd, env: { ...quiet, ...env } },
];

export const bundles = {
  /** With the hooks through which the browser flows look inside. */
  web: exporting('web', { env: { EXPO_PUBLIC_TEST_HOOKS: '1' } }),
  android: exporting('android'),
  ios: exporting('ios'),
  /** The least page that the platform can show: the start is measured against it. */
  bare: exporting('web', { name: 'bare', cwd: join(root, 'e2e/bare') }),
  bareIos: exporting('ios', { name: 'bareIos', cwd: join(root, 'e2e/bare') }),
};

/** Kilobytes, compressed, of the scripts that the first page waits for. */
export function entrySize() {
  const web = join(root, 'dist/web');
  const page = readFileSync(join(web, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path);
  const sizes = scripts.map((path) => gzipSync(readFileSync(join(web, path))).length);
  return sizes.reduce((sum, size) => sum + size, 0) / 1000;
}
