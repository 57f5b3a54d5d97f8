/** What a former subscriber comes back to. */
import { itemsOf } from '@/services/content';
import type { RootState } from '../contract';
import { getSelectedPlan } from './catalogue/choices';
import { isReadyToEatPlan, planTypeOf } from './constants';
import { selectIsEligibleForReactivation } from './selectors';
import type { FamilyWithPlan } from './types';

/** Their own plans, the one that they would rather have first: chosen since, or subscribed to before. */
const selectOwnPlans = ({ upsellReducer }: RootState): readonly string[] => {
  const former = upsellReducer.pastSubscriptionInfo?.product?.plan_tag;
  return [...upsellReducer.chosenPlans, ...(former ? [former] : [])];
};

/** The meal kit for who comes back to one from ready meals. */
export const selectOwnKit = (state: RootState): string | undefined =>
  selectOwnPlans(state).find((tag) => !isReadyToEatPlan(tag));

/** Whether we bring plans where they live. What is not known yet speaks against nothing. */
function isProvinceListed({ cmsReducer, userReducer }: RootState): boolean {
  const categories = cmsReducer.planL1CategoryCollection?.planL1CategoryCollection;
  const province = userReducer.user?.province_code;
  return (
    !categories ||
    !province ||
    itemsOf(categories).some(({ provinces }) => provinces?.some((code) => code === province))
  );
}

/** The first of their own plans that is sold there, or else a first meal kit. Nothing without prices. */
export function selectReturnPlan(state: RootState): FamilyWithPlan | undefined {
  const { plans: families } = state.upsellReducer;
  for (const tag of selectOwnPlans(state)) {
    const own = getSelectedPlan({ plans: families }, planTypeOf(tag), tag);
    if (own && (!isReadyToEatPlan(tag) || isProvinceListed(state))) return own;
  }
  const kits = families.find(({ code, plans }) => !isReadyToEatPlan(code) && plans.length > 0);
  return kits && { ...kits, plan: kits.plans[0] };
}

/** The plan that they would rather have can no longer be had, and another one takes its place. */
export function selectIsOwnPlanGone(state: RootState): boolean {
  const [wanted] = selectOwnPlans(state);
  if (!wanted || !selectIsEligibleForReactivation(state)) return false;
  const offered = selectReturnPlan(state)?.plan?.planTag;
  return !!offered && offered.toLowerCase() !== wanted.toLowerCase();
}
