import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { setTimeout as pause } from 'node:timers/promises';

/** What becomes of a file on its way. */
export interface Hindrance {
  speed?: number;
  breaksAfter?: number;
  losesAnswer?: boolean;
}

export interface Reply extends Hindrance {
  status: number;
  headers: Record<string, string>;
  body?: string | Buffer | Readable | { path: string } | { bytes: Buffer };
}

const typed = (type: string) => (body: string, status: number) => ({
  status,
  headers: { 'Content-Type': `${type}; charset=utf-8` },
  body,
});

export const json = (value: unknown, status = 200): Reply =>
  typed('application/json')(JSON.stringify(value), status);
export const xml = (text: string, status = 200): Reply => typed('text/xml')(text, status);
export const text = (body: string, status = 200): Reply => typed('text/plain')(body, status);
export const html = (page: string, status = 200): Reply => typed('text/html')(page, status);
export const svg = (picture: string): Reply => typed('image/svg+xml')(picture, 200);
/** Server-sent events, for as long as the page listens. */
export const events = (body: Readable): Reply => ({
  status: 200,
  headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' },
  body,
});
export const moved = (Location: string): Reply => ({ status: 302, headers: { Location } });
export const nothing = (status = 204): Reply => ({ status, headers: {} });

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.json': 'application/json',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.m4a': 'audio/mp4',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.vtt': 'text/vtt; charset=utf-8',
  '.webp': 'image/webp',
};

/** A file of the disk; a player may ask for a part of it. */
export const file = (path: string): Reply => ({
  status: 200,
  headers: { 'Content-Type': types[extname(path).toLowerCase()] ?? 'application/octet-stream' },
  body: { path },
});

/** The same for what is made here. */
export const bytes = (content: Buffer, type: string): Reply => ({
  status: 200,
  headers: { 'Content-Type': type },
  body: { bytes: content },
});

/** The asked part as first and last byte; nothing when the whole is asked for, null when it can't be had. */
function askedPart(range: string | undefined, size: number): [number, number] | undefined | null {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (first === undefined || last === undefined || first + last === '') return undefined;
  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  return start > end ? null : [start, end];
}

/** Ten pieces a second. */
async function* hindered(content: Readable, { speed = Infinity, breaksAfter = Infinity }: Reply) {
  let sent = 0;
  for await (const chunk of content as AsyncIterable<Buffer>)
    for (let at = 0; at < chunk.length;) {
      const piece = chunk.subarray(at, at + Math.min(speed / 10, breaksAfter - sent));
      if (!piece.length) throw new Error('The connection breaks.');
      if (speed < Infinity) await pause(100);
      yield piece;
      at += piece.length;
      sent += piece.length;
    }
}

export async function send(request: IncomingMessage, response: ServerResponse, reply: Reply) {
  const { body, headers } = reply;
  if (reply.losesAnswer) {
    // A browser repeats by itself what broke before the first byte of its answer, and jsdom doesn't
    // notice a later break: what comes can't be read.
    response.writeHead(reply.status, { ...headers, 'Transfer-Encoding': 'chunked' }).flushHeaders();
    response.socket?.end('no chunk\r\n');
    return;
  }
  if (body === undefined || typeof body === 'string' || Buffer.isBuffer(body)) {
    response.writeHead(reply.status, headers);
    response.end(request.method === 'HEAD' ? undefined : body);
    return;
  }
  if (body instanceof Readable) {
    response.writeHead(reply.status, headers).flushHeaders();
    await pipeline(body, response).catch(() => undefined);
    return;
  }
  const size = 'path' in body ? (await stat(body.path)).size : body.bytes.length;
  const part = askedPart(request.headers.range, size);
  response.setHeader('Accept-Ranges', 'bytes');
  if (part === null) {
    response.writeHead(416, { 'Content-Range': `bytes */${size}` }).end();
    return;
  }
  const [start, end] = part ?? [0, size - 1];
  if (part) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`);
  response.writeHead(part ? 206 : reply.status, { ...headers, 'Content-Length': end - start + 1 });
  if (request.method === 'HEAD' || size === 0) response.end();
  else {
    const content =
      'path' in body
        ? createReadStream(body.path, { start, end })
        : Readable.from([body.bytes.subarray(start, end + 1)]);
    // A player that seeks drops the connection; that is no fault.
    await pipeline(hindered(content, reply), response).catch(() => undefined);
  }
}
