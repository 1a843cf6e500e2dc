import { downloadFile, type DownloadRequest } from '@/platform/downloads';
import { isConnected } from '@/platform/network';
import { markFailure, type RequestFailure } from './failure';
import { whileItMoves } from './whileItMoves';

/** A full disk, a refusal and a broken connection differ from having no network. */
async function explain(reason: unknown): Promise<RequestFailure> {
  const failure = markFailure(new Error(String(reason)) as RequestFailure);
  if (failure.noInternet && (await isConnected())) delete failure.noInternet;
  return failure;
}

/** Anything else would lead into the app itself. */
function mustLeadOutside(address: string): void {
  if (!/^https?:\/\//i.test(address)) throw new Error('The file has no address.');
}

/** Loads a file of any size to the device; until all of it is there, nothing is. */
export async function download(
  address: string,
  path: string,
  { signal, onProgress }: Partial<DownloadRequest> = {},
): Promise<void> {
  try {
    mustLeadOutside(address);
    await whileItMoves(
      (ending, hasMoved) =>
        downloadFile(address, path, {
          signal: ending,
          onProgress: (received, total) => {
            hasMoved();
            onProgress?.(received, total);
          },
        }),
      signal,
    );
  } catch (reason) {
    throw await explain(reason);
  }
}

/** Asks for a file that is there already: the server counts how often it is opened. */
export async function tellOpened(address: string): Promise<void> {
  try {
    mustLeadOutside(address);
    await whileItMoves(async (signal) => {
      const { status, body } = await fetch(address, { signal });
      void body?.cancel();
      if (status !== 200) throw new Error(`The server answered ${status}`);
    });
  } catch (reason) {
    throw await explain(reason);
  }
}
