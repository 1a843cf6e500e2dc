import { json, nothing, text } from './replies';
import type { Router } from './router';
import type { World } from './world';

/** A control for whoever isn't in this process. A wrong call is answered with 400 and the reason. */
export const command = (
  router: Router,
  path: string,
  act: (body: Record<string, unknown>, world: World) => unknown,
) =>
  router.post(`/__dev/${path}`, ({ body }, world) => {
    try {
      const result = act((body ?? {}) as Record<string, unknown>, world);
      return result === undefined ? nothing() : json(result);
    } catch (error) {
      return text(String(error), 400);
    }
  });
