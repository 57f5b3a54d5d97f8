import { setCouponId } from '@/state/coupon/actions';
import type { ApiCoupon } from '@/state/coupon/types';
import type { AppAction } from '@/state/contract';
import { setPastOrdersWithDiscounts } from '@/state/delivery/actions';

/** A valid coupon as the service sends it. */
export const aCoupon = (fields: Partial<ApiCoupon> = {}): ApiCoupon => ({
  id: 9,
  code: 'SAVE20',
  type: 'PERCENT',
  value: 20,
  is_valid: true,
  error: null,
  only_for_old_clients: false,
  ...fields,
});

/** The actions after which a coupon of these percentages is known, with its uses so far. */
export const discountArrives = (
  values: readonly number[],
  usedOn: readonly string[] = [],
): AppAction[] => [
  setCouponId(
    aCoupon({
      variable_coupon: values.map((value) => ({ value })),
      variable_coupon_values: values,
    }),
  ),
  setPastOrdersWithDiscounts(
    usedOn.map((date) => ({ delivery_date: `${date}T16:00:00Z`, coupon_id: 9 })),
  ),
];
