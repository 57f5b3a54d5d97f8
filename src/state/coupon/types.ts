import type { Failure, RequestState } from '../contract';

export const DOLLAR_COUPON = 'DOLLAR';
export const PERCENT_COUPON = 'PERCENT';
export type CouponType = typeof DOLLAR_COUPON | typeof PERCENT_COUPON;

/** Percent or dollars, by the type of the coupon. */
export type CouponValue = number | string;

/** The discount of one delivery, with the most it may take off in dollars, under either name. */
export interface DeliveryDiscount {
  value?: CouponValue;
  max_dollar_value?: number | string | null;
  maxDollarValue?: number | string | null;
}

/** A coupon as the service sends it. */
export interface ApiCoupon {
  id?: number | string;
  code?: string;
  type?: CouponType;
  value?: CouponValue;
  is_valid?: boolean;
  error?: string | null;
  /** May hold HTML entities. */
  message?: string;
  /** It is meant for returning customers. */
  only_for_old_clients?: boolean;
  how_many_times?: number;
  /** Both only on the customer's current coupon: an entry a delivery, in their order. */
  variable_coupon?: readonly DeliveryDiscount[] | null;
  variable_coupon_values?: readonly CouponValue[] | null;
}

/** The service's answer about a coupon, with the kind of cart that it was asked for. */
export interface CheckedCoupon extends ApiCoupon {
  origin?: string;
}

/** A coupon as the app keeps it: what it knows by a name of its own is renamed, the rest stays. */
export interface CouponModel extends Omit<CheckedCoupon, 'error' | 'how_many_times' | 'is_valid'> {
  /** The code with which it was refused, or the failure of its request. */
  error?: string | Failure | null;
  howManyTimes?: number;
  isValid?: boolean;
}

export interface CouponRecord extends CouponModel {
  state: RequestState;
}

/** One request about a coupon. The same code can be asked about twice, so each is an object of its own. */
export interface CouponQuestion {
  /** None for the default coupon. */
  code?: string;
}

/** One of the deliveries that a coupon runs over. */
export interface PromoBoxDiscount extends DeliveryDiscount {
  type?: CouponType;
  isUsed: boolean;
}

export interface PromoBoxDiscounts {
  discounts: readonly PromoBoxDiscount[];
  /** How many of `discounts` are claimed. */
  lastUsedCoupon: number;
}

/** The discount that a past order got, or that a coming week will get. */
export interface OrderCoupon extends DeliveryDiscount {
  id?: number | string;
  type?: CouponType;
  value: CouponValue;
  week_number?: number;
  after_coupon_price?: number | string;
}
