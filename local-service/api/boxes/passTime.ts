import { addDays, cutOffOf, dayOf, type Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { perCustomer, type World } from '../../world.ts';
import { creditOf } from '../account/credit.ts';
import { activeSubscription, nextDeliveryOf } from '../subscriptions.ts';
import { beginStory } from './beginning.ts';
import { boxesOf, type Box } from './box.ts';
import { discountAfter } from './discount.ts';
import { boxOn } from './open.ts';
import { orderFrom } from './order.ts';
import { quoteWith, reachesMinimum } from './quote.ts';
import { openingDay } from './schedule.ts';

const lastVisitOf = perCustomer((world, customer) => {
  beginStory(world, customer);
  return { day: openingDay(world) };
});

/**
 * Does what the kitchen did for a customer since they last asked. No timer runs: this comes before
 * every answer, so that nothing can be changed or cancelled that was due already.
 */
export function passTime(world: World, customer: Customer): void {
  const lastVisit = lastVisitOf(world, customer);
  const today = dayOf(world.now());
  if (today < lastVisit.day) takeBackOrdersAfter(world, customer, today);
  const subscription = activeSubscription(world, customer);
  if (subscription) {
    const first = nextDeliveryOf(subscription, lastVisit.day);
    for (let day = first; cutOffOf(day) < today; day = addDays(day, 7)) {
      close(world, customer, boxOn(world, customer, day));
    }
  }
  lastVisit.day = today;
}

/** A box that is skipped or too small stays here and uses up nothing. */
function close(world: World, customer: Customer, box: Box): void {
  const credit = creditOf(world, customer);
  const discount = discountAfter(world, customer, 0);
  const quote = quoteWith(world, customer, box, { credit: credit.cents, discount });
  if (box.isSkipped || !reachesMinimum(quote)) return;
  box.order = orderFrom(world, customer, box, quote);
  credit.cents -= quote.bill.credit;
}

/** The clock of this service can go back. */
function takeBackOrdersAfter(world: World, customer: Customer, today: Day): void {
  for (const box of boxesOf(world, customer)) {
    if (!box.order || box.order.placedOn <= today) continue;
    creditOf(world, customer).cents += box.order.bill.credit;
    delete box.order;
  }
}
