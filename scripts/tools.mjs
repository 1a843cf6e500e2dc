import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

// Runs before anything is installed: only Node's own modules.

export const root = fileURLToPath(new URL('..', import.meta.url));

// What the npm commands build may have the development values, whatever edition is released here.
Object.assign(process.env, { EDITION_DEVELOPMENT: '1', EXPO_NO_DOTENV: '1' });

/** The programs of installed packages, started without npx, which would leave them running. */
export const tools = {
  eslint: 'node_modules/eslint/bin/eslint.js',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  prettier: 'node_modules/prettier/bin/prettier.cjs',
  tsc: 'node_modules/typescript/bin/tsc',
};

// Ctrl+C reaches every process of a command, `kill` only one: the others see that it has gone.
// A command that is started without npm may outlive who started it.
const watch = new URL('endWithParent.mjs', import.meta.url).href;
if (process.env.npm_lifecycle_event) await import(watch);

const children = new Set();
const endChildren = () => children.forEach((child) => child.kill());
process.on('exit', endChildren);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));

export function stop(message) {
  console.error(`\n${message}`);
  process.exit(1);
}

/** Starts Node with a program; it ends with this process. */
export function start(parts, { env = {}, cwd = root, stdio = ['ignore', 'pipe', 'pipe'] } = {}) {
  const child = spawn(process.execPath, ['--import', watch, ...parts], {
    cwd,
    env: { ...process.env, ...env },
    stdio,
  });
  children.add(child);
  child.once('close', () => children.delete(child));
  return child;
}

/** Runs a program of Node to its end and keeps what it says; `eachMinute` gets what that is so far. */
export function run(parts, { eachMinute, ...options } = {}) {
  return new Promise((resolve) => {
    const child = start(parts, options);
    let output = '';
    const clock = eachMinute && setInterval(() => eachMinute(output), 60_000);
    for (const stream of [child.stdout, child.stderr])
      stream.setEncoding('utf8').on('data', (text) => (output += text));
    child.once('close', (code) => {
      clearInterval(clock);
      resolve({ ok: code === 0, output });
    });
  });
}

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19))
  stop(`Node 20.19 or newer is needed; this is ${process.versions.node}.`);

function packagesMissing() {
  const listed = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return true;
  const installed = listed('node_modules/.package-lock.json');
  return Object.entries(listed('package-lock.json')).some(
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  );
}

export function installPackages() {
  if (!packagesMissing()) return;
  console.log('Installing the packages…');
  const windows = process.platform === 'win32';
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: windows,
  });
  if (status !== 0) stop('npm ci failed: the packages are not installed.');
}

const findChromium = () =>
  process.env.CHROMIUM_PATH ??
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) =>
      ['chromium', 'chromium-browser', 'google-chrome'].map((name) => join(folder, name)),
    )
    .find(existsSync);

/** The browser for the flows: the one that is there, or Debian's. */
export function installChromium() {
  const found = findChromium();
  if (found) return found;
  const debian = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
  if (debian) {
    console.log('Installing Chromium…');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const apt = (...parts) =>
      spawnSync('apt-get', ['-qq', ...parts], { env, stdio: ['ignore', 'ignore', 'inherit'] });
    apt('update');
    apt('install', '-y', '--no-install-recommends', 'chromium');
  }
  return (
    findChromium() ?? stop('The browser flows need Chromium: install it, or set CHROMIUM_PATH.')
  );
}

/** The wished port, or the next free one. */
export async function freePort(wished) {
  for (let port = wished; port < wished + 100; port++) {
    const free = await new Promise((resolve) => {
      const server = createServer();
      server.once('error', () => resolve(false));
      server.listen(port, () => server.close(() => resolve(true)));
    });
    if (free) return port;
  }
  return stop(`No free port from ${wished} to ${wished + 99}.`);
}
