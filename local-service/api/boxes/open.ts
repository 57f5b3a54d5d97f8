import { dayOf, type Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { homeOf } from '../account/addresses.ts';
import { defaultArea } from '../delivery/areas.ts';
import { activeSubscription, nextDeliveryOf, subscriptionsOf } from '../subscriptions.ts';
import { boxesOf, type Box } from './box.ts';
import { chosenFor } from './fill.ts';
import type { Market } from './line.ts';
import { weeklyFrom } from './schedule.ts';

/** The days on which a subscription delivers and that can still be changed, the earliest first. */
export function comingDays(world: World, customer: Customer, count: number): Day[] {
  const subscription = activeSubscription(world, customer);
  if (!subscription) return [];
  return weeklyFrom(nextDeliveryOf(subscription, dayOf(world.now())), count);
}

/** The boxes that the app shows as weeks: as the clock moves on, one closes and another opens. */
export const openBoxes = (world: World, customer: Customer): Box[] =>
  comingDays(world, customer, customer.story.weeks ?? 3).map((day) => boxOn(world, customer, day));

/** The box of a delivery day. It begins filled according to the plan. */
export function boxOn(world: World, customer: Customer, day: Day): Box {
  const boxes = boxesOf(world, customer);
  const known = boxes.find((box) => box.day === day);
  if (known) return known;
  const box: Box = {
    id: world.nextId(),
    day,
    arrivesOn: day,
    lines: chosenFor(marketFor(world, customer, day)),
    isSkipped: false,
    isPromised: false,
    isCalledOff: false,
  };
  boxes.push(box);
  return box;
}

export function marketFor(world: World, customer: Customer, day: Day): Market {
  const subscription = subscriptionsOf(world, customer).at(-1);
  if (!subscription) throw new Error('Only somebody who has subscribed has boxes.');
  const provinceCode = homeOf(world, customer)?.province_code ?? defaultArea.provinceCode;
  return { world, day, provinceCode, plan: subscription.product };
}
