import type { Hono } from 'hono';

import type { World } from './world.ts';

/**
 * One subject of the service (addresses, cards, weeks, …): it adds its routes to the server and
 * keeps what it must remember in the world. Give the routes their full path, "/api/…" included.
 * What a module remembers belongs in `records(…)` of world.ts, so that a new scenario clears it.
 */
export type Module = (server: Hono, world: World) => void;
