import { restartApp } from '@/platform/restart';
import { persistence } from '../store';

/** Starts the app anew with what the store holds now. */
export async function restartWithState(): Promise<void> {
  await persistence.flush();
  await restartApp();
}
