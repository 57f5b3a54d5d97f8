/*
 * Answers both order lists as empty, after ownCustomer has had the chance to refuse the caller.
 */
import type { Module } from '../module.ts';
import { ownCustomer } from './access.ts';

/** Past orders. Nobody has any yet. */
export const ordersModule: Module = (server, world) => {
  server.get('/api/order/user/:userId/history', (c) => {
    ownCustomer(c, world);
    return c.json([]);
  });

  server.get('/api/order/user/:userId/coupon/:couponId', (c) => {
    ownCustomer(c, world);
    return c.json([]);
  });
};
