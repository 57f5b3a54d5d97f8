import { cutOffOf, dayOf } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { MINIMUM, type Bill } from '../pricing/bill.ts';
import { dollars, sumOf } from '../pricing/money.ts';
import { activeSubscription } from '../subscriptions.ts';
import { boxesOf, hasLeft, orderStatusOf, type Box, type Quote } from './box.ts';
import { lineRecord, type Reader } from './lineRecord.ts';
import { openBoxes } from './open.ts';
import { quoteFor } from './quote.ts';

/** Nothing more comes of a subscription that was cancelled. */
function statusOf(world: World, customer: Customer, box: Box) {
  if (box.order) return orderStatusOf(world, { ...box, order: box.order });
  const isOver = cutOffOf(box.day) < dayOf(world.now()) || !activeSubscription(world, customer);
  return box.isSkipped || isOver ? 'CANCELLED' : 'ACTIVE';
}

/** A box in the short form that lists of weeks have. */
export const weekRecord = (world: World, customer: Customer, box: Box) => ({
  id: box.id,
  type: 'CURATED',
  status: statusOf(world, customer, box),
  item_count: sumOf(box.order?.lines ?? box.lines, ({ quantity }) => quantity),
  // A date without a zone: midnight in any zone is the day before on some phone.
  delivery_date: `${box.day} 00:00:00`,
  changed_delivery_date: `${box.arrivesOn} 00:00:00`,
  last_call_date: cutOffOf(box.day),
});

/** Only of the running subscription: what is left of a former one is an order, and no week. */
function closedBoxes(world: World, customer: Customer): Box[] {
  const since = activeSubscription(world, customer)?.started_at;
  return boxesOf(world, customer).filter((box) => {
    const cutOff = cutOffOf(box.day);
    return since && cutOff >= since && cutOff < dayOf(world.now()) && !hasLeft(world, box);
  });
}

export function weeksOf(world: World, customer: Customer) {
  const closed = world.habits.has('lateOrders') ? closedBoxes(world, customer) : [];
  return [...closed, ...openBoxes(world, customer)].map((box) => weekRecord(world, customer, box));
}

export function cartRecord(world: World, customer: Customer, box: Box, reader: Reader) {
  const quote = quoteFor(world, customer, box);
  const { lines, terms, bill } = quote;
  const coupon = couponOn(quote);
  const discounts =
    coupon && bill.discount > 0 ? [{ code: coupon.code, amount: dollars(bill.discount) }] : [];
  return {
    ...weekRecord(world, customer, box),
    cutoff_time: cutOffOf(box.day),
    is_skippable: !box.isPromised,
    items: lines.map((line) => lineRecord(line, { world, day: box.day, ...terms }, reader)),
    subtotal: dollars(bill.subtotal),
    discounted_subtotal: dollars(bill.subtotal - bill.discount),
    coupon,
    discounts,
    requirements: requirementsOf(bill),
    serviceFees: bill.fees.map(({ type, amount, usual, waivedFrom }) => ({
      type,
      amount: dollars(amount),
      default_service_fee_amount: dollars(usual),
      min_basket_threshold: waivedFrom / 100,
    })),
    summary: { ...summaryOf(bill, reader), discounts },
  };
}

/** Its value is that for this box. What comes off can be less: a coupon has a cap, and is for meals. */
function couponOn({ terms: { discount } }: Quote) {
  if (!discount) return null;
  const { code, type, steps } = discount.coupon;
  return {
    code,
    type,
    value: steps[discount.number]?.value ?? 0,
    // Free delivery is reached by what the box is worth before the coupon.
    isCouponWhiteListed: false,
  };
}

function requirementsOf({ subtotal }: Bill) {
  const missing = Math.max(0, MINIMUM - subtotal);
  // 0 and 100 mean "nothing" and "enough" to the app, so what lies between is rounded to neither.
  const between = Math.max(1, Math.floor((100 * subtotal) / MINIMUM));
  return {
    progression: {
      percent: subtotal === 0 ? 0 : Math.min(100, between),
      missing_for_fulfillment: missing / 100,
      message_id: missing > 0 ? 'cart.conditions.minimum-not-reached' : '',
    },
    // The app reads this spelling.
    cart_minumum: dollars(MINIMUM),
  };
}

const summaryOf = (bill: Bill, { language }: Reader) => ({
  subtotal: dollars(bill.subtotal),
  plan_total: dollars(bill.kits.plan),
  incremental_servings_count: bill.kits.moreServings,
  serving_adjustments_total: dollars(bill.kits.adjustment),
  premium_picks_total: dollars(bill.kits.premium),
  average_price_per_portion: dollars(bill.kits.perServing),
  addons_total: dollars(bill.groceries),
  frozen_items_total: dollars(bill.frozen),
  fees: bill.fees.map(({ type, amount, waivedFrom }) => ({
    type,
    amount: dollars(amount),
    min_basket_threshold: waivedFrom / 100,
  })),
  discount_total: dollars(bill.discount),
  taxes: bill.taxes.map((tax) => ({
    label: tax[language],
    type: tax.en,
    amount: dollars(tax.amount),
    committed: false,
  })),
  tax_total: dollars(bill.taxTotal),
  credit_total: dollars(bill.credit),
  credit_amount: dollars(bill.credit),
  grand_total: dollars(bill.total),
});
