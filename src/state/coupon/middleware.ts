import { reactAfter, type AppAction, type AppMiddleware } from '../contract';
import { fetchPastOrdersWithDiscounts } from '../delivery/actions';
import { CART_TYPES } from '../delivery/cartTypes';
import { isFlexSubscriber } from '../delivery/subscriber';
import { keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { selectIsEligibleForReactivation, selectSelectedPlan } from '../upsell/selectors';
import { clear, dropCoupon, fetchCouponById, fetchDefaultCoupon, setCouponError } from './actions';
import { isReactivationUserWithNewUserCoupon, validateCouponEligibility } from './eligibility';
import { selectCurrentCoupon } from './selectors';
import type { ApiCoupon } from './types';

function couponIn(action: AppAction): ApiCoupon | undefined {
  if (action.type === 'coupon/SET_COUPON_SUCCESS') return action.coupon;
  return action.type === 'coupon/SET_DEFAULT_COUPON_SUCCESS' ? action.defaultCoupon : undefined;
}

/** A coupon that this customer may not use never reaches the slice: its refusal does. */
const gate: AppMiddleware = (store) => (next) => (action) => {
  const candidate = couponIn(action);
  if (!candidate) return next(action);
  const eligibility = validateCouponEligibility(candidate, {
    isReactivationEligible: selectIsEligibleForReactivation(store.getState()),
    selectedPlan: selectSelectedPlan(store.getState()).code,
  });
  if (eligibility.isValid) return next(action);
  store.dispatch({
    // The service's own reason comes first: an expired coupon is that for everybody.
    ...setCouponError(candidate.error || eligibility.errorCode),
    isAboutDefaultCoupon: action.type === 'coupon/SET_DEFAULT_COUPON_SUCCESS',
  });
};

/** The plans are priced with the coupon in force. */
const pricing: AppMiddleware = (store) => (next) => (action) => {
  if (!couponIn(action) && action.type !== 'coupon/CLEAR') return next(action);
  const applied = () => store.getState().couponReducer.latestCouponApplied;
  const before = applied();
  next(action);
  if (applied() !== before) keepPricesCurrent(store);
};

/** An offer to subscribe is spent once somebody has, and void when they log in as a subscriber. */
const offersEnd: AppMiddleware = (store) => (next) => (action) => {
  if (action.type !== 'user/SET') return next(action);
  const isSubscriber = () => isFlexSubscriber(store.getState().userReducer.user);
  const wasSubscriber = isSubscriber();
  next(action);
  const { code } = store.getState().couponReducer.latestCouponApplied;
  if (code && !wasSubscriber && isSubscriber()) store.dispatch(clear());
};

/** Whose code turns out to be none for them still has what the service offers them by itself. */
const offerReturns = reactAfter({
  'coupon/CLEAR': ({ refusedCode }, { dispatch }) => {
    if (refusedCode) dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
  },

  // The sign-up gives guests a code for newcomers, and then a former subscriber logs in.
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': (_, { dispatch, getState }) => {
    const { askedBy, latestCouponApplied } = getState().couponReducer;
    const isReturning = selectIsEligibleForReactivation(getState());
    if (askedBy !== 'app' || !latestCouponApplied.code) return;
    if (isReactivationUserWithNewUserCoupon(latestCouponApplied, isReturning)) {
      dispatch(dropCoupon(latestCouponApplied.code));
    }
  },
});

const currentCoupon = reactAfter({
  'coupon/SET_COUPON_ID_SUCCESS': ({ couponId: coupon }, { dispatch, getState }) => {
    const userId = getState().userReducer.user?.id;
    if (userId && coupon?.id) dispatch(fetchPastOrdersWithDiscounts(userId, coupon.id));
  },

  'navigation/SET_SCREEN': ({ screenName }, { dispatch, getState }) => {
    const couponId = selectCurrentCoupon(getState())?.id;
    if (screenName === 'Wallet' && couponId) dispatch(fetchCouponById({ couponId }));
  },
});

export const couponMiddleware: AppMiddleware = (store) => (next) =>
  gate(store)(pricing(store)(offersEnd(store)(offerReturns(store)(currentCoupon(store)(next)))));
