import { browserDevice } from './browserDevice';

export const hasScreenLock = async (): Promise<boolean> => browserDevice.hasScreenLock;
export const hasForeignKeyboard = async (): Promise<boolean> => browserDevice.hasForeignKeyboard;
