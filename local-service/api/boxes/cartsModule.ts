/*
 * Serves the routes that show a box, change its lines, put a coupon on it and check whether it
 * could go out. Each request first finds the box and its owner; those that change something also
 * need it to be open and not skipped. Refusals are thrown before anything is stored, and the
 * answer is then built afresh from the changed state.
 */
import type { Context } from 'hono';

import { readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { askingCustomer } from '../access.ts';
import { findCoupon } from '../pricing/offers.ts';
import { boxesOf } from './box.ts';
import { cartRecord } from './cartRecord.ts';
import { changed } from './change.ts';
import { problemWith, walletOf } from './discount.ts';
import { readerOf } from './lineRecord.ts';
import { marketFor, openBoxes } from './open.ts';
import { quoteFor, reachesMinimum } from './quote.ts';

/** What is in one box and what it costs. The app calls a box a cart. */
export const cartsModule: Module = (server, world) => {
  // Looks through every customer's boxes, so that a box of somebody else gives 403 and an id that
  // nobody has gives 404. Ids are compared as text, so one that isn't a number simply matches
  // nothing.
  function ownBox(c: Context) {
    const asking = askingCustomer(c, world);
    for (const customer of world.customers) {
      const box = boxesOf(world, customer).find(({ id }) => String(id) === c.req.param('cartId'));
      if (box && customer !== asking) throw refusal(403);
      if (box) return { customer, box };
    }
    throw refusal(404);
  }

  function boxToChange(c: Context) {
    const { customer, box } = ownBox(c);
    // Compares by identity: openBoxes has to return the very objects that boxesOf does, or no box
    // could be changed.
    const isOpen = openBoxes(world, customer).includes(box);
    if (!isOpen || box.isSkipped) throw refusal(409, 'delivery_date_unavailable');
    return { customer, box };
  }

  server.get('/api/cart/:cartId', (c) => {
    const { customer, box } = ownBox(c);
    return c.json(cartRecord(world, customer, box, readerOf(c)));
  });

  server.post('/api/v2/cart/:cartId/items/:change{add|remove}', async (c) => {
    // The body is awaited before the box is looked up. From there to the assignment nothing waits,
    // so two requests can't overwrite each other's lines.
    const sent = await readFields(c);
    const { customer, box } = boxToChange(c);
    const lines = changed(box.lines, sent, marketFor(world, customer, box.day));
    if (box.isPromised && lines.length === 0) throw refusal(409);
    box.lines = lines;
    return c.json(cartRecord(world, customer, box, readerOf(c)));
  });

  server.patch('/api/cart/:cartId/coupon', async (c) => {
    const coupon = findCoupon(requiredText(await readFields(c), 'coupon_code'));
    const { customer, box } = boxToChange(c);
    const problem = coupon ? problemWith(world, customer, coupon) : 'coupon-not-found';
    if (problem) throw refusal(400, problem);
    // The coupon belongs to the customer, not to this box, and replaces the one they had.
    walletOf(world, customer).coupon = coupon;
    return c.json(cartRecord(world, customer, box, readerOf(c)));
  });

  // A weekly box goes out by itself after its cut-off. This only says whether it would, as it is.
  server.post('/api/cart/:cartId/checkout', (c) => {
    const { customer, box } = boxToChange(c);
    const quote = quoteFor(world, customer, box);
    // Comes before the minimum, so that a box with a line that is gone gets the code that says so.
    if (quote.lines.some(({ isAvailable }) => !isAvailable)) throw refusal(409, 'item_exception');
    if (!reachesMinimum(quote)) throw refusal(409);
    return c.json({ order_id: box.id, delivery_date: box.arrivesOn });
  });
};
