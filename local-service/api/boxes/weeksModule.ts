/*
 * Lets a customer skip and unskip weeks, and lists the weeks they have. The four POST routes share
 * the handler that onOneOf builds: it checks the day against a list, gets the box, applies the
 * change and answers with the cart. The routes differ in that list, which is either the open weeks
 * or the longer run of future ones, and in the change.
 */
import type { Context } from 'hono';

import type { Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { ownCustomer } from '../access.ts';
import { boxesOf, type Box } from './box.ts';
import { cartRecord, weeksOf } from './cartRecord.ts';
import { chosenFor } from './fill.ts';
import { readerOf } from './lineRecord.ts';
import { boxOn, comingDays, marketFor, openBoxes } from './open.ts';

/** How many weeks ahead a delivery can be skipped. */
const FARTHEST = 26;

/** Which weeks bring a box. Skipping or unskipping twice is the same as once: requests are resent. */
export const weeksModule: Module = (server, world) => {
  const openDays = (customer: Customer) => openBoxes(world, customer).map(({ day }) => day);
  const futureDays = (customer: Customer) => comingDays(world, customer, FARTHEST);

  // A promised box is refused before anything changes. Otherwise its lines are emptied, so the
  // choices made in it are gone.
  function skip(box: Box): void {
    if (box.isPromised) throw refusal(409);
    box.isSkipped = true;
    box.lines = [];
  }

  function unskip(box: Box, customer: Customer): void {
    if (box.isCalledOff) throw refusal(409, 'delivery_date_unavailable');
    // Only a skipped box is filled anew, from the plan. Without this condition a resent unskip
    // would overwrite what the customer has chosen since.
    if (box.isSkipped) box.lines = chosenFor(marketFor(world, customer, box.day));
    box.isSkipped = false;
  }

  const onOneOf =
    (daysOf: (customer: Customer) => Day[], change: typeof unskip) => async (c: Context) => {
      const customer = ownCustomer(c, world);
      const day = requiredText(await readFields(c), 'delivery_date');
      // This must come before boxOn, which creates and stores a box for whatever day it is given.
      if (!daysOf(customer).includes(day)) throw refusal(409, 'delivery_date_unavailable');
      const box = boxOn(world, customer, day);
      change(box, customer);
      return c.json(cartRecord(world, customer, box, readerOf(c)));
    };

  server.post('/api/cart/user/:userId/skip', onOneOf(openDays, skip));
  server.post('/api/cart/user/:userId/unskip', onOneOf(openDays, unskip));
  // These take an open week too: it may have opened since the app last asked.
  server.post('/api/cart/user/:userId/skip-future', onOneOf(futureDays, skip));
  server.post('/api/cart/user/:userId/unskip-future', onOneOf(futureDays, unskip));

  server.get('/api/user/:userId/cart', (c) => c.json(weeksOf(world, ownCustomer(c, world))));

  server.get('/api/user/:userId/future-skipped-cart', (c) => {
    const customer = ownCustomer(c, world);
    const boxes = boxesOf(world, customer);
    // Both lists start at the same next delivery, so cutting off the open ones leaves the weeks
    // behind them: with 3 open, 23 of the 26. A day without a stored box doesn't count as skipped.
    return c.json(
      futureDays(customer)
        .slice(openDays(customer).length)
        .filter((day) => boxes.some((box) => box.day === day && box.isSkipped))
        .map((day) => ({ delivery_date: day })),
    );
  });
};
