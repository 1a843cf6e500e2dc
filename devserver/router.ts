import type { IncomingHttpHeaders } from 'node:http';
import type { Reply } from './replies';
import type { World } from './world';

export interface DevRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  /** The values of the route's `:names`. */
  params: Record<string, string>;
  headers: IncomingHttpHeaders;
  /** JSON as its value, a form as its record with files as `File`, anything else as text. */
  body: unknown;
}

type Answer = (request: DevRequest, world: World) => Reply | Promise<Reply>;

interface Route {
  method: string;
  pattern: RegExp;
  /** How many parts of the path are open. */
  open: number;
  answer: Answer;
}

/** `/a/:id/*` as an expression: names take one part of a path, a star takes the rest. */
export function pathPattern(path: string): RegExp {
  const source = path
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\*/g, '.*');
  return new RegExp(`^${source}/?$`, 'i');
}

export class Router {
  readonly #routes: Route[] = [];

  #on = (method: string) => (path: string, answer: Answer) => {
    const open = path.match(/[:*]/g)?.length ?? 0;
    this.#routes.push({ method, pattern: pathPattern(path), open, answer });
    // `/users/settings` is met before `/users/:id`, whichever area comes first.
    this.#routes.sort((one, other) => one.open - other.open);
  };

  readonly get = this.#on('GET');
  readonly post = this.#on('POST');
  readonly put = this.#on('PUT');
  readonly delete = this.#on('DELETE');

  find(
    asked: string,
    path: string,
  ): { answer: Answer; params: Record<string, string> } | undefined {
    const method = asked === 'HEAD' ? 'GET' : asked;
    for (const route of this.#routes) {
      const match = route.method === method && route.pattern.exec(path);
      if (!match) continue;
      const params = Object.entries(match.groups ?? {});
      return {
        answer: route.answer,
        params: Object.fromEntries(
          params.map(([name, value]) => [name, decodeURIComponent(value)]),
        ),
      };
    }
    return undefined;
  }
}

/** One area of the servers: its file adds its routes. */
export type Area = (router: Router) => void;
