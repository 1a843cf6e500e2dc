import { browserDevice } from './browserDevice';

/** Opens an address beside the app, which the new page can't reach. Checks nothing. */
export async function openAddress(address: string): Promise<boolean> {
  browserDevice.opened.push(address);
  const link = document.createElement('a');
  link.href = address;
  link.rel = 'noopener noreferrer';
  link.target = '_blank';
  link.click();
  return true;
}
