import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { formatCoupon } from './formatCoupon';
import type { ApiCoupon, CheckedCoupon, CouponQuestion, CouponRecord } from './types';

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
  /**
   * The last one that the service held good, or an empty code. Whether it is one for this customer
   * is asked where it is read: `selectCouponInForce`.
   */
  latestCouponApplied: CouponRecord;
  /** Who asked for that coupon by its code. If anybody did, the default one does not replace it. */
  askedBy?: 'customer' | 'app';
  /** A code that the customer had entered when the app's own took its place. */
  displacedCode?: string;
  /** Codes that a subscription was refused with. Only the customer can apply one of them again. */
  refusedCodes?: readonly string[];
  /** What was asked about an offer or a code, and is not answered yet. */
  awaited?: readonly CouponQuestion[];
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

export const isGood = ({ code, isValid, error }: CouponRecord): boolean =>
  !!code && !!isValid && !error;

/** Whatever becomes of a code that is checked, the deliveries keep their discount. */
const withCheck = (state: CouponState, check: CouponRecord): CouponState => ({
  ...state,
  coupon: { ...check, currentCoupon: state.coupon.currentCoupon },
});

const otherThan = (awaited: readonly CouponQuestion[] = [], question?: CouponQuestion) =>
  awaited.filter((each) => each !== question);

const asking = (state: CouponState, { question }: { question?: CouponQuestion }): CouponState =>
  question ? { ...state, awaited: [...otherThan(state.awaited, question), question] } : state;

/** Only its own answer ends the wait for a question. */
function hearing(state: CouponState, { question }: { question?: CouponQuestion }): CouponState {
  const awaited = otherThan(state.awaited, question);
  const { defaultCoupon } = state;
  // The check of a code that anybody may use has marked it too.
  const isMarkedInVain = defaultCoupon.state === FETCHING && awaited.length === 0;
  return {
    ...state,
    awaited,
    defaultCoupon: isMarkedInVain ? { ...defaultCoupon, state: DEFAULT } : defaultCoupon,
  };
}

export const couponReducer = createReducer<CouponState>(initialState, {
  'coupon/DEFAULT_COUPON_FETCHING': (state, action) => ({
    ...asking(state, action),
    defaultCoupon: { ...state.defaultCoupon, state: FETCHING },
  }),
  'coupon/SET_DEFAULT_COUPON_SUCCESS': (state, action) => {
    const defaultCoupon = answered(action.defaultCoupon);
    const heard = { ...hearing(state, action), defaultCoupon };
    if (state.askedBy) return heard;
    // What was offered to a guest ends when they turn out to be a customer who can't have it.
    return {
      ...heard,
      latestCouponApplied: isGood(defaultCoupon) ? defaultCoupon : INITIAL_COUPON,
    };
  },
  'coupon/SET_DEFAULT_COUPON_ERROR': (state, action) => ({
    ...hearing(state, action),
    defaultCoupon: { error: action.error, state: ERROR },
  }),

  // An earlier refusal must not pass for the answer to this check.
  'coupon/COUPON_FETCHING': (state, action) =>
    withCheck(asking(state, action), { ...state.coupon, state: FETCHING, error: null }),
  'coupon/SET_COUPON_SUCCESS': (state, action) => {
    const coupon = answered(action.coupon);
    const checked = withCheck(hearing(state, action), coupon);
    if (!isGood(coupon)) return checked;
    // The customer's code stays theirs when the app has it confirmed.
    const isTheirs = state.askedBy === 'customer' && coupon.code === state.latestCouponApplied.code;
    if (action.isEntered || isTheirs) {
      return {
        ...checked,
        latestCouponApplied: coupon,
        askedBy: 'customer',
        displacedCode: undefined,
        refusedCodes: state.refusedCodes?.filter((code) => code !== coupon.code),
      };
    }
    const displacedCode =
      state.askedBy === 'customer' ? state.latestCouponApplied.code : state.displacedCode;
    return { ...checked, latestCouponApplied: coupon, askedBy: 'app', displacedCode };
  },
  'coupon/CHECK_DROPPED': hearing,
  'coupon/SET_COUPON_ERROR': (state, action) => {
    const { error, isAboutCurrentCoupon, isAboutDroppedCheck } = action;
    const heard = hearing(state, action);
    if (isAboutDroppedCheck) return heard;
    const request = isAboutCurrentCoupon ? ERROR : state.state;
    return withCheck({ ...heard, state: request }, { error, state: ERROR });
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
