import axios from 'axios';
import { buildConfig } from './config';

/** Whether the store has a version that is newer, as the caller compares them. */
export async function isUpdateInStore(isNewer: (version: string) => boolean): Promise<boolean> {
  const { bundleId, storeLookupUrl } = buildConfig;
  if (!storeLookupUrl) return false;
  const { data } = await axios.get<{ results?: { version?: string }[] }>(storeLookupUrl, {
    params: { bundleId },
    timeout: 30_000,
  });
  // A network's own page says nothing about the version.
  if (!Array.isArray(data.results)) throw new Error('No answer from the store.');
  const version = data.results[0]?.version;
  return version !== undefined && isNewer(version);
}
