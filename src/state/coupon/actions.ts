import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import type { CartType } from '../delivery/cartTypes';

declare module '../contract' {
  interface Actions {
    'coupon/DEFAULT_COUPON_FETCHING': Fetching;
    'coupon/SET_DEFAULT_COUPON_SUCCESS': { defaultCoupon: ApiCoupon & { origin: CartType } };
    'coupon/SET_DEFAULT_COUPON_ERROR': { error: Failure };
    'coupon/COUPON_ID_FETCHING': Fetching;
    /** Without a coupon when the customer has none. */
    'coupon/SET_COUPON_ID_SUCCESS': { couponId?: ApiCoupon };
    /** The failure of a request, or the code with which the app itself refuses a coupon. */
    'coupon/SET_COUPON_ERROR': { error: Failure | string };
  }
}

/** A coupon as the service sends it. */
export interface ApiCoupon {
  id?: number | string;
  code?: string;
  type?: 'DOLLAR' | 'PERCENT';
  value?: number;
  is_valid?: boolean;
  error?: string | null;
  message?: string;
  only_for_old_clients?: boolean;
  how_many_times?: number;
  variable_coupon?: readonly unknown[];
  variable_coupon_values?: readonly unknown[];
}

/** The coupon that the service offers by itself for a kind of cart. */
export const fetchDefaultCoupon = (
  cartOrigin: CartType,
): ActionOf<'coupon/DEFAULT_COUPON_FETCHING'> => ({
  type: 'coupon/DEFAULT_COUPON_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/coupon/default`,
    params: { cart_origin: cartOrigin },
    expects: shape.optional(shape.record()),
    nextAction: setDefaultCoupon,
    nextActionParams: cartOrigin,
    errorAction: setDefaultCouponError,
  },
});

export const setDefaultCoupon = (
  coupon: ApiCoupon,
  origin: CartType,
): ActionOf<'coupon/SET_DEFAULT_COUPON_SUCCESS'> => ({
  type: 'coupon/SET_DEFAULT_COUPON_SUCCESS',
  defaultCoupon: { ...coupon, origin },
});

export const setDefaultCouponError = (
  error: Failure,
): ActionOf<'coupon/SET_DEFAULT_COUPON_ERROR'> => ({
  type: 'coupon/SET_DEFAULT_COUPON_ERROR',
  error,
});

/** The coupon that the customer's deliveries use at present. */
export const fetchCouponId = (userId: number): ActionOf<'coupon/COUPON_ID_FETCHING'> => ({
  type: 'coupon/COUPON_ID_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/coupon/user/${userId}`,
    expects: shape.optional(shape.record()),
    nextAction: setCouponId,
    errorAction: setCouponError,
  },
});

export const setCouponId = (coupon?: ApiCoupon): ActionOf<'coupon/SET_COUPON_ID_SUCCESS'> => ({
  type: 'coupon/SET_COUPON_ID_SUCCESS',
  couponId: coupon?.id ? coupon : undefined,
});

export const setCouponError = (error: Failure | string): ActionOf<'coupon/SET_COUPON_ERROR'> => ({
  type: 'coupon/SET_COUPON_ERROR',
  error,
});
