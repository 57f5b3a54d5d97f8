/*
 * Turns the code of a gift card into credit for the customer who asks. A code that is found leaves
 * the unredeemed cards, and its cents are added to the object that creditOf shares with the other
 * modules.
 */
import { readFields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { records } from '../../world.ts';
import { ownCustomer } from '../access.ts';
import { creditOf } from './credit.ts';
import type { Cents } from '../pricing/money.ts';

/** The cards that nobody has redeemed yet. */
const unredeemed = records(
  () =>
    new Map<string, Cents>([
      ['GIFT-25', 2500],
      ['GIFT-50', 5000],
      ['GIFT-200', 20_000],
    ]),
);

export const giftCardsModule: Module = (server, world) => {
  server.post('/api/giftcard/:code/redeem', async (c) => {
    const customer = ownCustomer(c, world, String((await readFields(c)).redeemer_user_id));
    const code = c.req.param('code').toUpperCase();
    const cents = unredeemed(world).get(code);
    if (!cents) throw refusal(404);
    // Nothing is awaited between the lookup and this line, so two requests with the same code
    // can't both find it.
    unredeemed(world).delete(code);
    creditOf(world, customer).cents += cents;
    return c.json({ amount_redeemed: cents / 100 });
  });
};
