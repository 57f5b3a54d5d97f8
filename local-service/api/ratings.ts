import type { Module } from '../module.ts';
import { ownCustomer } from './access.ts';

/** The delivered order that waits for a rating: none, as long as ratings are not played. */
export const ratingsModule: Module = (server, world) => {
  for (const path of ['/api/ratings', '/api/v2/ratings']) {
    server.get(path, (c) => {
      ownCustomer(c, world, c.req.query('userId'));
      return c.json({});
    });
  }
};
