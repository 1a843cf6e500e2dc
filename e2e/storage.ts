/*
 * Collects what a page holds in its cookies, local and session storage and IndexedDB into one
 * string that a test can search. The work runs inside the page, where `read` takes nested values
 * apart down to texts.
 */
import type { Page } from 'playwright-core';

/** Everything that the page has stored, as far as it can be read: texts, bytes and open keys. */
export const readableStorage = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const answer = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const texts: string[] = [document.cookie];
    const read = async (value: unknown): Promise<void> => {
      if (value instanceof CryptoKey) {
        // A key that can't be exported adds nothing to the result.
        if (value.extractable)
          texts.push(JSON.stringify(await crypto.subtle.exportKey('jwk', value)));
      } else if (value instanceof Blob) {
        await read(await value.arrayBuffer());
      } else if (value instanceof ArrayBuffer || ArrayBuffer.isView(value)) {
        // The bytes may hold text in either encoding, so both readings are kept.
        texts.push(new TextDecoder().decode(value), new TextDecoder('utf-16le').decode(value));
      } else if (typeof value === 'object' && value !== null) {
        // Names count as well as values: `{ a: { b: 1 } }` adds `a`, `b` and `1`.
        for (const entry of Object.entries(value)) await read(entry[0]).then(() => read(entry[1]));
      } else {
        texts.push(String(value));
      }
    };
    await read({ ...localStorage });
    await read({ ...sessionStorage });
    for (const { name } of await indexedDB.databases()) {
      const database = await answer(indexedDB.open(name!));
      for (const store of database.objectStoreNames) {
        const records = database.transaction(store).objectStore(store);
        // Both requests are made before the first wait, as a transaction closes by itself once it
        // has none pending.
        const [keys, values] = await Promise.all([
          answer(records.getAllKeys()),
          answer(records.getAll()),
        ]);
        await read(keys);
        await read(values);
      }
      database.close();
    }
    return texts.join('\n');
  });
