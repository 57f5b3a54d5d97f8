/*
 * Holds a customer's credit as whole cents, started from the dollar amount in the story, and
 * reports it in dollars. Other modules change the cents on the shared object in place.
 */
import type { Module } from '../../module.ts';
import { perCustomer } from '../../world.ts';
import { ownCustomer } from '../access.ts';
import { dollars } from '../pricing/money.ts';

/** What a customer has left to spend. */
export const creditOf = perCustomer((_, { story }) => ({
  cents: Math.round(Number(story.credit ?? 0) * 100),
}));

export const creditModule: Module = (server, world) => {
  server.get('/api/user/:userId/credit', (c) => {
    const { cents } = creditOf(world, ownCustomer(c, world));
    return c.json({ credit_amount: dollars(cents) });
  });
};
