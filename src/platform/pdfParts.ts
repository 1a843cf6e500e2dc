import { version } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { forNetwork } from './pdfContent';

/*
 * The reader's worker, character maps, fonts and decoders. Those that came with a download are kept
 * apart from the browser's cache, which may be emptied at any time.
 */

/** Put there by metro.config.js. */
export const folder = `/pdfjs-${version}/`;
const storeName = `pdfjs-${version}`;

/** Pages that came without encryption have no such place, and private ones may refuse it. */
const openStore = async () =>
  globalThis.caches?.open(storeName).catch(() => undefined) ?? undefined;

async function fetchPart(name: string): Promise<Response> {
  const reply = await fetch(folder + name);
  // Hosts may answer with the app's page where a file is missing, networks with their own.
  if (reply.ok && !reply.headers.get('Content-Type')?.includes('html')) return reply;
  void reply.body?.cancel();
  throw new Error(`The server has no ${name}: ${reply.status}`);
}

export const readPart = async (name: string): Promise<Response> =>
  (await (await openStore())?.match(folder + name)) ?? fetchPart(name);

/** Takes along what any document may need. */
export async function fetchReader(): Promise<void> {
  const store = await openStore();
  async function keep(name: string): Promise<Response> {
    const kept = await store?.match(folder + name);
    if (kept) return kept;
    const content = await (await fetchPart(name)).blob();
    // Without room for it, the browser's cache may still have it.
    await store?.put(folder + name, new Response(content)).catch(() => undefined);
    return new Response(content);
  }
  const names = (await (await keep('files.json')).json()) as string[];
  await Promise.all(names.map(keep));
  // An update of the app may have brought another reader.
  for (const name of (await globalThis.caches?.keys()) ?? [])
    if (/^pdfjs-/.test(name) && name !== storeName) await caches.delete(name);
}

const folders = { cMapUrl: 'cmaps', standardFontDataUrl: 'standard_fonts', wasmUrl: 'wasm' };

/**
 * Gives the library what a page needs. It would draw the page without what is missing, and blank
 * pages would count as read: so the page waits for the network.
 */
export const partsUntil = (closing: AbortSignal) =>
  class {
    async fetch({ kind, filename }: { kind: keyof typeof folders; filename: string }) {
      for (;;) {
        try {
          const part = await readPart(`${folders[kind]}/${filename}`);
          return new Uint8Array(await part.arrayBuffer());
        } catch {
          closing.throwIfAborted();
          await forNetwork();
        }
      }
    }
  };
