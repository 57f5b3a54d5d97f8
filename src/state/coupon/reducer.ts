import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    couponReducer: CouponState;
  }
}

export interface CouponState {
  /** The coupon in force: the last one that arrived without an error. */
  latestCouponApplied?: { code?: string; isValid?: boolean };
}

export const couponReducer = createReducer<CouponState>({}, { 'login/CLEAR': () => ({}) });
