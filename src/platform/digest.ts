import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** A short text that stands for a long one: another text has another. */
export const digest = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
