import { writeDate } from '@/formatting/dates';
import { isSameId } from '@/utilities/text';
import { planCardsOf } from '../cms/planCards';
import { STATES, type RootState, type StoreAccess } from '../contract';
import { selectCouponInForce } from '../coupon/selectors';
import { getFlexSubscription } from '../delivery/subscriber';
import { LONGEST_LAG } from '../lags';
import { selectProvinceCode } from '../location/selectors';
import { fetchPlanPrices } from './actions';
import type { PlanPricesQuery } from './types';

export function wantedQuery(state: RootState): PlanPricesQuery {
  const { user, address } = state.userReducer;
  return {
    provinceCode: selectProvinceCode(state),
    postalCode: address?.postalCode,
    couponCode: selectCouponInForce(state).code || undefined,
    cmsPlans: planCardsOf(state),
    currentPlan: (getFlexSubscription(user) ?? user?.subscriptions?.[0])?.product,
    day: writeDate(new Date(), 'yyyy-MM-dd'),
  };
}

const isSameQuery = (one: PlanPricesQuery, other: PlanPricesQuery): boolean =>
  one.provinceCode === other.provinceCode &&
  one.postalCode === other.postalCode &&
  one.couponCode === other.couponCode &&
  one.cmsPlans === other.cmsPlans &&
  isSameId(one.currentPlan?.id, other.currentPlan?.id) &&
  one.day === other.day;

/**
 * Reads the plan prices again if the day, the address, the coupon, the subscription or the plan cards have
 * changed. Only one request runs at a time. Changes during a request are handled when it ends.
 */
export function keepPricesCurrent({ dispatch, getState }: StoreAccess, source?: string): void {
  const { selectedPlan, pricedFor, arePricesRequested } = getState().upsellReducer;
  if (arePricesRequested) return;
  const wanted = wantedQuery(getState());
  const isKnown = selectedPlan?.state === STATES.SUCCESS;
  if (!isKnown || !pricedFor || !isSameQuery(pricedFor, wanted)) {
    dispatch(fetchPlanPrices({ ...wanted, source }));
  }
}

/** The same some seconds later. What was read right after a move may still have been for the old address. */
export function checkPrices(store: StoreAccess): void {
  const { upsellReducer, userReducer } = store.getState();
  const { selectedPlan, pricedAt = 0, arePricesRequested } = upsellReducer;
  const isKnown = selectedPlan?.state === STATES.SUCCESS && !arePricesRequested;
  const sinceMove = pricedAt - (userReducer.savedAt ?? Infinity);
  if (isKnown && sinceMove >= 0 && sinceMove < LONGEST_LAG) {
    store.dispatch(fetchPlanPrices({ ...wantedQuery(store.getState()), isQuiet: true }));
  } else keepPricesCurrent(store);
}

/** After a request has ended, even if it failed. It never repeats the same request. */
export function catchUpOnPrices(ended: PlanPricesQuery, store: StoreAccess): void {
  if (!isSameQuery(ended, wantedQuery(store.getState()))) keepPricesCurrent(store);
}
