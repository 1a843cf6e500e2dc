import { browserDevice } from './browserDevice';

/*
 * Whether a phone has a screen lock, and which keyboard is in use, only native modules know. Until
 * the app has them, a phone counts as safe.
 */
export const hasScreenLock = async (): Promise<boolean> => browserDevice.hasScreenLock;
export const hasForeignKeyboard = async (): Promise<boolean> => browserDevice.hasForeignKeyboard;
