import axios from 'axios';
import { buildConfig } from './config';

/** The version that the store offers; nothing when it doesn't have the app. */
export async function getStoreVersion(bundleId: string): Promise<string | undefined> {
  if (!buildConfig.storeLookupUrl) return undefined;
  const { data } = await axios.get<{ results?: { version?: string }[] }>(
    buildConfig.storeLookupUrl,
    { params: { bundleId }, timeout: 30_000 },
  );
  return data.results?.[0]?.version;
}
