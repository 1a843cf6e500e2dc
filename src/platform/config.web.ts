import Constants from 'expo-constants';
import type { BuildConfig } from './config';

export type { BuildConfig, UpdateAddress } from './config';

/** A build made for tests takes its servers' addresses from the page that opens it. */
const testValues =
  process.env.EXPO_PUBLIC_TEST_HOOKS === '1'
    ? (globalThis as { __edition?: Partial<BuildConfig> }).__edition
    : undefined;

export const buildConfig: BuildConfig = {
  ...(Constants.expoConfig?.extra as BuildConfig),
  ...testValues,
};
