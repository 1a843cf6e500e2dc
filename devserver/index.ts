/*
 * Puts all the areas together into one HTTP server and carries each request through it. A start
 * makes fresh controls and a router, lets the areas register their routes, and listens. A request
 * gets its cross-origin headers, is read and parsed, is recorded among the arrivals, may meet a
 * fault, and is then answered by the matching route out of the world of the controls. The caller
 * gets those same controls back, extended by an address and a way to close, so that the caller and
 * the control routes act on one state.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { about } from './about';
import { Controls, controlRoutes } from './controls';
import { documents } from './documents';
import { fileContents } from './learning/fileContents';
import { lessons } from './learning/lessons';
import { coursePages } from './learning/pages';
import { maker } from './maker';
import { pictures } from './pictures';
import { push } from './push';
import { reCaptcha } from './reCaptcha';
import { nothing, send, text, type Reply } from './replies';
import { reading } from './reading';
import { rest } from './rest';
import { Router, type Area, type DevRequest } from './router';
import { saml } from './saml';
import { sessionCodes } from './sessionCodes';
import { soap } from './soap';
import { video } from './video';

/** Every area of the customer's servers that is stood in for. */
const areas: Area[] = [
  about,
  soap,
  ...rest,
  pictures,
  coursePages,
  fileContents,
  lessons,
  reading,
  video,
  push,
  documents,
  reCaptcha,
  maker,
  saml,
  sessionCodes,
];

export interface DevServer extends Controls {
  url: string;
  close(): Promise<void>;
}

/**
 * Control paths are neither recorded as arrivals nor meet faults, so steering the server doesn't
 * disturb what is being observed.
 */
const isControl = (path: string) => path.toLowerCase().startsWith('/__dev/');

/**
 * Gives undefined for an empty body, an object for a form, the parsed value for JSON, and text for
 * the rest.
 */
async function readBody(message: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of message) chunks.push(chunk as Buffer);
  const bytes = Buffer.concat(chunks);
  const type = message.headers['content-type'] ?? '';
  if (!bytes.length) return undefined;
  if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/i.test(type)) {
    // The content type goes along whole because it holds the boundary between the parts of a
    // multipart body. Of fields with the same name the last one stays.
    const form = new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } });
    // React Native's types know no iteration of a form.
    return Object.fromEntries((await form.formData()) as unknown as Iterable<[string, unknown]>);
  }
  if (!/json/i.test(type)) return bytes.toString();
  try {
    return JSON.parse(bytes.toString()) as unknown;
  } catch {
    // Broken JSON reaches the route as text instead of failing the request here.
    return bytes.toString();
  }
}

/** Browsers ask first whether another address may be called, and with which headers. */
function allowBrowsers({ headers }: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', headers.origin ?? '*');
  response.setHeader('Access-Control-Expose-Headers', '*');
  response.setHeader('Access-Control-Allow-Methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  const asked = headers['access-control-request-headers'];
  if (asked) response.setHeader('Access-Control-Allow-Headers', asked);
}

/** Starts a server with a state of its own; any free port of this computer unless one is named. */
export async function startDevServer({ port = 0, host = '127.0.0.1' } = {}): Promise<DevServer> {
  const controls = new Controls();
  const router = new Router();
  for (const area of [controlRoutes(controls), ...areas]) area(router);

  async function answer(request: DevRequest): Promise<Reply | 'no answer'> {
    // 'no answer' or a fault with a status ends the matter before a route runs. Any other fault
    // lets the route do its work, changes to the world included, and then overrides single fields
    // of its reply.
    const fault = !isControl(request.path) && (await controls.meetFault(request));
    if (fault === 'no answer' || (fault && 'status' in fault)) return fault;
    const route = router.find(request.method, request.path);
    if (!route) return text(`No route ${request.method} ${request.path}`, 404);
    const reply = await route.answer({ ...request, params: route.params }, controls.world);
    return { ...reply, ...fault };
  }

  async function serve(message: IncomingMessage, response: ServerResponse) {
    allowBrowsers(message, response);
    if (message.method === 'OPTIONS') return send(message, response, nothing());
    const { pathname, searchParams } = new URL(message.url ?? '/', 'http://localhost');
    const request: DevRequest = {
      method: message.method ?? 'GET',
      path: pathname,
      query: searchParams,
      params: {},
      headers: message.headers,
      body: await readBody(message),
    };
    const { method, path, headers, body } = request;
    // Recorded before it is answered, with status 0, and filled in afterwards through the same
    // object. What fails or gets no answer therefore stays in the list with 0.
    const arrival = {
      method,
      path,
      query: Object.fromEntries(searchParams),
      headers,
      body,
      status: 0,
    };
    if (!isControl(path)) controls.arrivals.push(arrival);
    const reply = await answer(request);
    if (reply === 'no answer') return void message.socket.destroy();
    arrival.status = reply.losesAnswer ? 0 : reply.status;
    await send(message, response, reply);
  }

  const server = createServer((message, response) => {
    serve(message, response).catch((error: unknown) => {
      // Whoever asked has gone, as when an upload is cancelled.
      if (message.destroyed && !message.complete) return;
      console.error(`${message.method} ${message.url}:`, error);
      // Once the headers are out the status can't change any more, so the connection is cut
      // instead.
      if (response.headersSent) response.destroy();
      else response.writeHead(500).end(String(error));
    });
  });
  // A port that is taken emits 'error' and never calls back, so both outcomes have to settle the
  // promise.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  // The controls themselves are extended, not a copy, since the routes registered above hold on to
  // this object. The port is read only now: for port 0 the system picks one while starting to
  // listen.
  return Object.assign(controls, {
    url: `http://${host}:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        // Closing calls back only when the last connection has ended, so open ones are cut right
        // after it.
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  });
}
