import { reactAfter, type AppAction, type AppMiddleware } from '../contract';
import { fetchPastOrdersWithDiscounts } from '../delivery/actions';
import { CART_TYPES } from '../delivery/cartTypes';
import { isFlexSubscriber } from '../delivery/subscriber';
import { keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { selectOwnPlan } from '../upsell/ownPlan';
import { selectSelectedPlan } from '../upsell/selectedPlan';
import { selectIsEligibleForReactivation } from '../upsell/selectors';
import { clear, fetchCouponById, fetchDefaultCoupon, setCouponError } from './actions';
import { validateCouponEligibility } from './eligibility';
import { selectCouponInForce, selectCurrentCoupon } from './selectors';

/** A code that is typed by somebody who may not use it never reaches the slice: its refusal does. */
const gate: AppMiddleware = (store) => (next) => (action) => {
  if (action.type !== 'coupon/SET_COUPON_SUCCESS' || !action.isEntered) return next(action);
  const { coupon, question, purchase, planCode } = action;
  const state = store.getState();
  const eligibility = validateCouponEligibility(coupon, {
    isReactivationEligible: selectIsEligibleForReactivation(state),
    selectedPlan:
      planCode ?? (purchase ? selectSelectedPlan(state, purchase) : selectOwnPlan(state)).code,
  });
  if (eligibility.isValid) return next(action);
  // The service's own reason comes first: an expired coupon is that for everybody.
  store.dispatch({ ...setCouponError(coupon.error || eligibility.errorCode), question });
};

/** What the coupon in force follows from, beside the customer's record. */
const DECISIVE: readonly AppAction['type'][] = [
  'coupon/SET_COUPON_SUCCESS',
  'coupon/SET_DEFAULT_COUPON_SUCCESS',
  'coupon/CLEAR',
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO',
];

/** The plans are priced with the coupon in force. */
const pricing: AppMiddleware = (store) => (next) => (action) => {
  if (!DECISIVE.includes(action.type)) return next(action);
  const before = selectCouponInForce(store.getState());
  next(action);
  if (selectCouponInForce(store.getState()) !== before) keepPricesCurrent(store);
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

/** A customer who can't subscribe with a code still has what the service offers them by itself. */
const offerReturns = reactAfter({
  'coupon/CLEAR': ({ refusedCode }, { dispatch }) => {
    if (refusedCode) dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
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
