/** What the funnel asks of the service on its way. It waits for none of it. */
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
 * For those who came for ready-to-eat meals, whichever plan they end up with. A code that they typed
 * stays, unless it takes nothing off such a plan.
 */
export function offerCampaignCode(
  { dispatch, getState }: StoreAccess,
  parentPlan: ParentPlan,
): void {
  const code = CAMPAIGN_CODES[parentPlan];
  const planCode = parentPlan === READY_TO_EAT ? L1_PLAN_CATEGORIES.HEATNEAT : undefined;
  const applied = couponForPlan(selectCouponInForce(getState()), planCode);
  const hasOwnCode = selectIsCouponEntered(getState()) && !!applied;
  // The answer may come after they have turned to meal kits, when nothing withdraws it any more.
  const isWanted = () => !planCode || selectParentPlan(getState()) === READY_TO_EAT;
  if (code && !hasOwnCode) dispatch(fetchIsCouponValid(code, { isWanted }));
}

/** Who turns to meal kits after all gets the offer for those, or the code back that they had typed. */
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

/** They suit other answers, another coupon or place. A request that is under way ends first. */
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
export function resetFunnel({ dispatch, getState }: StoreAccess): void {
  dispatch(clear());
  dispatch(setCurrentStep(UPSELL_STEPS.MY_PLAN));
  dispatch(clearSelectedPlanOptions());
  // A former subscriber must not pass for a newcomer afterwards.
  const { user } = getState().userReducer;
  if (!user?.id || isFlexSubscriber(user)) return;
  dispatch(fetchPastSubscriptionInfo(user.id));
}
