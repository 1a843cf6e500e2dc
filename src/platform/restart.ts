import { reloadAppAsync } from 'expo';

/** Starts the app anew, as if the user had closed and opened it. */
export const restartApp = (): Promise<void> => reloadAppAsync();
