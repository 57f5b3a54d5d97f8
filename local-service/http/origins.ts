import { cors } from 'hono/cors';

import { isLoopbackPage } from './visitors.ts';

/** Pages of this machine may ask from another port, and read the answers. */
export const admitLoopbackPages = cors({
  origin: (origin) => (isLoopbackPage(origin) ? origin : null),
  allowMethods: ['GET', 'POST', 'PATCH', 'DELETE'],
  maxAge: 600,
});
