/*
 * Turns a built folder into an HTTP server on the loopback address. The file names are listed once
 * at the start, and that list alone decides between an answer and a 404. A file is read, and
 * compressed if its kind gains from it, on its first request and then kept in memory, so later
 * requests cost no disk or compression time. Files added after the start aren't found.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mjs': 'text/javascript',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const compressed = /\.(css|html|js|json|mjs|svg|ttf|wasm)$/;

const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };

function load(folder: string, name: string) {
  const bytes = readFileSync(join(folder, name));
  const small = compressed.test(name);
  return {
    body: small ? brotliCompressSync(bytes, quality) : bytes,
    headers: {
      'Content-Type': types[extname(name)] ?? 'application/octet-stream',
      // Exported files carry a hash of their content in their names; the page itself doesn't.
      'Cache-Control': name.endsWith('.html') ? 'no-cache' : 'public, max-age=31536000, immutable',
      ...(small && { 'Content-Encoding': 'br' }),
    },
  };
}

/** Serves an exported web build as a web host would; a path without a file is the app's own. */
export async function serveSite(folder: string) {
  // The request paths use forward slashes, so names from a Windows folder are brought to that form
  // to match.
  const names = new Set(
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) =>
      name.replace(/\\/g, '/'),
    ),
  );
  const files = new Map<string, ReturnType<typeof load>>();
  const server = createServer((request, response) => {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://site').pathname).slice(1);
    // The extension decides: `/main/polls` gets the page, while a missing `/logo.png` gets a 404
    // instead of HTML.
    const name = extname(path) ? path : 'index.html';
    if (!names.has(name)) return void response.writeHead(404).end();
    const file = files.get(name) ?? load(folder, name);
    files.set(name, file);
    response.writeHead(200, file.headers).end(file.body);
  });
  // Port 0 lets the system pick a free one, so several sites can run side by side; the address is
  // known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close() {
      server.close();
      // Connections that the browser keeps open would otherwise hold the server, and with it the
      // process.
      server.closeAllConnections();
    },
  };
}
