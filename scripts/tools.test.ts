/** @jest-environment node */
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** A command that starts a server, which tells the command's id and goes on for longer than a test. */
const command = `
  import { start } from './scripts/tools.mjs';
  start(['-e', 'console.log(process.ppid); setTimeout(() => 0, 90_000)'], { stdio: 'inherit' });`;
/** As npm, whose shell waits for the command on Linux and becomes it on a Mac. */
const npm = `
  const become = process.platform === 'linux' ? '' : 'exec ';
  const line = become + '"$NODE" --input-type=module --eval "$COMMAND"; exit';
  require('node:child_process').spawn('sh', ['-c', line], { stdio: 'inherit' });`;

test.each([
  { killed: 'npm', signal: 'SIGTERM' },
  { killed: 'npm', signal: 'SIGKILL' },
  { killed: 'the command', signal: 'SIGKILL' },
] as const)('what a command started ends after $signal to $killed', async ({ killed, signal }) => {
  const env = { NODE: process.execPath, COMMAND: command, npm_lifecycle_event: 'start' };
  const child = spawn(process.execPath, ['-e', npm], {
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const [told] = (await once(child.stdout, 'data')) as [Buffer];
  // This comes when nobody is left who could write there.
  const closed = once(child, 'close');
  process.kill(killed === 'npm' ? child.pid! : Number(told), signal);
  await closed;
});
