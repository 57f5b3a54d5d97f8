/*
 * Answers the app's requests about a customer's coming deliveries. The cart list and the single
 * cart both go through weeksOf, so a week looks the same in either, while the upcoming deliveries
 * map the same open boxes to other field names. Boxes have no contents here: counts, items and
 * sums are constants, and the list of skipped weeks is empty.
 */
import { cutOffOf } from '../calendar.ts';
import type { Customer } from '../customers.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';
import type { World } from '../world.ts';
import { askingCustomer, ownCustomer } from './access.ts';
import { openBoxes } from './boxes.ts';

/** The weeks in the form that a user record lists them. */
export const weeksOf = (world: World, customer: Customer) =>
  openBoxes(world, customer).map(({ id, day, status }) => ({
    id,
    type: 'CURATED',
    status,
    item_count: 0,
    // A date without a zone: midnight in any zone is the day before on some phone.
    delivery_date: `${day} 00:00:00`,
    changed_delivery_date: `${day} 00:00:00`,
    last_call_date: cutOffOf(day),
  }));

export const weeksModule: Module = (server, world) => {
  server.get('/api/user/:userId/cart', (c) => c.json(weeksOf(world, ownCustomer(c, world))));

  server.get('/api/user/:userId/upcoming-deliveries', (c) =>
    c.json(
      openBoxes(world, ownCustomer(c, world)).map(({ id, day, status }) => ({
        order_id: id,
        delivery_date: day,
        status,
        invoice_uri: '',
        line_item_count: 0,
        line_items: [],
      })),
    ),
  );

  server.get('/api/user/:userId/future-skipped-cart', (c) => {
    // The result is dropped because the answer is the same for everyone; the call stays for what
    // it checks about the asker.
    ownCustomer(c, world);
    return c.json([]);
  });

  server.get('/api/cart/:cartId', (c) => {
    const customer = askingCustomer(c, world);
    // The path gives the id as text, hence String(id). Only the asker's own open boxes are
    // searched, so another customer's cart ends in the same 404 as an unknown one.
    const week =
      customer && weeksOf(world, customer).find(({ id }) => String(id) === c.req.param('cartId'));
    if (!week) throw refusal(404);
    return c.json({ ...week, ...emptyBox, cutoff_time: week.last_call_date });
  });
};

/**
 * Shares no key with a week, so spreading it over one overwrites nothing.
 */
const emptyBox = {
  is_skippable: true,
  items: [],
  subtotal: '0.00',
  discounted_subtotal: '0.00',
  coupon: null,
  discounts: [],
  serviceFees: [],
  requirements: {
    progression: { percent: 0, missing_for_fulfillment: 45, message_id: '' },
    cart_minumum: '45.00',
  },
  summary: {
    subtotal: '0.00',
    plan_total: '0.00',
    incremental_servings_count: 0,
    serving_adjustments_total: '0.00',
    premium_picks_total: '0.00',
    addons_total: '0.00',
    discount_total: '0.00',
    discounts: [],
    taxes: [],
    tax_total: '0.00',
    credit_total: '0.00',
    credit_amount: '0.00',
    grand_total: '0.00',
    average_price_per_portion: '0.00',
    frozen_items_total: '0.00',
    fees: [],
  },
};
