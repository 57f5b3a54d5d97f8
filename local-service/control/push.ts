import { streamSSE } from 'hono/streaming';

import { readFields } from '../http/bodies.ts';
import type { Module } from '../module.ts';

/** Messages for the phone. Every page that listens gets those that are pushed while it does. */
export const pushModule: Module = (server) => {
  const listeners = new Set<(message: string) => void>();

  server.post('/control/push', async (c) => {
    const message = JSON.stringify(await readFields(c));
    for (const tell of listeners) tell(message);
    return c.json({ phones: listeners.size });
  });

  server.get('/control/push', (c) =>
    streamSSE(c, async (stream) => {
      const tell = (data: string) => void stream.writeSSE({ data });
      listeners.add(tell);
      await new Promise<void>((resolve) => stream.onAbort(resolve));
      listeners.delete(tell);
    }),
  );
};
