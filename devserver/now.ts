import type { World } from './world';

export const now = (world: World): Date => new Date(Date.now() + world.clockAhead);
