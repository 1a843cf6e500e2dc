import Constants from 'expo-constants';

/** The version that a user sees. */
export const appVersion: string = Constants.expoConfig?.version ?? '';
