/** The requests that the funnel sends on its way. It doesn't wait for them. */
import { shallowEqual } from 'react-redux';

import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { STATES, type RootState, type StoreAccess } from '@/state/contract';
import {
  clear as clearCoupons,
  fetchDefaultCoupon,
  fetchIsCouponValid,
} from '@/state/coupon/actions';
import { couponForPlan, HE_COUPONS } from '@/state/coupon/eligibility';
import { selectCouponInForce, selectIsCouponEntered } from '@/state/coupon/selectors';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import {
  clear,
  clearSelectedPlanOptions,
  fetchPastSubscriptionInfo,
  fetchRecommendedPlans,
  setCurrentStep,
} from '@/state/upsell/actions';
import {
  L1_PLAN_CATEGORIES,
  L1_PLAN_CATEGORIES_CONTENTFUL,
  type ParentPlan,
} from '@/state/upsell/constants';
import { selectParentPlan } from '@/state/upsell/signupPlan';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { RecommendationQuery } from '@/state/upsell/types';
import { selectIsReadyToEatConfirmed } from '../readyToEatArea';
import type { Place } from './moves';

const { STEP_0, STEP_4 } = GTKY_PLAN_PAGE_CODE;
const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

const CAMPAIGN_CODES = { [READY_TO_COOK]: HE_COUPONS[0], [READY_TO_EAT]: HE_COUPONS[2] };

/**
 * The coupon for ready-to-eat meals. A code that the visitor has typed stays, unless it gives no discount on
 * such a plan.
 */
export function offerCampaignCode(
  { dispatch, getState }: StoreAccess,
  parentPlan: ParentPlan,
): void {
  const code = CAMPAIGN_CODES[parentPlan];
  const planCode = parentPlan === READY_TO_EAT ? L1_PLAN_CATEGORIES.HEATNEAT : undefined;
  const applied = couponForPlan(selectCouponInForce(getState()), planCode);
  const hasOwnCode = selectIsCouponEntered(getState()) && !!applied;
  // By the time of the answer they may have switched to meal kits, and then nothing would remove the coupon.
  const isWanted = () => !planCode || selectParentPlan(getState()) === READY_TO_EAT;
  if (code && !hasOwnCode) dispatch(fetchIsCouponValid(code, { isWanted }));
}

/**
 * After a switch to meal kits, or when the funnel closes, the offer for those applies again, or the code that the
 * visitor had typed.
 */
export function withdrawReadyToEatCode({ dispatch, getState }: StoreAccess): void {
  const { displacedCode, latestCouponApplied } = getState().couponReducer;
  const isCampaign = latestCouponApplied.code?.toUpperCase() === CAMPAIGN_CODES[READY_TO_EAT];
  if (!isCampaign || selectIsCouponEntered(getState())) return;
  dispatch(clearCoupons());
  dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
  if (displacedCode)
    dispatch(fetchIsCouponValid(displacedCode, { isEntered: true, purchase: 'signup' }));
}

function recommendationQueryIn(state: RootState): RecommendationQuery {
  const { userReducer, locationReducer, upsellReducer } = state;
  const { meal_preferences, dietary_prefs, goals, numberOfServings } =
    upsellReducer.selectedOptions;
  return {
    province: userReducer.user?.province_code || locationReducer.location?.region_code,
    postalCode: userReducer.address?.postalCode,
    // The default coupon, unless another has taken its place: the prices shown are those charged.
    coupon: selectCouponInForce(state).code,
    preferences: [...meal_preferences, ...dietary_prefs, ...goals, ...numberOfServings].join(','),
  };
}

export const requestRecommendedPlans = ({ dispatch, getState }: StoreAccess): void =>
  dispatch(fetchRecommendedPlans(recommendationQueryIn(getState())));

/** The recommendations are for other answers, another coupon or another place. */
export function selectAreRecommendationsOutdated(state: RootState): boolean {
  const { askedFor, state: progress } = state.upsellReducer.recommendedPlans ?? {};
  if (!askedFor || progress === STATES.FETCHING) return false;
  return !shallowEqual(askedFor, recommendationQueryIn(state));
}

export function requestOnContinue(store: StoreAccess, { signupStep, parentPlan }: Place): void {
  if (signupStep === STEP_0 && parentPlan === READY_TO_COOK) {
    store.dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
  }
  if (parentPlan === READY_TO_EAT && selectIsReadyToEatConfirmed(store.getState())) {
    offerCampaignCode(store, READY_TO_EAT);
  }
  if (signupStep === STEP_4) requestRecommendedPlans(store);
}

/** The next visit begins at the first question. */
export function resetFunnel(store: StoreAccess): void {
  const { dispatch, getState } = store;
  dispatch(clear());
  dispatch(setCurrentStep(UPSELL_STEPS.MY_PLAN));
  dispatch(clearSelectedPlanOptions());
  const { user } = getState().userReducer;
  if (isFlexSubscriber(user)) return;
  withdrawReadyToEatCode(store);
  // Otherwise a former subscriber would look like a new customer afterwards.
  if (user?.id) dispatch(fetchPastSubscriptionInfo(user.id));
}
