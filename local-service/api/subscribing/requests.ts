/** What a request about a subscription names, read and checked. Nothing is changed here. */
import { dayOf, weekdayOf, type Day, type Weekday } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { optionalText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { World } from '../../world.ts';
import { addressesOf, homeOf } from '../account/addresses.ts';
import { problemWith } from '../boxes/discount.ts';
import { cardProblemOn, cardsOf } from '../account/cards.ts';
import { areaOf, isServed, notServed, openDays } from '../delivery/areas.ts';
import { isSoldIn, plans, type Plan } from '../plans/sizes.ts';
import { findCoupon, type Coupon } from '../pricing/offers.ts';

/**
 * Without a firstDay, begin takes the first open day, and reschedule stays in the week of the next
 * delivery.
 */
export type Schedule = { weekday: Weekday; firstDay?: Day };

/** Without a card's identifier the card on file counts. */
export function requireAddressAndCard(world: World, customer: Customer, sent: Fields): void {
  if (!addressesOf(world, customer).some(({ id }) => id === sent.address_id)) {
    throw refusal(400, 'user-missing-address');
  }
  // The card on file is checked even if the request names a card, and before that identifier is
  // looked at.
  const problem = cardProblemOn(world, customer, dayOf(world.now()));
  if (problem) throw refusal(400, problem);
  const cardId = optionalText(sent, 'card_id');
  if (cardId && !cardsOf(world, customer).some(({ id }) => id === cardId)) {
    throw refusal(400, 'user-missing-payment-info');
  }
}

/**
 * The plan's id arrives as a body field or as text from a path, so both sides are compared as
 * strings. A plan that doesn't exist and one that isn't sold in the customer's province get the
 * same 400.
 */
export function readPlan(world: World, customer: Customer, planId: unknown): Plan {
  const plan = plans.find(({ id }) => String(id) === String(planId));
  const provinceCode = homeOf(world, customer)?.province_code ?? '';
  if (!plan || !isSoldIn(plan.code, provinceCode)) throw refusal(400);
  return plan;
}

export function readSchedule(world: World, customer: Customer, sent: Fields): Schedule {
  const area = areaOf(homeOf(world, customer)?.postal_code ?? '');
  if (!isServed(area)) throw refusal(400, notServed);
  // The area's own value is returned, which makes a Weekday of an unchecked field. Whatever isn't
  // among its delivery days becomes undefined and ends in the 409 below.
  const weekday = area.deliveryDays.find((day) => day === sent.delivery_day);
  const firstDay = optionalText(sent, 'initial_cycle_date') || undefined;
  // The date must be open and also fall on the chosen weekday: with THURSDAY, 2026-05-19 is
  // refused because it is a Tuesday.
  const isOpen = (day: Day) =>
    openDays(area, world.now()).includes(day) && weekdayOf(day) === weekday;
  if (!weekday || (firstDay && !isOpen(firstDay))) throw refusal(409, 'delivery_date_unavailable');
  return { weekday, firstDay };
}

/**
 * No code at all is fine and gives undefined, but a code that is unknown or has a problem for this
 * customer is refused. Whether it suits the plan's family is left to begin.
 */
export function readCoupon(world: World, customer: Customer, sent: Fields): Coupon | undefined {
  const code = optionalText(sent, 'coupon_code');
  if (!code) return undefined;
  const coupon = findCoupon(code);
  const problem = coupon ? problemWith(world, customer, coupon) : 'coupon-not-found';
  if (problem) throw refusal(400, problem);
  return coupon;
}
