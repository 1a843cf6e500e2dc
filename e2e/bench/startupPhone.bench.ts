import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { startDevServer } from '../../devserver';
import { compare } from './measure';

// Node compiles what runs often; the phones' engine doesn't.
const interpreted = ['--no-opt', '--no-sparkplug', '--no-maglev'];

export default async function startupPhone() {
  const server = await startDevServer();
  const modules: Record<string, string> = {};
  const start = (what: 'bare' | 'boarding' | 'home') => async () => {
    const script = ['--import', 'tsx', 'e2e/bench/phoneStart.ts', what, server.url];
    const { stdout } = await promisify(execFile)('node', [...interpreted, ...script]);
    const found = JSON.parse(stdout) as { time: number; modules: number };
    modules[`modules for ${what}`] = String(found.modules);
    return found.time;
  };
  try {
    const times = await compare(
      {
        'a bare app': start('bare'),
        'the boarding pages, with all features there': start('boarding'),
        'signing in until home shows': start('home'),
      },
      5,
    );
    return { ...times, ...modules };
  } finally {
    await server.close();
  }
}
