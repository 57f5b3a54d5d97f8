import { optionalText, readFields } from '../../http/bodies.ts';
import type { Module } from '../../module.ts';

/** A phone that allows push messages names itself. The request log shows what it said. */
export const devicesModule: Module = (server) => {
  server.post('/api/notification/token', async (c) => {
    const sent = await readFields(c);
    return c.json({
      token: optionalText(sent, 'token') ?? '',
      device_id: optionalText(sent, 'device_id') ?? '',
      enabled: true,
    });
  });
};
