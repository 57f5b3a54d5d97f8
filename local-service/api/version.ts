import type { Module } from '../module.ts';

/** The oldest app that may still be used. Faults can answer with a newer one. */
export const versionModule: Module = (server) => {
  server.get('/api/version', (c) => c.json({ minimal: '1.0.0' }));
};
