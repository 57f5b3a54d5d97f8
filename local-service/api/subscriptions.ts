import { addDays, type Day, type Weekday } from '../calendar.ts';
import type { Customer } from '../customers.ts';
import { perCustomer, type World } from '../world.ts';
import { creditOf } from './account/credit.ts';
import { deliveryDayIn, firstOpenDay, openingDay } from './boxes/schedule.ts';
import { plans, type Plan } from './plans/sizes.ts';

export type Subscription = {
  id: number;
  subscription_type: 'SCHEDULED' | 'MEMBERSHIP';
  state: 'ACTIVE' | 'CANCELLED';
  started_at: string;
  delivery_day: Weekday;
  frequency_value: number;
  plan_frequency_id: number;
  product: Plan;
  /** Nothing comes before this day, which is one of its weekday. */
  initial_cycle_date?: Day;
  coupon_code?: string;
  /** Why the customer left, in their own or the app's words. */
  cancellation_reason?: string;
};

export const subscriptionsOf = perCustomer((world, { story }): Subscription[] => {
  const product = plans.find((plan) => plan.plan_tag === story.plan);
  if (!product) return [];
  const weeksSinceStart = (story.pastOrders ?? 0) + (story.cancelledWeeksAgo ?? 0) + 2;
  return [
    {
      id: world.nextId(),
      subscription_type: 'SCHEDULED',
      state: story.cancelledWeeksAgo ? 'CANCELLED' : 'ACTIVE',
      started_at: addDays(openingDay(world), -7 * weeksSinceStart),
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

/** Whoever leaves loses their credit. Without a subscription there is nothing to do. */
export function cancelSubscription(world: World, customer: Customer, reason: string): void {
  const subscription = activeSubscription(world, customer);
  if (!subscription) return;
  subscription.state = 'CANCELLED';
  subscription.cancellation_reason = reason;
  creditOf(world, customer).cents = 0;
}

/** The earliest delivery of a subscription that can still be changed on the given day. */
export function nextDeliveryOf(subscription: Subscription, today: Day): Day {
  const open = firstOpenDay(subscription.delivery_day, today);
  const { initial_cycle_date: first = open } = subscription;
  return first > open ? first : open;
}
