import { addDays, cutOffOf, dayOf, weekdayOf, type Day } from '../calendar.ts';
import { perCustomer, type Customer } from '../customers.ts';
import type { World } from '../world.ts';
import { activeSubscription } from './subscriptions.ts';

/** What a customer gets on one delivery day. A module that needs more adds a field. */
export type Box = {
  /** The app calls it the identifier of the cart. */
  id: number;
  day: Day;
  status: 'ACTIVE' | 'CANCELLED';
};

/** Every box that was ever shown, by its day. */
const boxesOf = perCustomer(() => new Map<Day, Box>());

/** The boxes that can still be changed: as the clock moves on, one closes and another opens. */
export function openBoxes(world: World, customer: Customer): Box[] {
  const subscription = activeSubscription(world, customer);
  if (!subscription) return [];
  const today = dayOf(world.now());
  return Array.from({ length: 70 }, (_, ahead) => addDays(today, ahead + 1))
    .filter((day) => weekdayOf(day) === subscription.delivery_day && cutOffOf(day) >= today)
    .slice(0, customer.story.weeks ?? 3)
    .map((day) => boxOn(world, customer, day));
}

function boxOn(world: World, customer: Customer, day: Day): Box {
  const boxes = boxesOf(world, customer);
  const known = boxes.get(day);
  if (known) return known;
  const box: Box = { id: world.nextId(), day, status: 'ACTIVE' };
  boxes.set(day, box);
  return box;
}
