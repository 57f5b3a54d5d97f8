import type { Customer } from '../../customers.ts';
import { perCustomer, type World } from '../../world.ts';
import { findCoupon, suitsFamily, type Coupon, type Discount } from '../pricing/offers.ts';
import { activeSubscription, subscriptionsOf } from '../subscriptions.ts';
import { ordersOf, type OrderedBox } from './box.ts';

/** A customer has one coupon at a time. It stays theirs when it is used up, until another comes. */
export const walletOf = perCustomer((_, { story }): { coupon?: Coupon } => ({
  coupon: story.discount && findCoupon(story.discount.code),
}));

/** One that doesn't suit the customer's plan rests: it is neither used nor lost until they change back. */
export function couponInForce(world: World, customer: Customer): Coupon | undefined {
  const { coupon } = walletOf(world, customer);
  const family = activeSubscription(world, customer)?.product.code;
  return coupon && (!family || suitsFamily(coupon, family)) ? coupon : undefined;
}

export const ordersWith = (world: World, customer: Customer, couponId: number): OrderedBox[] =>
  ordersOf(world, customer).filter(({ order }) => order.terms.discount?.coupon.id === couponId);

/** A coupon as the next box would have it. */
export const nextUse = (
  world: World,
  customer: Customer | undefined,
  coupon: Coupon,
): Discount => ({
  coupon,
  number: customer ? ordersWith(world, customer, coupon.id).length : 0,
});

/** What is left of the customer's coupon for a box that comes after this many others. */
export function discountAfter(
  world: World,
  customer: Customer,
  boxesBefore: number,
): Discount | undefined {
  const coupon = couponInForce(world, customer);
  if (!coupon) return undefined;
  const number = nextUse(world, customer, coupon).number + boxesBefore;
  return number < coupon.steps.length ? { coupon, number } : undefined;
}

export function audienceOf(world: World, customer: Customer | undefined) {
  if (!customer || subscriptionsOf(world, customer).length === 0) return 'newcomers';
  return activeSubscription(world, customer) ? 'subscribers' : 'former subscribers';
}

/** The code with which a coupon is refused to a customer or a guest; none when it applies. */
export function problemWith(world: World, customer: Customer | undefined, coupon: Coupon) {
  if (coupon.refusedAs) return coupon.refusedAs;
  if (customer && ordersWith(world, customer, coupon.id).length >= coupon.steps.length) {
    return 'coupon-consumed-by-user';
  }
  // A customer who came with a coupon for newcomers keeps it after subscribing.
  if (customer && couponInForce(world, customer)?.code === coupon.code) return undefined;
  const family = customer && activeSubscription(world, customer)?.product.code;
  const suitsThem = !coupon.audience || coupon.audience === audienceOf(world, customer);
  const suitsPlan = !family || suitsFamily(coupon, family);
  return suitsThem && suitsPlan ? undefined : 'coupon-not-applicable-to-cart-origin';
}
