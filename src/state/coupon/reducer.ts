import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { formatCoupon } from './formatCoupon';
import type { ApiCoupon, CheckedCoupon, CouponRecord } from './types';

declare module '../contract' {
  interface RootState {
    couponReducer: CouponState;
  }
}

export interface CouponState {
  /** What the service offers by itself. */
  defaultCoupon: CouponRecord;
  /** The code that was checked last, beside the coupon that the customer's deliveries use. */
  coupon: CouponRecord & { currentCoupon?: ApiCoupon };
  /** The coupon in force. It is valid, or its code is empty. */
  latestCouponApplied: CouponRecord;
  /** Who asked for the coupon in force by its code. The default one does not replace such a one. */
  askedBy?: 'customer' | 'app';
  /** A code that the customer had entered when the app's own took its place. */
  displacedCode?: string;
  /** Codes that a subscription was refused with. Only the customer can apply one of them again. */
  refusedCodes?: readonly string[];
  /** The service has said so. */
  hasNoCurrentCoupon?: boolean;
  /** Of the requests for the current coupon. */
  state?: RequestState;
  error?: Failure;
}

const { DEFAULT, ERROR, FETCHING, SUCCESS } = STATES;

export const INITIAL_COUPON: CouponRecord = { code: '', state: DEFAULT, error: null };

const initialState: CouponState = {
  defaultCoupon: INITIAL_COUPON,
  coupon: INITIAL_COUPON,
  latestCouponApplied: INITIAL_COUPON,
  askedBy: undefined,
  displacedCode: undefined,
};

const answered = (coupon: CheckedCoupon): CouponRecord => ({
  ...formatCoupon(coupon),
  state: SUCCESS,
});

const canApply = ({ code, isValid, error }: CouponRecord): boolean => !!code && !!isValid && !error;

const wasRefused = ({ refusedCodes }: CouponState, { code = '' }: CouponRecord): boolean =>
  !!refusedCodes?.includes(code);

/** Whatever becomes of a code that is checked, the deliveries keep their discount. */
const withCheck = (state: CouponState, check: CouponRecord): CouponState => ({
  ...state,
  coupon: { ...check, currentCoupon: state.coupon.currentCoupon },
});

/**
 * A check of a code that anybody may use marks the offer as awaited, and ends here. Other checks mark
 * `coupon`: behind their answer the offer itself may still be on its way.
 */
const withOfferSettled = (state: CouponState): CouponState =>
  state.defaultCoupon.state === FETCHING && state.coupon.state !== FETCHING
    ? { ...state, defaultCoupon: { ...state.defaultCoupon, state: DEFAULT } }
    : state;

export const couponReducer = createReducer<CouponState>(initialState, {
  'coupon/DEFAULT_COUPON_FETCHING': (state) => ({
    ...state,
    defaultCoupon: { ...state.defaultCoupon, state: FETCHING },
  }),
  'coupon/SET_DEFAULT_COUPON_SUCCESS': (state, action) => {
    const defaultCoupon = answered(action.defaultCoupon);
    if (state.askedBy) return { ...state, defaultCoupon };
    // What was offered to a guest ends when they turn out to be a customer who can't have it.
    const latestCouponApplied =
      canApply(defaultCoupon) && !wasRefused(state, defaultCoupon) ? defaultCoupon : INITIAL_COUPON;
    return { ...state, defaultCoupon, latestCouponApplied };
  },
  'coupon/SET_DEFAULT_COUPON_ERROR': (state, { error }) => ({
    ...state,
    defaultCoupon: { error, state: ERROR },
  }),

  // An earlier refusal must not pass for the answer to this check.
  'coupon/COUPON_FETCHING': (state) =>
    withCheck(state, { ...state.coupon, state: FETCHING, error: null }),
  'coupon/SET_COUPON_SUCCESS': (state, action) => {
    const coupon = answered(action.coupon);
    const checked = withCheck(withOfferSettled(state), coupon);
    if (!canApply(coupon) || (!action.isEntered && wasRefused(state, coupon))) return checked;
    // The customer's code stays theirs when the app has it confirmed.
    const isTheirs = state.askedBy === 'customer' && coupon.code === state.latestCouponApplied.code;
    if (action.isEntered || isTheirs) {
      return {
        ...checked,
        latestCouponApplied: coupon,
        askedBy: 'customer',
        displacedCode: undefined,
      };
    }
    const displacedCode =
      state.askedBy === 'customer' ? state.latestCouponApplied.code : state.displacedCode;
    return { ...checked, latestCouponApplied: coupon, askedBy: 'app', displacedCode };
  },
  'coupon/CHECK_DROPPED': withOfferSettled,
  'coupon/SET_COUPON_ERROR': (state, { error, ...about }) => {
    const { isAboutCurrentCoupon, isAboutDefaultCoupon, isAboutDroppedCheck } = about;
    if (isAboutDroppedCheck) return withOfferSettled(state);
    const failed = { error, state: ERROR };
    // Home keeps room for the offer until its request has ended.
    const { defaultCoupon: settled } = isAboutCurrentCoupon ? state : withOfferSettled(state);
    const defaultCoupon = isAboutDefaultCoupon ? failed : settled;
    const request = isAboutCurrentCoupon ? ERROR : state.state;
    return withCheck({ ...state, defaultCoupon, state: request }, failed);
  },

  'coupon/COUPON_ID_FETCHING': (state) => ({
    ...state,
    state: FETCHING,
    coupon: { ...state.coupon, state: FETCHING },
  }),
  'coupon/SET_COUPON_ID_SUCCESS': (state, { couponId }) => ({
    ...state,
    state: SUCCESS,
    hasNoCurrentCoupon: !couponId,
    coupon: { ...state.coupon, state: SUCCESS, currentCoupon: couponId },
  }),
  'coupon/COUPON_BY_ID_FETCHING': (state) => ({ ...state, state: FETCHING }),
  'coupon/COUPON_BY_ID_SUCCESS': (state, { coupon }) => ({
    ...state,
    state: SUCCESS,
    coupon: { ...state.coupon, currentCoupon: coupon },
  }),
  'coupon/COUPON_BY_ID_ERROR': (state, { error }) => ({ ...state, state: ERROR, error }),

  'coupon/CLEAR_COUPON': (state) => withCheck(state, INITIAL_COUPON),
  'coupon/CLEAR': (state, { refusedCode }) => ({
    ...withCheck({ ...state, ...initialState, coupon: state.coupon }, INITIAL_COUPON),
    ...(refusedCode && { refusedCodes: [...(state.refusedCodes ?? []), refusedCode] }),
  }),
  'login/CLEAR': () => initialState,
});
