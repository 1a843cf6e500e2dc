import { buildConfig } from '@/platform/config';
import { decryptData, encryptData, setImageShowKAndIv } from '@/platform/crypto';

export const encryptDataWithNativeEncryption = (text: string): Promise<string> => encryptData(text);
export const decryptDataWithNativeEncryption = (text: string): Promise<string> => decryptData(text);

/** Course data travels enciphered, in the direction that its command tells. */
export async function encryptOrDecryptAICCData(command: string, text: string): Promise<string> {
  if (command === 'putParam') return encryptData(text);
  // A unit that nobody has opened yet has no data.
  if (command === 'getParam') return text ? decryptData(text) : '';
  return text;
}

/** Without the key and the vector no photo address can be made. */
export const setEncryptionValues = async (): Promise<void> =>
  setImageShowKAndIv(buildConfig.imageKey, buildConfig.imageVector);
