/** What the funnel asks of the service on its way. It waits for none of it. */
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { STATES, type RootState, type StoreAccess } from '@/state/contract';
import {
  clear as clearCoupons,
  fetchDefaultCoupon,
  fetchIsCouponValid,
} from '@/state/coupon/actions';
import { HE_COUPONS } from '@/state/coupon/eligibility';
import { selectIsCouponEntered } from '@/state/coupon/selectors';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import {
  clear,
  clearSelectedPlanOptions,
  fetchPastSubscriptionInfo,
  fetchRecommendedPlans,
  setCurrentStep,
} from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { RecommendationPricing } from '@/state/upsell/types';
import type { Place } from './moves';

const { STEP_0, STEP_4 } = GTKY_PLAN_PAGE_CODE;
const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

const CAMPAIGN_CODES = { [READY_TO_COOK]: HE_COUPONS[0], [READY_TO_EAT]: HE_COUPONS[2] };

/** For those who came for ready-to-eat meals, whichever plan they end up with. */
export function offerCampaignCode({ dispatch }: StoreAccess, parentPlan: ParentPlan): void {
  const code = CAMPAIGN_CODES[parentPlan];
  if (code) dispatch(fetchIsCouponValid(code));
}

/** Who turns to meal kits after all gets the offer for those. A code that they typed stays. */
export function withdrawReadyToEatCode({ dispatch, getState }: StoreAccess): void {
  const { code = '' } = getState().couponReducer.latestCouponApplied;
  const isCampaign = code.toUpperCase() === CAMPAIGN_CODES[READY_TO_EAT];
  if (isCampaign && !selectIsCouponEntered(getState())) dispatch(clearCoupons());
}

const pricingIn = ({
  userReducer,
  locationReducer,
  couponReducer,
}: RootState): RecommendationPricing => ({
  province: userReducer.user?.province_code || locationReducer.location?.region_code,
  // The default coupon, unless another has taken its place: the prices shown are those charged.
  coupon: couponReducer.latestCouponApplied.code || undefined,
});

export function requestRecommendedPlans({ dispatch, getState }: StoreAccess): void {
  const { meal_preferences, dietary_prefs, goals, numberOfServings } =
    getState().upsellReducer.selectedOptions;
  dispatch(
    fetchRecommendedPlans({
      ...pricingIn(getState()),
      preferences: [...meal_preferences, ...dietary_prefs, ...goals, ...numberOfServings].join(','),
    }),
  );
}

/** They were priced for another coupon or province. A request that is under way ends first. */
export function selectAreRecommendationsOutdated(state: RootState): boolean {
  const held = state.upsellReducer.recommendedPlans;
  if (!held?.pricedFor || held.state === STATES.FETCHING) return false;
  const { province, coupon } = pricingIn(state);
  return held.pricedFor.province !== province || held.pricedFor.coupon !== coupon;
}

export function requestOnContinue(store: StoreAccess, { signupStep, parentPlan }: Place): void {
  if (signupStep === STEP_0 && parentPlan === READY_TO_COOK) {
    store.dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
  }
  if (parentPlan === READY_TO_EAT && store.getState().deliveryReducer.heatEatAvailable) {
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
  if (user?.id && !isFlexSubscriber(user)) dispatch(fetchPastSubscriptionInfo(user.id));
}
