import { spawn } from 'node:child_process';
import { setTimeout as pause } from 'node:timers/promises';
import { asEnvironment, introduce, startServers } from './servers.mjs';
import { freePort, installPackages, start, stop, tools } from './tools.mjs';

installPackages();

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

const servers = await startServers();
const { url, built } = await startApp(await freePort(8081), servers.edition);

console.log(`
${built ? `The app is at ${url}` : `The app could not be built; what is wrong stands above. It will be at ${url}`}
${introduce(servers)}`);
if (built) openBrowser(url);
