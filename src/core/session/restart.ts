import { restartApp } from '@/platform/restart';
import { flushState } from '../store';

/** Starts the app anew with what the store holds now. */
export async function restartWithState(): Promise<void> {
  await flushState();
  await restartApp();
}
