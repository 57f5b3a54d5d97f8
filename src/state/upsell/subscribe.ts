import { isSameId } from '@/utilities/text';
import { getErrorFromResponse } from '../apiErrors';
import { ask } from '../ask';
import type { RootState, StoreAccess } from '../contract';
import { fetchCouponAcquisition } from '../coupon/actions';
import { CART_TYPES } from '../delivery/cartTypes';
import { getFlexSubscription, isActive } from '../delivery/subscriber';
import { USUAL_LAG } from '../lags';
import { fetchAvailableInitialCycles } from '../user/actions';
import { fetchUserAtHome } from '../user/fetchUserAtHome';
import { hasUnlistedPlan } from '../user/isPlanUnknown';
import {
  createFlexSubscription,
  setSubscribing,
  setSubscription,
  setSubscriptionError,
  type SubscriptionBody,
} from './actions';
import { allPlansOf } from './catalogue/ownPlans';
import { isAboutDate, type SubscribeOutcome } from './setback';

interface Attempt {
  body: SubscriptionBody;
  /** First asks the service whether the coupon is valid for a new subscription. */
  checksCoupon?: boolean;
  /** Called when the coupon is valid, before the subscription is created. */
  onCouponConfirmed?: () => void;
  paymentMethod?: string;
}

/** Does nothing and returns undefined while another attempt is running. */
export async function subscribe(
  store: StoreAccess,
  attempt: Attempt,
): Promise<SubscribeOutcome | undefined> {
  const { upsellReducer, userReducer } = store.getState();
  if (upsellReducer.isSubscribing) return undefined;
  // On a page that was left open, or that was opened before their record told of the subscription.
  if (hasUnlistedPlan(userReducer)) return 'subscribed';
  store.dispatch(setSubscribing(true));
  const outcome = await tryToSubscribe(store, attempt);
  store.dispatch(setSubscribing(false));
  return outcome;
}

/** The service may recommend a size that no card lists. The price list has every one. */
const tagOf = ({ upsellReducer: { data = {} } }: RootState, planId?: number): string | undefined =>
  allPlansOf(data).find(({ id }) => isSameId(id, planId))?.plan_tag;

async function tryToSubscribe(store: StoreAccess, attempt: Attempt): Promise<SubscribeOutcome> {
  const { body, checksCoupon, onCouponConfirmed, paymentMethod } = attempt;
  const planTag = tagOf(store.getState(), body.product_id);
  // Before the coupon check: if the last attempt did succeed, a coupon for newcomers would be refused.
  const earlier = await settleDoubt(store, attempt);
  if (earlier) return earlier;
  if (checksCoupon && body.coupon_code) {
    if (!(await doesCouponApply(store, body))) return 'couponRefused';
    onCouponConfirmed?.();
  }
  const answer = await ask(store, createFlexSubscription(body, planTag, paymentMethod));
  if (answer.ok) return 'subscribed';
  if (isAboutDate(getErrorFromResponse(answer.error))) {
    // The dates that we know are out of date.
    const { address } = answer.state.userReducer;
    await ask(store, fetchAvailableInitialCycles(address?.postalCode));
  }
  const found = await settleDoubt(store, attempt);
  if (found || !store.getState().upsellReducer.isCreationInDoubt) return found ?? 'failed';
  await new Promise((resolve) => setTimeout(resolve, USUAL_LAG));
  return (await settleDoubt(store, attempt)) ?? 'failed';
}

/**
 * If the answer to an earlier request was lost, the user record shows whether it created a subscription.
 * Returns undefined if none is running. The doubt remains, because the service may still be creating it.
 *
 * Other changes leave this to their `lookUp`. At the next press, that sends the request again if the record
 * can't be read, or if another day has been chosen since: the customer could end up with two subscriptions.
 */
async function settleDoubt(
  store: StoreAccess,
  { body, paymentMethod }: Attempt,
): Promise<SubscribeOutcome | undefined> {
  const { dispatch, getState } = store;
  if (!getState().upsellReducer.isCreationInDoubt) return undefined;
  const answer = await ask(store, fetchUserAtHome(getState()));
  // The customer has signed out meanwhile.
  if (!answer.state.upsellReducer.isSubscribing) return 'failed';
  if (!answer.ok) {
    if (!answer.state.upsellReducer.flex?.error) dispatch(setSubscriptionError(answer.error));
    return 'failed';
  }
  const subscription = getFlexSubscription(answer.state.userReducer.user);
  // A former customer's record may still list the one that was cancelled.
  if (!subscription || !isActive(subscription)) return undefined;
  const planTag = subscription.product?.plan_tag;
  const firstDate = body.initial_cycle_date;
  dispatch(setSubscription(subscription, { planTag, paymentMethod, firstDate }));
  return 'subscribed';
}

async function doesCouponApply(store: StoreAccess, body: SubscriptionBody): Promise<boolean> {
  const { coupon_code: code, user_id: userId } = body;
  if (!code || !userId) return true;
  const request = fetchCouponAcquisition({ code, userId, cartOrigin: CART_TYPES.CURATED });
  const { ok, state } = await ask(store, request);
  // Ask the slice, because the app refuses some coupons that the service accepts.
  const { isValid, error } = state.couponReducer.coupon;
  return ok && !!isValid && !error;
}
