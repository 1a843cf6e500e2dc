import { checkForUpdate } from 'expo-in-app-updates';

/** The store itself compares: by the count of builds, not by the version that a user sees. */
export const isUpdateInStore = async (): Promise<boolean> =>
  (await checkForUpdate()).updateAvailable;
