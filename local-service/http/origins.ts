import { cors } from 'hono/cors';

const loopback = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** Pages of this machine may ask from another port; pages from anywhere else may not. */
export const admitLoopbackPages = cors({
  origin: (origin) => (loopback.test(origin) ? origin : null),
  allowMethods: ['GET', 'POST', 'PATCH', 'DELETE'],
  maxAge: 600,
});
