import type { Language } from '../../catalogue/words.ts';
import { messageOf, type Discount } from './offers.ts';

/** A coupon as the app reads it. A refused one is an answer too, with the reason in it. */
export const couponRecord = (
  { coupon, number }: Discount,
  language: Language,
  problem?: string,
) => ({
  id: coupon.id,
  code: coupon.code,
  type: coupon.type,
  value: coupon.steps[0].value,
  is_valid: problem === undefined,
  error: problem ?? null,
  message: messageOf({ coupon, number })[language],
  // The app keeps from former subscribers every coupon that lacks this mark.
  only_for_old_clients: coupon.audience === 'former subscribers',
  how_many_times: coupon.steps.length,
  variable_coupon: coupon.steps.map(({ value, cap }) => ({ value, max_dollar_value: cap ?? null })),
  variable_coupon_values: coupon.steps.map(({ value }) => value),
});
