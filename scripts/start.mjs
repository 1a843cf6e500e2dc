import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { setTimeout as pause } from 'node:timers/promises';
import { freePort, installPackages, start, stop, tools } from './tools.mjs';

installPackages();

function startServers(port) {
  const server = start(['--import', 'tsx', 'devserver/main.ts'], { env: { PORT: String(port) } });
  server.stderr.pipe(process.stderr);
  server.once('close', () => stop('The stand-in servers have ended.'));
  const lines = createInterface(server.stdout);
  return new Promise((resolve) => lines.once('line', (line) => resolve(JSON.parse(line))));
}

/** `artBase` is set by `EDITION_ART_BASE`. */
const asEnvironment = (edition) =>
  Object.fromEntries(
    Object.entries(edition).map(([name, value]) => [
      `EDITION_${name.replace(/[A-Z]/g, '_$&').toUpperCase()}`,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );

async function startApp(port, edition) {
  const env = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...asEnvironment(edition) };
  const app = start([tools.expo, 'start', '--localhost', '--port', String(port)], { env });
  app.stdout.pipe(process.stdout);
  app.stderr.pipe(process.stderr);
  app.once('close', () => stop('The app has ended.'));
  const url = `http://localhost:${port}`;
  for (;;) {
    const page = await fetch(url)
      .then((reply) => reply.text())
      .catch(() => undefined);
    const script = /<script src="([^"]+)"/.exec(page ?? '')?.[1]?.replaceAll('&amp;', '&');
    // The first answer to this is slow: it builds the app, which the browser would wait for.
    if (script) return { url, built: (await fetch(new URL(script, url))).ok };
    await pause(200);
  }
}

function openBrowser(url) {
  const seen = process.env.DISPLAY ?? process.env.WAYLAND_DISPLAY;
  const open = { darwin: ['open'], win32: ['cmd', '/c', 'start'], linux: seen && ['xdg-open'] };
  const [command, ...parts] = (process.stdout.isTTY && open[process.platform]) || [];
  if (command) spawn(command, [...parts, url], { stdio: 'ignore' }).on('error', () => undefined);
}

const servers = await startServers(await freePort(4700));
const { url, built } = await startApp(await freePort(8081), servers.edition);

const rows = servers.accounts.map((account) => [
  account.company,
  account.user,
  account.password,
  `${account.name}, ${account.remark}`,
]);
const widths = [0, 1, 2].map((column) => Math.max(...rows.map((row) => row[column].length)));
const table = rows.map((row) =>
  row.map((text, column) => text.padEnd(widths[column] ?? 0)).join('   '),
);

console.log(`
${built ? `The app is at ${url}` : `The app could not be built; what is wrong stands above. It will be at ${url}`}
The stand-in servers are at ${servers.url}

Accounts to try (company code, user, password):
  ${table.join('\n  ')}

Ctrl-C ends everything.
`);
if (built) openBrowser(url);
