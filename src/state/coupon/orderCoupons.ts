import type { DiscountEntry } from '../delivery/orders';
import type { WeekState } from '../delivery/weekState';
import type { ApiCoupon, CouponValue, OrderCoupon } from './types';

export type WithCoupon<Order> = Order & { coupon?: OrderCoupon };

/** What the coupon takes off at its first, second … use, if anything. */
function valueAt(coupon: ApiCoupon | undefined, position: number): CouponValue | undefined {
  const values = coupon?.variable_coupon_values;
  const value = values ? values[position] : coupon?.value;
  return Number(value) > 0 ? value : undefined;
}

/** Gives each past order the discount that it got, and each coming week the one that it will get. */
export function addCouponDetailsToOrders<
  Past extends { delivery_date: string },
  Coming extends { weekState?: WeekState },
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
    const value = valueAt(coupon, next);
    const isSettled = order.weekState === 'closed' || order.weekState === 'onItsWay';
    if (!value || isSettled) return order;
    // A skipped week shows the discount that it would get, and leaves it to the next one.
    if (order.weekState !== 'skipped') next += 1;
    return { ...order, coupon: { id: coupon?.id, type, value } };
  });
  return { pastOrdersWithCoupons, currentOrdersWithCoupons };
}
