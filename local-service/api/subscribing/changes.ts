/** What becomes of the boxes when a subscription begins or changes. Orders stay as they are. */
import { addDays, dayOf, weekdays, weekOf, type Day, type Weekday } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { boxesOf, type Box } from '../boxes/box.ts';
import { walletOf } from '../boxes/discount.ts';
import { chosenFor } from '../boxes/fill.ts';
import { marketFor } from '../boxes/open.ts';
import { firstOpenDay } from '../boxes/schedule.ts';
import type { Plan } from '../plans/sizes.ts';
import { suitsFamily, type Coupon } from '../pricing/offers.ts';
import { nextDeliveryOf, subscriptionsOf, type Subscription } from '../subscriptions.ts';
import type { Schedule } from './requests.ts';

/**
 * The date of a weekday within the week of the given day: for Tuesday 12 May 2026 and THURSDAY it
 * is 14 May.
 */
const inWeekOf = (day: Day, weekday: Weekday): Day =>
  addDays(weekOf(day), weekdays.indexOf(weekday));

/**
 * Refills the same array, since the boxes are read again through boxesOf and a new array would not
 * reach it. The filter is evaluated before splice empties the list.
 */
function keepBoxes(world: World, customer: Customer, stays: (box: Box) => boolean): void {
  const boxes = boxesOf(world, customer);
  boxes.splice(0, boxes.length, ...boxes.filter(stays));
}

export function begin(
  world: World,
  customer: Customer,
  { plan, schedule, coupon }: { plan: Plan; schedule: Schedule; coupon?: Coupon },
): Subscription {
  const today = dayOf(world.now());
  // A coupon that doesn't suit the plan's family is dropped without a refusal, and the
  // subscription begins without a code.
  const granted = coupon && suitsFamily(coupon, plan.code) ? coupon : undefined;
  const subscription: Subscription = {
    id: world.nextId(),
    subscription_type: 'SCHEDULED',
    state: 'ACTIVE',
    started_at: today,
    delivery_day: schedule.weekday,
    frequency_value: 7,
    plan_frequency_id: 1,
    product: plan,
    initial_cycle_date: schedule.firstDay ?? firstOpenDay(schedule.weekday, today),
    coupon_code: granted?.code,
  };
  // Neither the weeks nor the coupon of an earlier subscription carry over.
  keepBoxes(world, customer, ({ order }) => order !== undefined);
  // This runs for undefined too, which is what clears an earlier coupon.
  walletOf(world, customer).coupon = granted;
  subscriptionsOf(world, customer).push(subscription);
  return subscription;
}

/** The same plan again changes nothing: requests are resent. */
export function changePlan(
  world: World,
  customer: Customer,
  subscription: Subscription,
  plan: Plan,
): void {
  if (plan.id === subscription.product.id) return;
  subscription.product = plan;
  const next = nextDeliveryOf(subscription, dayOf(world.now()));
  for (const box of boxesOf(world, customer)) {
    // Boxes before the next delivery and skipped ones keep the lines they have. marketFor is given
    // no plan, so the new product has to be on the subscription before this loop.
    if (box.day < next || box.isSkipped) continue;
    box.lines = chosenFor(marketFor(world, customer, box.day));
  }
}

/** A week whose box has closed gets no second one, and one that is too late for the new day none. */
export function reschedule(
  world: World,
  customer: Customer,
  subscription: Subscription,
  { weekday, firstDay }: Schedule,
): void {
  if (weekday === subscription.delivery_day && !firstDay) return;
  const today = dayOf(world.now());
  // This has to be read before the subscription is altered: it is the next delivery by the old
  // weekday, while the one below goes by the new.
  const before = nextDeliveryOf(subscription, today);
  const sameWeek = inWeekOf(before, weekday);
  subscription.delivery_day = weekday;
  // The later date wins, so a first day that was asked for can put the start off but not bring it
  // forward.
  subscription.initial_cycle_date = firstDay && firstDay > sameWeek ? firstDay : sameWeek;
  const next = nextDeliveryOf(subscription, today);

  // Moving from Thursday to MONDAY, with the old next delivery on 21 May and the new one on 25
  // May, the box of the 21st would land on the 18th and is removed. That of the 28th lands on the
  // 25th and stays.
  keepBoxes(world, customer, ({ day }) => day < before || inWeekOf(day, weekday) >= next);
  for (const box of boxesOf(world, customer)) {
    if (box.day < before) continue;
    // Only the dates change, so a skipped week is still skipped on its new day.
    box.day = inWeekOf(box.day, weekday);
    box.arrivesOn = box.day;
  }
}
