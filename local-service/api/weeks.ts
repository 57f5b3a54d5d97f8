import { addDays, cutOffOf, dayOf, weekdayOf, type Day } from '../calendar.ts';
import { perCustomer, type Customer } from '../customers.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';
import type { World } from '../world.ts';
import { askingCustomer, ownCustomer } from './access.ts';
import { activeSubscription } from './subscriptions.ts';

/** The identifier of the box of each delivery day that was ever shown. */
const boxesOf = perCustomer(() => new Map<Day, number>());

/** The open weeks of a subscription: as the clock moves on, one closes and another opens. */
function openWeeks(world: World, customer: Customer): { id: number; day: Day }[] {
  const subscription = activeSubscription(world, customer);
  if (!subscription) return [];
  const today = dayOf(world.now());
  const boxes = boxesOf(world, customer);
  return Array.from({ length: 70 }, (_, ahead) => addDays(today, ahead + 1))
    .filter((day) => weekdayOf(day) === subscription.delivery_day && cutOffOf(day) >= today)
    .slice(0, customer.story.weeks ?? 3)
    .map((day) => {
      const id = boxes.get(day) ?? world.nextId();
      boxes.set(day, id);
      return { id, day };
    });
}

/** The weeks in the form that a user record lists them. */
export const weeksOf = (world: World, customer: Customer) =>
  openWeeks(world, customer).map(({ id, day }) => ({
    id,
    type: 'CURATED',
    status: 'ACTIVE',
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
      openWeeks(world, ownCustomer(c, world)).map(({ id, day }) => ({
        order_id: id,
        delivery_date: day,
        status: 'ACTIVE',
        invoice_uri: '',
        line_item_count: 0,
        line_items: [],
      })),
    ),
  );

  server.get('/api/user/:userId/future-skipped-cart', (c) => {
    ownCustomer(c, world);
    return c.json([]);
  });

  server.get('/api/cart/:cartId', (c) => {
    const customer = askingCustomer(c, world);
    const week =
      customer && weeksOf(world, customer).find(({ id }) => String(id) === c.req.param('cartId'));
    if (!week) throw refusal(404);
    return c.json({ ...week, ...emptyBox, cutoff_time: week.last_call_date });
  });
};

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
