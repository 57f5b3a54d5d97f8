/*
 * Gives a customer the boxes that a scenario starts with. beginStory has givePast send the closed
 * weeks first and then sets up the weeks of the schedule. Past boxes go through quoteWith and
 * orderFrom, so their orders hold worked-out bills instead of fixed figures.
 */
import { addDays, weekdayOf, type Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import type { Discount } from '../pricing/offers.ts';
import type { Order } from './box.ts';
import { walletOf } from './discount.ts';
import { holding } from './fill.ts';
import { boxOn, marketFor } from './open.ts';
import { orderFrom } from './order.ts';
import { quoteWith } from './quote.ts';
import { firstDayIn, openingDay, weeklyFrom, weeksIn } from './schedule.ts';

/** In a long history, one in this many boxes went wrong. */
const REFUNDED_EVERY = 17;

/** Gives a customer the boxes and orders that the scenario tells of. */
export function beginStory(world: World, customer: Customer): void {
  if (!customer.story.plan) return;
  givePast(world, customer);
  for (const week of weeksIn(world, customer.story)) {
    const box = boxOn(world, customer, week.day);
    box.isCalledOff = week.notice === 'closure';
    box.isSkipped = box.isCalledOff || week.isSkipped === true;
    box.isPromised = week.isPromised === true;
    // Only the arrival moves. The day stays, because it is the name of the week.
    if (week.isMoved) box.arrivesOn = addDays(week.day, 1);
    if (week.holds) box.lines = holding(week.holds, marketFor(world, customer, week.day));
    // This comes last, so a skipped week ends up empty even when the story says what it holds.
    if (box.isSkipped) box.lines = [];
  }
}

function givePast(world: World, customer: Customer): void {
  const { pastOrders, hasSecondBox, discount: told, cancelledWeeksAgo = 0 } = customer.story;
  if (!pastOrders) return;
  // The last closed week is the one before the first day of the schedule, or earlier after a
  // cancellation. With a first day of 12 May that is 5 May, and 21 April when cancelled two weeks
  // ago.
  const lastClosed = addDays(firstDayIn(world, customer.story), -7 - 7 * cancelledWeeksAgo);
  const count = lastClosed >= openingDay(world) ? pastOrders + 1 : pastOrders;
  const { coupon } = walletOf(world, customer);
  // The discount falls on the latest orders. With 10 orders and 3 uses, places 7, 8 and 9 get the
  // numbers 0, 1 and 2.
  const firstDiscounted = count - (told?.used ?? 0);

  // The start is set back so that the last of the weekly days is lastClosed: three orders up to 5
  // May begin on 21 April.
  for (const [place, day] of weeklyFrom(addDays(lastClosed, 7 - 7 * count), count).entries()) {
    const number = place - firstDiscounted;
    const order = send(
      world,
      customer,
      day,
      coupon && number >= 0 ? { coupon, number } : undefined,
    );
    // Places count from the oldest order, so the 17th is the first refunded one and a shorter
    // history has none.
    order.isRefunded = (place + 1) % REFUNDED_EVERY === 0;
    if (hasSecondBox && day === lastClosed) {
      // The second box comes a day later, but after a Friday it skips Saturday and comes on
      // Sunday. It counts as placed on the same day as the first.
      const nextDay = addDays(day, weekdayOf(day) === 'FRIDAY' ? 2 : 1);
      send(world, customer, nextDay).placedOn = order.placedOn;
    }
  }
}

/** The credit that a story names is what was left after its past, so the past takes none of it. */
function send(world: World, customer: Customer, day: Day, discount?: Discount): Order {
  const box = boxOn(world, customer, day);
  const quote = quoteWith(world, customer, box, { credit: 0, discount });
  box.order = orderFrom(world, customer, box, quote);
  return box.order;
}
