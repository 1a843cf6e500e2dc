import { storedFile } from './downloads';

/** A document's bytes, of which only those that are needed are fetched. */
export interface PdfContent {
  length: number;
  read(begin: number, end: number): Promise<Uint8Array>;
}

const inBlob = (blob: Blob): PdfContent => ({
  length: blob.size,
  read: async (begin, end) => new Uint8Array(await blob.slice(begin, end).arrayBuffer()),
});

export const openStoredPdf = async (path: string): Promise<PdfContent> =>
  inBlob(await storedFile(path));

/** Milliseconds that a server may take until it begins to answer. */
const timeout = 30_000;

function askFor(address: string, begin: number, end: number, signal: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The server is silent.')), timeout);
  });
  const reply = fetch(address, { headers: { Range: `bytes=${begin}-${end - 1}` }, signal });
  return Promise.race([reply, silence]).finally(() => clearTimeout(timer));
}

async function readWhole(address: string, signal: AbortSignal): Promise<PdfContent> {
  const reply = await fetch(address, { signal });
  if (!reply.ok) throw new Error(`The server answered ${reply.status}`);
  return inBlob(await reply.blob());
}

/** Until the network is back, or for a moment. */
export const forNetwork = () =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      removeEventListener('online', end);
      resolve();
    };
    const timer = setTimeout(end, 2000);
    addEventListener('online', end);
  });

export async function openPdfAddress(address: string, signal: AbortSignal): Promise<PdfContent> {
  const first = await askFor(address, 0, 1, signal);
  void first.body?.cancel();
  const length = Number(/\/(\d+)$/.exec(first.headers.get('Content-Range') ?? '')?.[1]);
  // Not every server has parts to give, or tells other sites of what size the whole is.
  if (first.status !== 206 || !length) return readWhole(address, signal);

  async function read(begin: number, end: number): Promise<Uint8Array> {
    for (let place = first.url; ; place = address) {
      try {
        const reply = await askFor(place, begin, end, signal);
        if (reply.status === 206) return new Uint8Array(await reply.arrayBuffer());
      } catch {
        // A page waits for the network: what has been read until then isn't lost.
      }
      signal.throwIfAborted();
      await forNetwork();
    }
  }
  return { length, read };
}
