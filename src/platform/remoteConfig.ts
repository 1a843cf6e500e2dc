import axios from 'axios';
import { buildConfig } from './config';

let last: { values: Record<string, unknown>; at: number } | undefined;

/** Asks anew at most once in `minimumInterval` milliseconds; a value that isn't there is empty. */
export async function readRemoteText(name: string, minimumInterval: number): Promise<string> {
  if (!buildConfig.remoteConfigUrl) return '';
  if (!last || Math.abs(Date.now() - last.at) >= minimumInterval) {
    const { data } = await axios.get<unknown>(buildConfig.remoteConfigUrl, { timeout: 30_000 });
    if (typeof data !== 'object' || data === null) throw new Error('No remote configuration.');
    last = { values: { ...data }, at: Date.now() };
  }
  return String(last.values[name] ?? '');
}
