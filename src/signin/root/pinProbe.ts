import axios from 'axios';
import { store } from '@/core/store';

const pinTexts = ['Pin verification failed', 'cancelled'];

let probing = false;
let reported = false;

/**
 * Asks both services for anything, only to see whether their certificates are trusted. One round at
 * a time, and one report until they are trusted again: the report itself redraws the screen.
 */
export async function checkSslPinning(report: () => void): Promise<void> {
  if (probing) return;
  probing = true;
  const { restApiUrl, soapServiceUrl } = store.getState().url;
  const isRefused = async (address: string | null): Promise<boolean> => {
    if (!address) return false;
    try {
      await axios.get(address, { timeout: 30_000 });
      return false;
    } catch (reason) {
      return pinTexts.some((text) => String(reason).includes(text));
    }
  };
  const refused = await Promise.all([isRefused(restApiUrl), isRefused(soapServiceUrl)]);
  probing = false;
  const failed = refused.includes(true);
  if (failed && !reported) report();
  reported = failed;
}
