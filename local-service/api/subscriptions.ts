import { addDays, type Weekday } from '../calendar.ts';
import type { Customer } from '../customers.ts';
import { readFields, requiredText } from '../http/bodies.ts';
import type { Module } from '../module.ts';
import { perCustomer, type World } from '../world.ts';
import { ownCustomer } from './access.ts';
import { deliveryDayIn, openingDay } from './boxes/schedule.ts';
import { plans, type Plan } from './planSizes.ts';

export type Subscription = {
  id: number;
  subscription_type: 'SCHEDULED' | 'MEMBERSHIP';
  state: 'ACTIVE' | 'CANCELLED';
  started_at: string;
  delivery_day: Weekday;
  frequency_value: number;
  plan_frequency_id: number;
  product: Plan;
  /** Why the customer left, in their own or the app's words. */
  cancellation_reason?: string;
};

export const subscriptionsOf = perCustomer((world, { story }): Subscription[] => {
  const product = plans.find((plan) => plan.plan_tag === story.plan);
  if (!product) return [];
  return [
    {
      id: world.nextId(),
      subscription_type: 'SCHEDULED',
      state: 'ACTIVE',
      started_at: addDays(openingDay(world), -7 * ((story.pastOrders ?? 0) + 2)),
      delivery_day: deliveryDayIn(world, story),
      frequency_value: 7,
      plan_frequency_id: 1,
      product,
    },
  ];
});

export const activeSubscription = (world: World, customer: Customer): Subscription | undefined =>
  subscriptionsOf(world, customer).find(({ state }) => state === 'ACTIVE');

export const isSubscriber = (world: World, customer: Customer): boolean =>
  activeSubscription(world, customer) !== undefined;

export const subscriptionsModule: Module = (server, world) => {
  server.post('/api/user/:userId/cancel', async (c) => {
    const subscription = activeSubscription(world, ownCustomer(c, world));
    const reason = requiredText(await readFields(c), 'reason');
    if (subscription) {
      subscription.state = 'CANCELLED';
      subscription.cancellation_reason = reason;
    }
    return c.json({});
  });

  server.get('/api/user/:userId/subscription/last-cancelled', (c) => {
    const last = subscriptionsOf(world, ownCustomer(c, world)).findLast(
      ({ state }) => state === 'CANCELLED',
    );
    return c.json(last ? { ...last, create_payload: { delivery_day: last.delivery_day } } : null);
  });
};
