import type { DiscountEntry } from '../delivery/orders';
import { isOver, isWithoutBox, willBeSent, type WeekState } from '../delivery/weekState';
import type { ApiCoupon, CouponValue, OrderCoupon } from './types';

export type WithCoupon<Order> = Order & { coupon?: OrderCoupon };

/** What the coupon takes off at its first, second … use, if anything. */
function valueAt(coupon: ApiCoupon | undefined, position: number): CouponValue | undefined {
  const values = coupon?.variable_coupon_values;
  const isUsedUp = !!coupon?.how_many_times && position >= coupon.how_many_times;
  const sameEachTime = isUsedUp ? undefined : coupon?.value;
  const value = values?.length ? values[position] : sameEachTime;
  return Number(value) > 0 ? value : undefined;
}

interface ComingOrder {
  weekState?: WeekState;
  /** Its cart has been read, and takes nothing off: groceries have no discount. */
  isFullPrice?: boolean;
}

/** Gives each past order the discount that it got, and each coming week the one that it will get. */
export function addCouponDetailsToOrders<
  Past extends { delivery_date: string },
  Coming extends ComingOrder,
>({
  couponDetails: coupon,
  pastOrdersWithDiscounts: uses = [],
  pastOrders = [],
  currentOrders = [],
}: {
  couponDetails?: ApiCoupon;
  pastOrdersWithDiscounts?: readonly DiscountEntry[];
  pastOrders?: readonly Past[];
  currentOrders?: readonly Coming[];
}) {
  const type = coupon?.type;
  const pastOrdersWithCoupons = pastOrders.map((order): WithCoupon<Past> => {
    const position = uses.findIndex((use) => use.delivery_date === order.delivery_date);
    const use = uses[position];
    const value = valueAt(coupon, position);
    if (!use || !value) return order;
    const { coupon_id: id, week_number, after_coupon_price } = use;
    return { ...order, coupon: { id, type, value, week_number, after_coupon_price } };
  });

  let next = uses.length;
  const currentOrdersWithCoupons = currentOrders.map((order): WithCoupon<Coming> => {
    const { weekState, isFullPrice } = order;
    // A box that has left already counts as a use.
    if (isOver(weekState)) return order;
    const value = valueAt(coupon, next);
    const cap = coupon?.variable_coupon?.[next];
    // A week that brings no box shows the discount that it would get, and leaves it to the next one.
    if (willBeSent(weekState)) next += 1;
    return value && (isWithoutBox(weekState) || !isFullPrice)
      ? { ...order, coupon: { ...cap, id: coupon?.id, type, value } }
      : order;
  });
  return { pastOrdersWithCoupons, currentOrdersWithCoupons };
}
