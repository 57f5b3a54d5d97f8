/*
 * Serves the credit that a customer's story gives them, zero if it names none.
 */
import { perCustomer } from '../customers.ts';
import type { Module } from '../module.ts';
import { ownCustomer } from './access.ts';

/** What a customer has left to spend. */
export const creditOf = perCustomer((_, { story }) => ({ dollars: Number(story.credit ?? 0) }));

export const creditModule: Module = (server, world) => {
  server.get('/api/user/:userId/credit', (c) => {
    const { dollars } = creditOf(world, ownCustomer(c, world));
    // Sent as text with two decimals, 5 becoming "5.00".
    return c.json({ credit_amount: dollars.toFixed(2) });
  });
};
