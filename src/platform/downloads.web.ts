import type { DownloadRequest } from './downloads';
import { beginningLength, refusePage } from './foreignPage';

/*
 * The browser's files lie in the page's private file system, under the same paths as on phones.
 */

declare global {
  interface FileSystemFileHandle {
    /** Into another folder, in place of a file that has the name there. */
    move(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
  }
}

const folder = async (name: string, create = false) =>
  (await navigator.storage.getDirectory()).getDirectoryHandle(name, { create });

async function place(path: string, create = false) {
  const [first = '', name = ''] = path.split('/');
  return { parent: await folder(first, create), name };
}

/** What the last page didn't finish. What another page is still writing can't be removed. */
async function clean(): Promise<void> {
  const parts = await folder('unfinished');
  for await (const name of parts.keys()) await parts.removeEntry(name).catch(() => undefined);
}
const cleaning = Promise.resolve()
  .then(clean)
  .catch(() => undefined);

/** The browser holds a file that broke off for a moment longer: then it can't be removed yet. */
async function removePart(parts: FileSystemDirectoryHandle, name: string): Promise<void> {
  for (let attempt = 0; attempt < 20; attempt++) {
    const isLocked = await parts.removeEntry(name).then(
      () => false,
      (reason: DOMException) => reason.name === 'NoModificationAllowedError',
    );
    if (!isLocked) return;
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}

const counting = (total: number | undefined, onProgress: DownloadRequest['onProgress']) => {
  let received = 0;
  return new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(piece, out) {
      received += piece.length;
      onProgress(received, total);
      out.enqueue(piece);
    },
  });
};

/** Writes to the disk what comes. A file is there under its path once it is whole; else it fails. */
export async function downloadFile(
  address: string,
  path: string,
  { signal, onProgress }: DownloadRequest,
): Promise<void> {
  await cleaning;
  const reply = await fetch(address, { signal });
  if (reply.status !== 200 || !reply.body) {
    void reply.body?.cancel();
    throw new Error(`The server answered ${reply.status}`);
  }
  const total = Number(reply.headers.get('Content-Length')) || undefined;
  const parts = await folder('unfinished', true);
  const name = crypto.randomUUID();
  const part = await parts.getFileHandle(name, { create: true });
  try {
    const content = await part.createWritable();
    await reply.body.pipeThrough(counting(total, onProgress)).pipeTo(content, { signal });
    const beginning = (await part.getFile()).slice(0, beginningLength);
    refusePage(path, new Uint8Array(await beginning.arrayBuffer()));
    const target = await place(path, true);
    await part.move(target.parent, target.name);
  } catch (reason) {
    await removePart(parts, name);
    throw reason;
  }
}

/** Its content stays on the disk until it is read. */
export async function storedFile(path: string): Promise<File> {
  const { parent, name } = await place(path);
  return (await parent.getFileHandle(name)).getFile();
}

export const hasFile = (path: string): Promise<boolean> =>
  storedFile(path).then(
    () => true,
    () => false,
  );

/** In bytes. */
export const sizeOfFile = async (path: string): Promise<number> => (await storedFile(path)).size;

export async function removeFile(path: string): Promise<void> {
  const { parent, name } = await place(path);
  await parent.removeEntry(name);
}

/** An address that players and readers can open, until `release` is called. */
export async function openFile(path: string): Promise<{ uri: string; release: () => void }> {
  const uri = URL.createObjectURL(await storedFile(path));
  return { uri, release: () => URL.revokeObjectURL(uri) };
}
